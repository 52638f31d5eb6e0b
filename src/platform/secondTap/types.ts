import type { ViewProps } from 'react-native';

/**
 * When the first tap of a double tap opens or closes a modal, or changes the screen, the second one
 * would press whatever has appeared below the finger. This ignores it.
 */
export interface SecondTap {
  /** Call it when a modal starts to open or close, and when the screen changes. */
  ignore(): void;
  /** The props that the app's root view needs for it. */
  rootProps: Pick<ViewProps, 'onStartShouldSetResponderCapture'>;
}
