import { useCartProducts } from './useCartProducts';
import { keyValueStore } from '@/platform/keyValueStore';
import { isHttpError } from '@/platform/http';
import { getShoppingCart, type OrderForm } from '@/services/orderForm';
import { clock } from '@/utils/clock';
import { serialQueue } from '@/utils/serialQueue';

const STORED_ID = '@norvZuvido:shoppingCartId';

/**
 * Serializes line changes and reloads. The platform addresses lines by index, and a late response
 * would restore outdated indexes. Queued work must not await other queued work: that deadlocks.
 */
export const inTurn = serialQueue();

export const currentForm = (): OrderForm => useCartProducts.getState().cartItems ?? {};

/** The sum of the stored order form's totalizers. */
export const getTotalCart = (): number =>
  (currentForm().totalizers ?? []).reduce((total, { value }) => total + value, 0);

/** Stores an order form and returns it. Ignores a response that is not the current cart. */
export function storeForm(form: OrderForm): OrderForm {
  if (form?.orderFormId && form.orderFormId === useCartProducts.getState().cartId) {
    useCartProducts.setState({ cartItems: form });
  }
  return form;
}

/** A gateway can answer 200 with something that is not the requested order form. */
export function expectCart(form: OrderForm, orderFormId: string): OrderForm {
  if (form.orderFormId !== orderFormId) throw new Error('The response is not the requested cart');
  return form;
}

/** Reads an order form without storing it. */
export const readCart = async (orderFormId: string): Promise<OrderForm> =>
  expectCart(await getShoppingCart(orderFormId), orderFormId);

/** Set while a change may or may not have been applied, so the stored lines can't be trusted. */
let doubt: { cartId: string; onResolved?(form: OrderForm): void } | undefined;

const FIRST_RETRY_MS = 2000;
const LONGEST_RETRY_MS = 30_000;

/** Keeps reading the cart, with growing pauses, until one read succeeds. */
export function markInDoubt(cartId: string, onResolved?: (form: OrderForm) => void): void {
  const marked = (doubt = { cartId, onResolved });
  const retryAfter = (ms: number) =>
    clock.after(ms, () => {
      if (doubt !== marked) return;
      resolveDoubt().catch(() => retryAfter(Math.min(ms * 2, LONGEST_RETRY_MS)));
    });
  retryAfter(FIRST_RETRY_MS);
}

export async function reload(orderFormId: string): Promise<OrderForm> {
  const form = await readCart(orderFormId);
  storeForm(form);
  if (doubt?.cartId === orderFormId) {
    const { onResolved } = doubt;
    doubt = undefined;
    onResolved?.(form);
  }
  return form;
}

/** `inTurn` for work that addresses lines by index: a cart in doubt is read again first. */
export const changeInTurn = <Result>(work: () => Promise<Result>): Promise<Result> =>
  inTurn(async () => {
    if (doubt && doubt.cartId === useCartProducts.getState().cartId) await openCart();
    return work();
  });

/** Reads the cart again if the outcome of a change is unknown. */
export const resolveDoubt = (): Promise<void> => changeInTurn(async () => undefined);

/** Reloads the order form in its turn. Rejects when the request fails. */
export async function updateCart(
  orderFormId = currentForm().orderFormId,
): Promise<OrderForm | undefined> {
  return orderFormId ? inTurn(() => reload(orderFormId)) : undefined;
}

export function storeId(cartId: string): Promise<void> {
  useCartProducts.setState({ cartId });
  return keyValueStore.set(STORED_ID, JSON.stringify({ shoppingCartId: cartId }));
}

export function forgetId(): Promise<void> {
  useCartProducts.setState({ cartId: undefined });
  return keyValueStore.remove(STORED_ID);
}

/** Loads the current cart. Returns undefined when there is none or the platform has deleted it. */
export async function openCart(): Promise<OrderForm | undefined> {
  const { cartId } = useCartProducts.getState();
  if (!cartId) return undefined;
  try {
    return await reload(cartId);
  } catch (error) {
    if (!isHttpError(error) || error.response?.status !== 404) throw error;
    // The platform has deleted the cart. Forget its id, so that the next add creates a new one.
    await forgetId().catch(() => undefined);
    return undefined;
  }
}

export async function readStoredId(): Promise<string | undefined> {
  const stored = JSON.parse((await keyValueStore.get(STORED_ID)) ?? '{}');
  return typeof stored?.shoppingCartId === 'string' ? stored.shoppingCartId : undefined;
}

/** Loads the cart whose id is stored on the device. An add made meanwhile waits for it. */
export const startCart = () =>
  inTurn(async () => {
    try {
      const cartId = useCartProducts.getState().cartId ?? (await readStoredId());
      useCartProducts.setState({ cartId });
      await openCart();
    } catch {
      // The next add or the cart screen retries the load.
    }
  });
