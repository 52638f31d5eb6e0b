import type { VideoFrameProps } from './videoAddress';
import { videoAddress } from './videoAddress';

export const VideoFrame = ({ width, height, ...video }: VideoFrameProps) => (
  <iframe
    src={videoAddress(video)}
    title="Vídeo do produto"
    allow="autoplay; fullscreen"
    style={{ width, height, border: 0 }}
  />
);
