import { AppState, type AppStateStatus } from 'react-native';

/**
 * "active" in the foreground, otherwise "background"; a phone also reports "inactive" in between.
 * In a browser it follows the tab's visibility.
 */
export const appState = {
  /** Returns a function that removes the listener. */
  onChange(listener: (state: AppStateStatus) => void): () => void {
    const subscription = AppState.addEventListener('change', listener);
    return () => subscription.remove();
  },
};
