import { useWindowDimensions } from 'react-native';
import { FullScreen } from './FullScreen';
import { buildSettings } from '@/config/environmentConstants';
import { WebView } from '@/platform/webView';
import { pathSegment } from '@/utils/pathSegment';

const { VIDEO_PLAYER_BASE_URL, VTEX_URL } = buildSettings;
const PLAYER_ORIGINS = [VIDEO_PLAYER_BASE_URL];

interface FrameProps {
  videoId: string;
  /** The accessibility label. */
  title: string;
  width: number;
  height: number;
  autoplay?: boolean;
  /** Follows `autoplay` by default, because browsers autoplay only muted videos. */
  muted?: boolean;
  /** Set it inside a dialog, so that Escape still closes it after a click on the video. */
  returnFocus?: boolean;
}

/** The video service's embedded player, with controls and without related videos. */
export function VideoFrame(props: FrameProps) {
  const { videoId, title, width, height, autoplay = false, muted = autoplay, returnFocus } = props;
  const query = `autoplay=${Number(autoplay)}&mute=${Number(muted)}&playsinline=1&rel=0`;
  const uri = `${VIDEO_PLAYER_BASE_URL}/embed/${pathSegment(videoId)}?${query}`;
  return (
    <WebView
      title={title}
      // The player refuses requests without a referrer.
      source={{ uri, referrer: VTEX_URL }}
      allowedOrigins={PLAYER_ORIGINS}
      returnFocus={returnFocus}
      style={{ width, height }}
    />
  );
}

interface FullScreenProps {
  /** Without it only the close button is shown. */
  videoId?: string;
  title: string;
  onClose(): void;
}

export function FullScreenVideo({ videoId, title, onClose }: FullScreenProps) {
  const { width, height } = useWindowDimensions();
  return (
    <FullScreen label={title} onClose={onClose}>
      {!!videoId && (
        <VideoFrame
          autoplay
          returnFocus
          videoId={videoId}
          title={title}
          width={width}
          height={height * 0.3}
        />
      )}
    </FullScreen>
  );
}
