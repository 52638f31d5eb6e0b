/*
 * Accepts a subscription for a known SKU and keeps it in the shared `waiting` set.
 */
import { Hono } from 'hono';
import type { CatalogueState } from './state.ts';

interface Registration {
  productId?: string;
  userData?: { name?: string; email?: string };
}

/** Back-in-stock subscriptions. */
export function notifyMe(state: CatalogueState): Hono {
  return new Hono().post('/notifyme', async (c) => {
    const { productId = '', userData } = await c.req.json<Registration>();
    // Despite its name, `productId` is looked up as a SKU.
    if (!state.catalogue.bySku(productId) || !userData?.email) {
      return c.json({ message: 'Invalid registration' }, 400);
    }
    const entry = `${productId} ${userData.email.toLowerCase()}`;
    // Lower-casing the e-mail makes repeats in other capitals match; they get status 200, not 201.
    if (state.waiting.has(entry)) return c.json('User already been register on this product.');
    state.waiting.add(entry);
    return c.json({ id: `n${state.waiting.size}` }, 201);
  });
}
