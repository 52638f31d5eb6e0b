import { checkLogin } from '../Login/checkLogin';
import { currentForm, inTurn } from './currentCart';
import { excludeItem, placeOf } from './lines';
import { keyValueStore } from '@/platform/keyValueStore';
import { userTokenStore } from '@/services/session/userTokenStore';

const LAST_ACCESS = 'last_cart_access';
const LIFETIME_MS = 24 * 60 * 60 * 1000;

async function emptyForgottenCart(): Promise<void> {
  const lastAccess = Date.parse((await keyValueStore.get(LAST_ACCESS)) ?? '');
  if (!(Date.now() - lastAccess >= LIFETIME_MS)) return;
  // The cart may still be on its way from the platform.
  await inTurn(() => undefined);
  for (const line of currentForm().items ?? []) await excludeItem(placeOf(line));
}

/**
 * For each visit to the cart: a guest's is emptied when a day has passed since the last one. A
 * session that could not be checked has left its token, and the customer his cart.
 */
export async function checkCartAccess(): Promise<void> {
  try {
    await checkLogin();
    if (!(await userTokenStore.getToken())) await emptyForgottenCart();
    await keyValueStore.set(LAST_ACCESS, new Date().toISOString());
  } catch {
    // What is left goes at the next visit.
  }
}
