import { useState } from 'react';
import { ImageViewer } from '../ImageViewer';
import { openLink } from '../openLink';
import { NorvGalleryAndroidSlider, type SliderProps } from './NorvGalleryAndroidSlider';

interface Props extends Omit<SliderProps, 'images' | 'onPress'> {
  images?: { url?: string; link?: string }[];
  /** Enables the full-screen viewer. */
  hasClickOption?: boolean;
  /** A press opens the image's link instead of the viewer. */
  isLink?: boolean;
  /** Replaces both the link and the viewer. */
  onHandleClick?(index: number): void;
}

/** A full-width image slider for banners. */
export function NorvGallery({ images, hasClickOption = true, ...props }: Props) {
  const { isLink, onHandleClick, ...slider } = props;
  const [viewed, setViewed] = useState<number>();
  if (!images) return null;

  const press = (index: number) => {
    if (onHandleClick) onHandleClick(index);
    else if (isLink) void openLink(images[index]?.link ?? '');
    else setViewed(index);
  };

  return (
    <>
      <NorvGalleryAndroidSlider {...slider} images={images} onPress={press} />
      {hasClickOption && viewed !== undefined && (
        <ImageViewer
          urls={images.map(({ url = '' }) => url)}
          start={viewed}
          label={slider.label}
          onClose={() => setViewed(undefined)}
        />
      )}
    </>
  );
}
