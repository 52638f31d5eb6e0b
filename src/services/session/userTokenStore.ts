import { tokenEntry } from './tokenEntry';
import { serialQueue } from '@/utils/serialQueue';

const entry = tokenEntry('@norvZuvido:token');
const enqueueTokenWrite = serialQueue();

/**
 * The customer's token on the commerce platform. One operation runs at a time, in the order in
 * which they were called: a token saved without waiting is there for whoever asks next, and a
 * logout sees whether a new login came before it.
 */
export const userTokenStore = {
  enqueueTokenWrite,

  getToken: () => enqueueTokenWrite(entry.get),
  saveToken: (token: string) => enqueueTokenWrite(() => entry.set(token)),
  removeToken: () => enqueueTokenWrite(entry.remove),

  /** Removes the token only while it is the expected one, and says whether it did. */
  removeTokenIfMatches: (expected: string) =>
    enqueueTokenWrite(async () => {
      if ((await entry.get()) !== expected) return false;
      await entry.remove();
      return true;
    }),

  /** Whether another login has stored its token since. */
  async holdsOtherThan(token: string): Promise<boolean> {
    const stored = await userTokenStore.getToken();
    return stored !== null && stored !== token;
  },
};
