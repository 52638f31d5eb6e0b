/** Android's back key. No browser has one: its own back button goes through the history. */
export interface BackKey {
  /** The latest listener is asked first; true keeps the key from doing anything else. */
  onPress(listener: () => boolean): () => void;
  exitApp(): void;
}
