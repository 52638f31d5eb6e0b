import { buildSettings } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

export interface VideoFrameProps {
  videoId: string;
  isPlaying: boolean;
  width: number;
  height: number;
}

/** Silent, since it starts by itself. */
export const videoAddress = ({
  videoId,
  isPlaying,
}: Pick<VideoFrameProps, 'videoId' | 'isPlaying'>) =>
  `${buildSettings.VIDEO_PLAYER_BASE_URL}/embed/${pathSegment(videoId)}` +
  `?autoplay=${isPlaying ? 1 : 0}&mute=1&playsinline=1&rel=0`;
