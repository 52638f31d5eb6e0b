import { keyValueStore } from '@/platform/keyValueStore';

/** For a change of lines that came too late: the cart has been ordered, perhaps in another tab. */
export class CartOrderedError extends Error {}

export const CART_ORDERED = 'Este carrinho já foi comprado. Acompanhe-o em Meus pedidos.';

const keyOf = (cartId: string) => `@norvZuvido:orderedCart:${cartId}`;

/**
 * The carts that were ordered on this device. The platform keeps their lines, and another browser
 * tab may still show one. Nothing here rejects.
 */
export const orderedCarts = {
  add: (cartId: string) => keyValueStore.set(keyOf(cartId), 'true').catch(() => undefined),
  remove: (cartId: string) => keyValueStore.remove(keyOf(cartId)).catch(() => undefined),
  has: (cartId: string) => keyValueStore.get(keyOf(cartId)).then(Boolean, () => false),
};
