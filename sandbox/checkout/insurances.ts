/*
 * Serves the insurance offers for a stored cart by resolving its lines to catalogue products and
 * asking for the offers of each.
 */
import { Hono } from 'hono';
import type { CatalogueState } from '../catalogue/state.ts';
import { insuredItem } from './data/insurances.ts';
import type { CheckoutState } from './state.ts';

type State = CatalogueState & CheckoutState;

/** The insurer's offers for what is in a cart. */
export function insurances(state: State): Hono {
  return new Hono().get('/insurances/:id', (c) => {
    const cart = state.carts.find(c.req.param('id'));
    if (!cart) return c.json({ message: 'Not found' }, 404);
    const products = cart.lines.map(({ sku }) => state.catalogue.bySku(sku));
    // Lines without a product and products without insurance both become an empty array, which
    // flatMap drops, so `items` may be empty.
    const items = products.flatMap((product) => (product && insuredItem(product)) ?? []);
    return c.json({ insuranceConfiguration: { items } });
  });
}
