import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface SideScrollHandle {
  /** Scrolls to the card at this index. */
  scrollTo(index: number, isSmooth: boolean): void;
}

export interface SideScrollProps {
  ref?: Ref<SideScrollHandle>;
  /** The accessible name. */
  label: string;
  /** Set it when no card takes the focus, so that a keyboard can still scroll the row. */
  isFocusable?: boolean;
  gap?: number;
  /** Padding before the first card and after the last. */
  inset?: number;
  /** The distance between the starts of two cards. When set, the row snaps to cards. */
  step?: number;
  /** The index of the card shown first. */
  start?: number;
  /** Called when scrolling ends, after a gesture or `scrollTo`. */
  onSettle?(index: number): void;
  /** Called while scrolling: 1.5 is halfway between the second card and the third. */
  onMove?(position: number): void;
  /** Called when a touch or drag starts and ends. */
  onHold?(isHeld: boolean): void;
  /** The inner row's style. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode[];
}
