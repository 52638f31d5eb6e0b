import { buildSettings } from '@/config/environmentConstants';
import { getYoutubeID } from '@/utils/videos';

/** A picture or a film of the product. */
export interface GalleryEntry {
  /** The picture to draw; of a film a still. */
  url: string;
  type?: 'video';
  videoId?: string;
}

/** The films first, then the pictures. */
export const galleryEntries = (images: readonly { url: string }[], videos: readonly string[]) => [
  ...videos.map((videoUrl): GalleryEntry => {
    const videoId = getYoutubeID(videoUrl);
    const url = `${buildSettings.VIDEO_THUMBNAIL_BASE_URL}/vi/${videoId}/hqdefault.jpg`;
    return { url, type: 'video', videoId };
  }),
  ...images.map(({ url }): GalleryEntry => ({ url })),
];
