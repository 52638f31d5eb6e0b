import { sessionCleanUp } from './sessionCleanUp';
import { userTokenStore } from './userTokenStore';

/**
 * Removes the customer's token and runs `sessionCleanUp`. With `expected`, it returns false instead
 * if another login has stored its token.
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
