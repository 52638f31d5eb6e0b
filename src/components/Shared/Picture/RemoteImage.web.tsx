import type { RemoteImageProps } from './remoteImageProps';
import { colors } from '@/theme/colors';

/** Web: an `img` element, which the browser loads lazily and caches. */
export const RemoteImage = ({ uri, fit, isFirst, onError }: RemoteImageProps) => (
  <img
    key={uri}
    src={uri}
    alt=""
    loading={isFirst ? 'eager' : 'lazy'}
    fetchPriority={isFirst ? 'high' : 'auto'}
    decoding={isFirst ? 'sync' : 'async'}
    draggable={false}
    // Set on the element: React state would render each card of a long list twice.
    onLoad={({ currentTarget }) => (currentTarget.style.background = 'none')}
    onError={onError}
    style={{ ...place, objectFit: fit }}
  />
);

const place = {
  position: 'absolute',
  inset: 0,
  width: '100%',
  height: '100%',
  background: colors.lightGray,
} as const;
