import { sessionCleanUp } from './sessionCleanUp';
import { userTokenStore } from './userTokenStore';

/**
 * Drops the customer's token and what features keep for his session. With `expected`, only while no
 * other login has put its own token there; the answer says whether the session is gone.
 */
export async function invalidateLocalSession(expected?: string): Promise<boolean> {
  if (expected === undefined) {
    try {
      await userTokenStore.removeToken();
    } finally {
      await sessionCleanUp.run();
    }
    return true;
  }
  const isRemoved = await userTokenStore.removeTokenIfMatches(expected);
  if (!isRemoved && (await userTokenStore.holdsOtherThan(expected))) return false;
  await sessionCleanUp.run();
  return !(await userTokenStore.holdsOtherThan(expected));
}
