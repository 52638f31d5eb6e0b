/*
 * Accepts abandoned-cart events on two routes and stores nothing. Both compare a query parameter
 * with the settings before reading the body, then answer 201 or 422 by the same completeness
 * check.
 */
import { Hono } from 'hono';
import { settings } from '../settings.ts';

/** The receivers of abandoned-cart events: the chat-commerce service and the portal. */
export const abandonedCarts = () =>
  new Hono()
    .post('/chat-commerce/v1/abandoned-carts', async (c) => {
      if (c.req.query('retailerId') !== settings.ABANDONED_CARTS_RETAILER_ID) {
        return c.json({ error: 'Unknown retailer' }, 403);
      }
      return isComplete(await c.req.json(), 'orderFormId')
        ? c.json({ received: true }, 201)
        : c.json({ error: 'Incomplete cart' }, 422);
    })
    .post('/portal/prod/no-auth/lambda/carrinho-abandonado/abandoned-cart', async (c) => {
      if (c.req.query('access_token') !== settings.ABANDONED_CARTS_PORTAL_TOKEN) {
        return c.json({ message: 'Forbidden' }, 403);
      }
      // This route expects the id in snake case, unlike the one above.
      return isComplete(await c.req.json(), 'order_form_id')
        ? c.json({ received: true }, 201)
        : c.json({ message: 'Incomplete cart' }, 422);
    });

/**
 * The email and the id must be non-empty, while `rclastcart` need only be present, even as null.
 */
const isComplete = (cart: Record<string, unknown>, idField: string) =>
  Boolean(cart.email && cart[idField] && 'rclastcart' in cart);
