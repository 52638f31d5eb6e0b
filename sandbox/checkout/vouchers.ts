/*
 * Serves the wallet's cashback value and looks up a gift voucher by the code sent with the cart.
 */
import { Hono } from 'hono';
import { CASHBACK_CAP, findVoucher } from './data/vouchers.ts';
import type { CheckoutState } from './state.ts';

/** Gift vouchers and wallet cashback. */
export function vouchers(state: CheckoutState): Hono {
  return new Hono()
    .get('/cashback', (c) => c.json([{ id: 1, value: CASHBACK_CAP }]))
    .post('/giftcardusing', async (c) => {
      const { cart, client } = await c.req.json();
      // Without a client document there is no lookup. That case and an unknown code both give an
      // empty list, not an error.
      const voucher = client?.document && findVoucher(state.vouchers, String(cart?.redemptionCode));
      return c.json(voucher ? [{ id: voucher.id, balance: voucher.balance }] : []);
    });
}
