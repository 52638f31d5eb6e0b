/** Android's back key. Never fires in a browser, whose back button uses the history. */
export interface BackKey {
  /** The latest listener runs first; returning true stops the default action. */
  onPress(listener: () => boolean): () => void;
  exitApp(): void;
}
