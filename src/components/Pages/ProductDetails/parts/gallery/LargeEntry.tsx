import { Pressable, useWindowDimensions } from 'react-native';
import type { GalleryEntry } from './galleryEntries';
import { Picture } from '@/components/Shared/Picture';
import { VideoFrame } from '@/components/Shared/Video';

interface Props {
  entry: GalleryEntry;
  label: string;
  height: number;
  /** Visible when the page opens, so its image loads first. */
  isFirst: boolean;
  isSelected: boolean;
  isPlaying: boolean;
  onPress(): void;
}

/** One full-width gallery page. A video shows its thumbnail until it is selected. */
export function LargeEntry({ entry, label, isSelected, isPlaying, onPress, ...picture }: Props) {
  const { width, height } = useWindowDimensions();
  const { url, type, videoId = '' } = entry;
  if (type === 'video' && isSelected) {
    return (
      <VideoFrame
        muted
        title="Vídeo do produto"
        videoId={videoId}
        autoplay={isPlaying}
        width={width}
        height={height * 0.3}
      />
    );
  }
  return (
    <Pressable accessibilityRole="button" accessibilityLabel={label} onPress={onPress}>
      <Picture uri={url} width={width} {...picture} />
    </Pressable>
  );
}
