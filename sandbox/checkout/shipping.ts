/*
 * Quotes prices, availability and delivery options for a list of items and a postal code, without
 * touching a cart. One route checks the postal code and looks up all items first, then answers for
 * all of them or for none.
 */
import { Hono } from 'hono';
import { offerOf } from '../catalogue/data/product.ts';
import type { CatalogueState } from '../catalogue/state.ts';
import { slasTo } from './data/shipping.ts';

interface Simulation {
  items: { id: string; quantity: number; seller: string | number }[];
  postalCode?: string;
}

/** The platform's delivery estimate without a cart. */
export function shipping(state: CatalogueState): Hono {
  return new Hono().post('/api/checkout/pub/orderForms/simulation', async (c) => {
    const { items = [], postalCode = '' } = await c.req.json<Simulation>();
    // Accepts eight digits with an optional hyphen after the fifth, such as 12345-678. A missing
    // code fails too.
    const isCode = /^\d{5}-?\d{3}$/.test(postalCode);
    const found = items.map((item) => ({
      ...item,
      product: state.catalogue.bySku(String(item.id)),
    }));
    // One unknown product empties the whole answer. The status stays 200, and the client learns of
    // the error from `messages`.
    if (!isCode || found.some(({ product }) => !product)) {
      const text = isCode ? 'Produto não encontrado' : 'CEP inválido';
      return c.json({ items: [], logisticsInfo: [], messages: [{ status: 'error', text }] });
    }
    return c.json({
      items: found.map(({ id, quantity, seller, product }) => {
        const { Price, ListPrice, IsAvailable } = offerOf(product!);
        const availability = IsAvailable ? 'available' : 'withoutStock';
        // The catalogue has reais and the answer has cents. Rounding is needed because 19.99 * 100
        // gives 1998.9999999999998, which becomes 1999.
        const [price, listPrice] = [Price, ListPrice].map((reais) => Math.round(reais * 100));
        return { id, quantity, seller: String(seller), price, listPrice, availability };
      }),
      logisticsInfo: found.map(({ product, quantity }, itemIndex) => ({
        itemIndex,
        slas: slasTo(postalCode, Array(quantity).fill(product)),
      })),
      messages: [],
      postalCode,
      country: 'BRA',
    });
  });
}
