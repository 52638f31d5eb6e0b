import type { ComponentRef } from 'react';
import type { View } from 'react-native';

type Place = ComponentRef<typeof View>;

export interface ScreenReader {
  /** Moves the screen reader's focus to this element. */
  focus(place: Place): void;
  /** Reads out a text that has just appeared. */
  announce(text: string): void;
  /** Confines the screen reader to this overlay until the returned function is called. */
  stayIn(place: Place): () => void;
}
