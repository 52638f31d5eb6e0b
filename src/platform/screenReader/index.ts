import { AccessibilityInfo } from 'react-native';
import type { ScreenReader } from './types';

export const screenReader: ScreenReader = {
  focus: (place) => AccessibilityInfo.sendAccessibilityEvent(place, 'focus'),
};
