/*
 * Wraps FlatList and ties it to a row follower that lives as long as the component. Scrolling to
 * an index starts the follower, which repeats the scroll as rows change size; the other two handle
 * methods, a touch, new data and unmounting stop it.
 */
import { useImperativeHandle, useLayoutEffect, useRef, useState } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { createRowFollower } from './createRowFollower';
import type { LongListProps } from './types';
import { reportScroll } from './whenStill';

export type { LongListHandle, LongListProps } from './types';

/** A virtual list: only the rows near the viewport are mounted. */
export function LongList<Item>({ ref, onScroll, ...props }: LongListProps<Item>) {
  const list = useRef<FlatList<Item>>(null);
  const [follower] = useState(createRowFollower);
  const { data } = props;
  // The row's index can be out of range in the next data, for which `FlatList` throws.
  useLayoutEffect(() => follower.stop, [follower, data]);
  useImperativeHandle(
    ref,
    () => ({
      scrollToOffset(to) {
        // Without this, a pending repeat would pull the list back to the row it followed before.
        follower.stop();
        list.current?.scrollToOffset(to);
      },
      scrollToEnd(how) {
        follower.stop();
        list.current?.scrollToEnd(how);
      },
      scrollToIndex: ({ index }) => follower.follow(() => list.current?.scrollToIndex({ index })),
    }),
    [follower],
  );
  // Props before the spread are defaults that a caller can replace, while the handlers after it
  // take precedence and keep the follower connected. A scroll to an unmeasured row goes to an
  // estimate, such as 40 * 80 = 3200 for row 40 at an average length of 80, and the follower's
  // repeats then aim again.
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
      onTouchStart={follower.stop}
      onContentSizeChange={follower.contentChanged}
      onScroll={(event) => {
        reportScroll();
        follower.scrolled();
        onScroll?.(event);
      }}
    />
  );
}
