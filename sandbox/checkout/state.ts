/*
 * Builds the state that the checkout routes share and derives its type from the builder, so a
 * field added there also reaches the type.
 */
import { Carts } from './carts.ts';
import { createVouchers } from './data/vouchers.ts';

export const createCheckoutState = () => ({
  carts: new Carts(),
  vouchers: createVouchers(),
});

export type CheckoutState = ReturnType<typeof createCheckoutState>;
