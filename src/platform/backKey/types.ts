/** Android's back key, and the Back button of a browser. */
export interface BackKey {
  /**
   * The latest listener runs first; returning true stops the default action. Never called in a
   * browser, where React Navigation follows the history.
   */
  onPress(listener: () => boolean): () => void;
  /**
   * While a modal is open, a browser's Back calls `listener` instead of leaving the screen. On a
   * phone it is never called: React Native's `Modal` reports the back key itself.
   */
  onPressInModal(listener: () => void): () => void;
  exitApp(): void;
}
