import { useImperativeHandle, useRef } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { repeatScroll } from './repeatScroll';
import type { LongListProps } from './types';
import { reportScroll } from './whenStill';

export type { LongListHandle, LongListProps } from './types';

/** A virtual list: only the rows near the viewport are mounted. */
export function LongList<Item>({ ref, onScroll, ...props }: LongListProps<Item>) {
  const list = useRef<FlatList<Item>>(null);
  const stopRepeating = useRef(() => {});
  useImperativeHandle(
    ref,
    () => ({
      scrollToOffset: (to) => list.current?.scrollToOffset(to),
      scrollToEnd: (how) => list.current?.scrollToEnd(how),
      scrollToIndex({ index }) {
        stopRepeating.current();
        stopRepeating.current = repeatScroll(() => list.current?.scrollToIndex({ index }));
      },
    }),
    [],
  );
  return (
    <FlatList
      ref={list}
      onScrollToIndexFailed={({ index, averageItemLength }) =>
        list.current?.scrollToOffset({ offset: index * averageItemLength })
      }
      initialNumToRender={6}
      maxToRenderPerBatch={4}
      windowSize={7}
      onEndReachedThreshold={2}
      showsVerticalScrollIndicator={false}
      {...(props as FlatListProps<Item>)}
      onScrollBeginDrag={() => stopRepeating.current()}
      onScroll={(event) => {
        reportScroll();
        onScroll?.(event);
      }}
    />
  );
}
