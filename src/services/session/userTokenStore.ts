import { customerKey } from './currentCustomer';
import { tokenEntry } from './tokenEntry';
import { serialQueue } from '@/utils/serialQueue';

const entry = tokenEntry('@norvZuvido:token');
const ownerEntry = tokenEntry('@norvZuvido:tokenOwner');
const enqueueTokenWrite = serialQueue();

async function remove(): Promise<void> {
  await entry.remove();
  await ownerEntry.remove();
}

/**
 * The customer's token on the commerce platform. Operations run one at a time in call order, so a
 * read sees an earlier unawaited save and a logout sees an earlier login.
 */
export const userTokenStore = {
  enqueueTokenWrite,

  getToken: () => enqueueTokenWrite(entry.get),
  removeToken: () => enqueueTokenWrite(remove),

  /** `email` names the owner, so that he is known before the platform has been asked. */
  saveToken: (token: string, email = '') =>
    enqueueTokenWrite(async () => {
      await ownerEntry.set(customerKey(email));
      await entry.set(token);
    }),

  /** The e-mail of the stored token's owner, or '' without a token or a named owner. */
  getOwner: () => enqueueTokenWrite(async () => (await ownerEntry.get()) ?? ''),

  /** Names the owner of a token that an older version stored, unless it has been replaced. */
  nameOwner: (token: string, email: string) =>
    enqueueTokenWrite(async () => {
      if ((await entry.get()) === token) await ownerEntry.set(customerKey(email));
    }),

  /** Removes the token only while it is the expected one, and says whether it did. */
  removeTokenIfMatches: (expected: string) =>
    enqueueTokenWrite(async () => {
      if ((await entry.get()) !== expected) return false;
      await remove();
      return true;
    }),

  /** Whether another login has stored its token since. */
  async holdsOtherThan(token: string): Promise<boolean> {
    const stored = await userTokenStore.getToken();
    return stored !== null && stored !== token;
  },
};
