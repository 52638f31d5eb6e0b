export interface Splash {
  /** Whether a native splash screen covers the app during start-up. False in a browser. */
  covers: boolean;
  hide(): void;
}
