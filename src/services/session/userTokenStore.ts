import { tokenEntry } from './tokenEntry';
import { serialQueue } from '@/utils/serialQueue';

const entry = tokenEntry('@norvZuvido:token');
const enqueueTokenWrite = serialQueue();

/**
 * The customer's token on the commerce platform. Operations run one at a time in call order, so a
 * read sees an earlier unawaited save and a logout sees an earlier login.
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
