import type { ComponentRef } from 'react';
import type { View } from 'react-native';

export interface ScreenReader {
  /** Goes on reading at this place of the screen. */
  focus(place: ComponentRef<typeof View>): void;
}
