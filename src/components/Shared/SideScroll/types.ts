import type { ReactNode, Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface SideScrollHandle {
  /** To the card at this place of the row. */
  scrollTo(index: number, isSmooth: boolean): void;
}

export interface SideScrollProps {
  ref?: Ref<SideScrollHandle>;
  /** What the row shows, for screen readers. */
  label: string;
  /** Between two cards. */
  gap?: number;
  /** Before the first card and after the last. */
  inset?: number;
  /** From the start of one card to that of the next: the row then comes to rest only at cards. */
  step?: number;
  /** The card at which it opens. */
  start?: number;
  /** It has come to rest, moved by the shopper or by `scrollTo`. */
  onSettle?(index: number): void;
  /** On its way: 1.5 is half way between the second card and the third. */
  onMove?(position: number): void;
  /** The shopper has taken hold of it, or let go. */
  onHold?(isHeld: boolean): void;
  /** Of the row inside. */
  style?: StyleProp<ViewStyle>;
  children: ReactNode[];
}
