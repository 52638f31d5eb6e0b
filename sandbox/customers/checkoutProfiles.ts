import { Hono } from 'hono';
import type { CustomersState } from './state.ts';

/** The checkout profile of an e-mail; a guest has none. */
export function checkoutProfiles(state: CustomersState): Hono {
  return new Hono().get('/api/checkout/pub/profiles', (c) => {
    const customer = state.records.CL.find(({ email }) => email === c.req.query('email'));
    if (!customer) return c.json({ userProfile: null, availableAddresses: [] });
    const { email, document, firstName, lastName, phone } = customer;
    return c.json({
      userProfile: { email, document, firstName, lastName, phone },
      availableAddresses: state.records.AD.filter(({ userId }) => userId === customer.id),
    });
  });
}
