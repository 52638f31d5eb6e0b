import { useCartState } from './cartState';
import { keyValueStore } from '@/platform/keyValueStore';
import { isHttpError } from '@/platform/http';
import {
  getShoppingCart,
  postOrderFormItems,
  postQuantity,
  type NewItem,
  type OrderForm,
  type Totalizer,
} from '@/services/orderForm';
import { useCart } from '@/stores/useCart';
import { serialQueue } from '@/utils/serialQueue';

const STORED_ID = '@norvZuvido:shoppingCartId';

/**
 * Whatever changes the cart's lines or reads the cart anew waits here for its turn: the platform
 * names a line by its place, and an answer that comes late would bring the former places back.
 * What runs in its turn calls the plain functions, never one that waits for a turn of its own.
 */
export const inTurn = serialQueue();

export const currentForm = (): OrderForm => useCart.getState().shoppingCartObj ?? {};

const sum = (totalizers: Totalizer[]) => totalizers.reduce((total, { value }) => total + value, 0);

/** The cart's total as its newest form says. */
export const getTotalCart = (): number => sum(currentForm().totalizers ?? []);

export function updateTotalizerCart({
  totalizers = [],
  totalCart,
}: {
  totalizers?: Totalizer[];
  totalCart?: number;
}): void {
  const valueOf = (name: string) => totalizers.find(({ id }) => id === name)?.value ?? 0;
  useCartState.setState({
    cartTotalizer: totalizers,
    totalDiscount: valueOf('Discounts'),
    totalShipping: valueOf('Shipping'),
    totalCartValue: totalCart,
  });
}

/** Puts an answer in the cart's place, unless it is no cart or one that the shopper has left. */
export function storeForm(form: OrderForm): void {
  if (!form?.orderFormId || form.orderFormId !== useCartState.getState().cartId) return;
  const { totalizers = [] } = form;
  updateTotalizerCart({ totalizers, totalCart: sum(totalizers) });
  useCart.getState().fetchShoppingCart(form);
}

/** A change got no answer: it may have been made all the same, and the places with it. */
let isInDoubt = false;

export async function reload(orderFormId: string): Promise<OrderForm> {
  const form = await getShoppingCart(orderFormId);
  if (form.orderFormId !== orderFormId) throw new Error('This is not the cart that was asked for');
  isInDoubt = false;
  storeForm(form);
  return form;
}

/** A turn whose work relies on the places in the newest form. */
export const changeInTurn = <Result>(work: () => Promise<Result>): Promise<Result> =>
  inTurn(async () => {
    const { cartId } = useCartState.getState();
    if (isInDoubt && cartId) await reload(cartId);
    return work();
  });

async function send(change: (cartId: string) => Promise<OrderForm>): Promise<OrderForm> {
  isInDoubt = true;
  const form = await change(useCartState.getState().cartId!);
  isInDoubt = false;
  return form;
}

/** The cart with another quantity at `index`, as the platform answers it; 0 removes the line. */
export const setQuantity = (index: number, quantity: number) =>
  send((cartId) => postQuantity(cartId, index, quantity));

export const addItems = (items: NewItem[]) => send((cartId) => postOrderFormItems(items, cartId));

/** Reads the cart again. A failure is the caller's. */
export async function updateCart(
  orderFormId = currentForm().orderFormId,
): Promise<OrderForm | undefined> {
  return orderFormId ? inTurn(() => reload(orderFormId)) : undefined;
}

export function storeId(cartId: string): Promise<void> {
  useCartState.setState({ cartId });
  return keyValueStore.set(STORED_ID, JSON.stringify({ shoppingCartId: cartId }));
}

export function forgetId(): Promise<void> {
  useCartState.setState({ cartId: undefined });
  return keyValueStore.remove(STORED_ID);
}

/** The cart as it stands on the platform; nothing when there is none, or none any more. */
export async function openCart(): Promise<OrderForm | undefined> {
  const { cartId } = useCartState.getState();
  if (!cartId) return undefined;
  try {
    return await reload(cartId);
  } catch (error) {
    if (!isHttpError(error) || error.response?.status !== 404) throw error;
    // The platform has thrown it away. Without a new one nothing could ever be added again.
    await forgetId().catch(() => undefined);
    return undefined;
  }
}

async function readStoredId(): Promise<string | undefined> {
  const stored = JSON.parse((await keyValueStore.get(STORED_ID)) ?? '{}');
  return typeof stored?.shoppingCartId === 'string' ? stored.shoppingCartId : undefined;
}

/** Takes up the cart that the phone remembers. An add that comes meanwhile waits for it. */
export const startCart = () =>
  inTurn(async () => {
    try {
      const cartId = useCartState.getState().cartId ?? (await readStoredId());
      useCartState.setState({ cartId });
      await openCart();
    } catch {
      // The next add, or the cart's screen, reads it again.
    }
  });
