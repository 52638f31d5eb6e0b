import { useCategory } from './useCategory';
import { useHome } from './useHome';
import { appAccount } from '@/services/session/appAccount';

/** Loads the home document and the menu. Rejects when the menu request fails. */
async function load(): Promise<void> {
  // Get the app token first: on a new install both requests would otherwise be rejected once.
  await appAccount.handleAuth();
  await Promise.all([useHome.getState().fetchHome(), useCategory.getState().fetchCategory()]);
}

let ahead: Promise<void> | undefined;

export const homeContent = {
  /** Starts the requests at app start, while the home's code is still loading. */
  loadAhead(): void {
    ahead = load();
    // After a failure, the home requests again when it opens.
    ahead.catch(() => (ahead = undefined));
  },

  /** Calls `act` when the preload has succeeded. */
  whenAhead(act: () => void): void {
    ahead?.then(act, () => {});
  },

  /** Called when the home mounts. The first call reuses the preload. */
  load(): Promise<void> {
    const loaded = ahead ?? load();
    ahead = undefined;
    return loaded;
  },
};
