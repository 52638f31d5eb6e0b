import type { ComponentType, ReactElement, Ref } from 'react';
import type { NativeScrollEvent, StyleProp, ViewStyle } from 'react-native';

/** What a screen may do with its list. */
export interface LongListHandle {
  scrollToOffset(to: { offset: number; animated?: boolean }): void;
  scrollToEnd(how?: { animated?: boolean }): void;
}

type Part = ReactElement | ComponentType | null;

/** The props of React Native's FlatList that both sides know. */
export interface LongListProps<Item> {
  ref?: Ref<LongListHandle>;
  data?: readonly Item[] | null;
  /** Keep it the same function: with another one, the places of all rows are worked out again. */
  keyExtractor(item: Item, index: number): string;
  /** Keep it the same function, and what it draws a `memo`: only changed rows are drawn again. */
  renderItem(row: { item: Item; index: number }): ReactElement | null;
  ListHeaderComponent?: Part;
  ListFooterComponent?: Part;
  /** In place of the rows when there are none. */
  ListEmptyComponent?: Part;
  /** The end is two screens away: time to ask for more. It may be called again before that comes. */
  onEndReached?(): void;
  onScroll?(event: {
    nativeEvent: Pick<NativeScrollEvent, 'contentOffset' | 'contentSize' | 'layoutMeasurement'>;
  }): void;
  style?: StyleProp<ViewStyle>;
  /** Without `gap`: room between rows belongs to the rows. */
  contentContainerStyle?: StyleProp<ViewStyle>;
  testID?: string;
}
