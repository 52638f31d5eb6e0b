import type { DrawingProps } from './DrawingProps';

/** The browser's side: its own picture element, which loads late and keeps what it has loaded. */
export const Drawing = ({ uri, fit, isFirst, onEnd }: DrawingProps) => (
  <img
    src={uri}
    alt=""
    loading={isFirst ? 'eager' : 'lazy'}
    fetchPriority={isFirst ? 'high' : 'auto'}
    decoding="async"
    draggable={false}
    onLoad={() => onEnd(false)}
    onError={() => onEnd(true)}
    style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: fit }}
  />
);
