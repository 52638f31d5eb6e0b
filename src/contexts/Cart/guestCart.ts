import { checkLogin } from '../Login/checkLogin';
import { changeInTurn, currentForm } from './currentCart';
import { isGuest } from './isGuest';
import { currentLine, removeLine } from './lines';
import { keyValueStore } from '@/platform/keyValueStore';
import { clock } from '@/utils/clock';

const LAST_ACCESS = 'last_cart_access';
const LIFETIME_MS = 24 * 60 * 60 * 1000;

/** Restarts the 24 hours after which a guest's cart is emptied. Never rejects. */
export const renewCartAccess = (): Promise<void> =>
  keyValueStore.set(LAST_ACCESS, new Date(clock.now()).toISOString()).catch(() => undefined);

/** One turn for all of it: an add or a shared cart that is ahead in the queue renews the time. */
const emptyExpiredCart = () =>
  changeInTurn(async () => {
    const lastAccess = Date.parse((await keyValueStore.get(LAST_ACCESS).catch(() => '')) ?? '');
    if (!(clock.now() - lastAccess >= LIFETIME_MS)) return;
    for (const line of currentForm().items ?? []) {
      if (currentLine(line)) await removeLine(line);
    }
  });

/** Runs at each visit to the cart. Empties a guest's cart a day after its last access. */
export async function checkCartAccess(): Promise<void> {
  try {
    await checkLogin();
    if (await isGuest()) await emptyExpiredCart();
    await renewCartAccess();
  } catch {
    // The time is not renewed, so the next visit removes the remaining lines.
  }
}
