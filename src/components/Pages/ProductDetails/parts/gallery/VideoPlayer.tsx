import { useWindowDimensions } from 'react-native';
import { FullScreen } from './FullScreen';
import { VideoFrame } from './VideoFrame';

interface Props {
  videoId?: string;
  onClose(): void;
}

export function VideoPlayer({ videoId, onClose }: Props) {
  const { width, height } = useWindowDimensions();
  return (
    <FullScreen label="Vídeo do produto" onClose={onClose}>
      {videoId && <VideoFrame isPlaying videoId={videoId} width={width} height={height * 0.3} />}
    </FullScreen>
  );
}
