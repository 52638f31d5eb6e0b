import { WebView } from 'react-native-webview';
import type { VideoFrameProps } from './videoAddress';
import { videoAddress } from './videoAddress';

/** The video service's player. */
export const VideoFrame = ({ width, height, ...video }: VideoFrameProps) => (
  <WebView
    source={{ uri: videoAddress(video) }}
    allowsInlineMediaPlayback
    mediaPlaybackRequiresUserAction={false}
    // Android draws a black box over the page's rounded and faded parts without it.
    style={{ width, height, opacity: 0.99 }}
  />
);
