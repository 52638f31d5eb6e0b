import type { ComponentType, ReactElement, Ref } from 'react';
import type { NativeScrollEvent, StyleProp, ViewStyle } from 'react-native';

export interface LongListHandle {
  scrollToOffset(to: { offset: number; animated?: boolean }): void;
  /** Scrolls, animated, until the row is at the top. An unrendered row's offset is estimated. */
  scrollToIndex(to: { index: number }): void;
  scrollToEnd(how?: { animated?: boolean }): void;
}

type Part = ReactElement | ComponentType | null;

/** The subset of `FlatList` props that phone and web both support. */
export interface LongListProps<Item> {
  ref?: Ref<LongListHandle>;
  data?: readonly Item[] | null;
  /** Keep its identity stable: a new function recomputes all row positions. */
  keyExtractor(item: Item, index: number): string;
  /**
   * Keep its identity stable and render a `memo` component, so that only changed rows re-render.
   */
  renderItem(row: { item: Item; index: number }): ReactElement | null;
  ListHeaderComponent?: Part;
  ListFooterComponent?: Part;
  ListEmptyComponent?: Part;
  /** Called two viewport heights before the end. It may be called again while a page is loading. */
  onEndReached?(): void;
  onScroll?(event: {
    nativeEvent: Pick<NativeScrollEvent, 'contentOffset' | 'contentSize' | 'layoutMeasurement'>;
  }): void;
  /** Pull-to-refresh; a browser shows a button above the header. Pass `refreshing` with it. */
  onRefresh?(): void;
  refreshing?: boolean;
  style?: StyleProp<ViewStyle>;
  /** Don't use `gap`: put the spacing in the rows. */
  contentContainerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}
