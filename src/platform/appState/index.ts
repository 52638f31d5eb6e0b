import { AppState, type AppStateStatus } from 'react-native';

/**
 * "active" while the shopper sees the app, "background" when not; a phone also says "inactive"
 * in between. A browser tells whether its tab is in front.
 */
export const appState = {
  /** Tells of every change from now on; gives back what ends it. */
  onChange(listener: (state: AppStateStatus) => void): () => void {
    const subscription = AppState.addEventListener('change', listener);
    return () => subscription.remove();
  },
};
