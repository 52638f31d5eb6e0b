import { buildSettings } from '@/config/environmentConstants';
import { getYoutubeID } from '@/utils/videos';

/** An image or a video of the product. */
export interface GalleryEntry {
  /** The image, or the video's thumbnail. */
  url: string;
  type?: 'video';
  videoId?: string;
}

/** Videos come first, then images. */
export const galleryEntries = (images: readonly { url: string }[], videos: readonly string[]) => [
  ...videos.map((videoUrl): GalleryEntry => {
    const videoId = getYoutubeID(videoUrl);
    const url = `${buildSettings.VIDEO_THUMBNAIL_BASE_URL}/vi/${videoId}/hqdefault.jpg`;
    return { url, type: 'video', videoId };
  }),
  ...images.map(({ url }): GalleryEntry => ({ url })),
];
