import { AccessibilityInfo } from 'react-native';
import type { ScreenReader } from './types';

export const screenReader: ScreenReader = {
  focus: (place) => AccessibilityInfo.sendAccessibilityEvent(place, 'focus'),
  // Queue the announcement: two fields can show an error at once.
  announce: (text) => AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true }),
  // A native modal already hides what is below it from the screen reader.
  stayIn: () => () => {},
};
