import { useCategory } from './useCategory';
import { useHome } from './useHome';
import { appAccount } from '@/services/session/appAccount';

/** What the home isn't drawn without. Fails when the menu can't be had. */
async function load(): Promise<void> {
  // A new phone has no token yet, without which both would be refused once first.
  await appAccount.handleAuth();
  await Promise.all([useHome.getState().fetchHome(), useCategory.getState().fetchCategory()]);
}

let ahead: Promise<void> | undefined;

export const homeContent = {
  /** At start, while the code that draws the home is still being read. */
  loadAhead(): void {
    ahead = load();
    // The screen that opens later tries again.
    ahead.catch(() => (ahead = undefined));
  },

  /** Calls `act` when what was asked for ahead has come. */
  whenAhead(act: () => void): void {
    ahead?.then(act, () => {});
  },

  /** For a home that opens; the first one takes what was loaded ahead. */
  load(): Promise<void> {
    const loaded = ahead ?? load();
    ahead = undefined;
    return loaded;
  },
};
