/*
 * Tracks whether a list is far down and can send it back to the top. The caller must attach both
 * `list` and `onScroll` to the same list.
 */
import { type ComponentProps, useRef, useState } from 'react';
import type { LongList, LongListHandle } from '@/components/Shared/LongList';

type Scroll = Parameters<NonNullable<ComponentProps<typeof LongList>['onScroll']>>[0];

const MIN_SCREEN_HEIGHTS = 4;

/** State of the scroll-to-top button, which shows after scrolling four screen heights. */
export function useScrollTop() {
  const list = useRef<LongListHandle>(null);
  const [isFarDown, setIsFarDown] = useState(false);
  return {
    list,
    isFarDown,
    // With a visible height of 800, the button shows from an offset of 3200.
    onScroll: ({ nativeEvent: { contentOffset, layoutMeasurement } }: Scroll) =>
      setIsFarDown(contentOffset.y >= MIN_SCREEN_HEIGHTS * layoutMeasurement.height),
    toTop(animated: boolean) {
      list.current?.scrollToOffset({ offset: 0, animated });
      setIsFarDown(false);
    },
  };
}
