import type { ViewProps } from 'react-native';

/**
 * When the first tap of a double tap opens or closes a modal, changes the screen or removes a row,
 * the second one would press whatever has appeared below the finger. This ignores it.
 */
export interface SecondTap {
  /** Call it when a modal starts to open or close, the screen changes or a row is removed. */
  ignore(): void;
  /** The props that the app's root view needs for it. */
  rootProps: Pick<ViewProps, 'onStartShouldSetResponderCapture'>;
}
