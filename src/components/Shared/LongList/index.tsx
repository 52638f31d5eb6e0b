import type { Ref } from 'react';
import { FlatList, type FlatListProps } from 'react-native';

/** What a screen may do with its list. */
export type LongListHandle = Pick<FlatList, 'scrollToOffset' | 'scrollToEnd'>;

type Shared =
  | 'data'
  | 'keyExtractor'
  | 'renderItem'
  | 'ListHeaderComponent'
  | 'ListFooterComponent'
  | 'ListEmptyComponent'
  | 'onEndReached'
  | 'onScroll'
  | 'inverted'
  | 'keyboardShouldPersistTaps'
  | 'contentContainerStyle'
  | 'style'
  | 'testID';

export type LongListProps<Item> = Pick<FlatListProps<Item>, Shared> & {
  ref?: Ref<LongListHandle>;
};

/**
 * The list for everything that may grow long: only the rows near the screen exist. A row is drawn
 * again when its item changes: keep `renderItem` the same function, and the row a `memo`.
 */
export function LongList<Item>({ ref, ...props }: LongListProps<Item>) {
  return (
    <FlatList
      ref={ref as Ref<FlatList<Item>>}
      initialNumToRender={6}
      maxToRenderPerBatch={4}
      windowSize={7}
      onEndReachedThreshold={2}
      showsVerticalScrollIndicator={false}
      {...props}
    />
  );
}
