import { useCategory } from './useCategory';
import { useHome } from './useHome';
import { appAccount } from '@/services/session/appAccount';

/** Loads the home document and the menu. Rejects when the menu request fails. */
async function load(): Promise<void> {
  // Get the app token first: on a new install both requests would otherwise be rejected once.
  await appAccount.handleAuth();
  await Promise.all([useHome.getState().fetchHome(), useCategory.getState().fetchCategory()]);
}

let preloading: Promise<void> | undefined;

export const homeContent = {
  /** Starts the requests at app start, while the home's code is still loading. */
  preload(): void {
    preloading = load();
    // After a failure, the home requests again when it opens.
    preloading.catch(() => (preloading = undefined));
  },

  /** Calls `act` when the preload has succeeded. */
  onPreloaded(act: () => void): void {
    preloading?.then(act, () => {});
  },

  /** Called when the home mounts. The first call reuses the preload. */
  load(): Promise<void> {
    const loaded = preloading ?? load();
    preloading = undefined;
    return loaded;
  },
};
