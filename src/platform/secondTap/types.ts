import type { ViewProps } from 'react-native';

/**
 * When the first tap of a double tap closes a modal, the second one would press whatever the modal
 * covered. This ignores it.
 */
export interface SecondTap {
  /** Call it when a modal starts to close. */
  ignore(): void;
  /** The props that the app's root view needs for it. */
  rootProps: Pick<ViewProps, 'onStartShouldSetResponderCapture'>;
}
