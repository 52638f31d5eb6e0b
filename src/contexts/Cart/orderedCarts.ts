import { keyValueStore } from '@/platform/keyValueStore';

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
