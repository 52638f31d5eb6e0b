export interface Splash {
  /** Whether a native picture covers the app while it starts; nothing does in a browser. */
  covers: boolean;
  hide(): void;
}
