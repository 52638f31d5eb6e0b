import { AccessibilityInfo } from 'react-native';
import type { ScreenReader } from './types';

export const screenReader: ScreenReader = {
  focus: (place) => AccessibilityInfo.sendAccessibilityEvent(place, 'focus'),
  // After what is being said: two fields may be wrong at once.
  announce: (text) => AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true }),
  // A dialog is a window of its own here, and nothing below it is read.
  stayIn: () => () => {},
};
