import type { ViewProps } from 'react-native';

/**
 * The first tap of a double tap can open or close a modal, change the screen or remove a row. The
 * second one would then press whatever has appeared below the finger. So a tap that follows another
 * one in the same spot counts only if it meets the same control, with the same screen in front.
 * A control is the same while its view stays mounted, so give the rows of a list that can shrink a
 * `key` of their own instead of their index.
 */
export interface SecondTap {
  /** The props of the app's root view. `inFront` returns the screen or modal in front. */
  rootProps(inFront: () => unknown): Pick<ViewProps, 'onStartShouldSetResponderCapture'>;
}
