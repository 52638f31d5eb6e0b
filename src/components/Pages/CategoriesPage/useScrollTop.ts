import { type ComponentProps, useRef, useState } from 'react';
import type { LongList, LongListHandle } from '@/components/Shared/LongList';

type Scroll = Parameters<NonNullable<ComponentProps<typeof LongList>['onScroll']>>[0];

const FAR = 4;

/** The way back up a long list, offered from the fifth screen on. */
export function useScrollTop() {
  const list = useRef<LongListHandle>(null);
  const [isFarDown, setIsFarDown] = useState(false);
  return {
    list,
    isFarDown,
    onScroll: ({ nativeEvent: { contentOffset, layoutMeasurement } }: Scroll) =>
      setIsFarDown(contentOffset.y >= FAR * layoutMeasurement.height),
    toTop(animated: boolean) {
      list.current?.scrollToOffset({ offset: 0, animated });
      setIsFarDown(false);
    },
  };
}
