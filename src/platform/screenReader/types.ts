import type { ComponentRef } from 'react';
import type { View } from 'react-native';

type Place = ComponentRef<typeof View>;

export interface ScreenReader {
  /** Goes on reading at this place of the screen. */
  focus(place: Place): void;
  /** Reads out a text that has just appeared. */
  announce(text: string): void;
  /** Keeps to this place, which covers all others, until what it gives back is called. */
  stayIn(place: Place): () => void;
}
