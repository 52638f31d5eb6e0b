/*
 * Works on customer records and portal sessions held in one shared state. Deletion answers and the
 * deletion itself are separate requests, and neither checks that the other took place. Company
 * data is joined from two record lists, CL for the customer and AD for the address.
 */
import { Hono } from 'hono';
import type { IdentityState } from '../identity/state.ts';
import { deletionReasons } from './data/deletionReasons.ts';
import { type CustomersState, keepForSearches } from './state.ts';

type State = CustomersState & IdentityState;

/** The admin back end's account routes: deletion, company data and the portal's token refresh. */
export function accounts(state: State): Hono {
  return new Hono()
    .get('/account-delete', (c) => c.json({ order_array: deletionReasons }))
    .post('/account-delete/answer', async (c) => {
      const { reason_id, user_email } = await c.req.json();
      // The reason must match a listed id strictly, so a number sent as a string, or the reverse,
      // is refused.
      if (!user_email || !deletionReasons.some(({ id }) => id === reason_id)) {
        return c.json({ message: 'Unknown reason or missing e-mail' }, 400);
      }
      state.deletionAnswers.push({ reason_id, user_email });
      return c.body(null, 201);
    })
    .delete('/dataentities/CL/document/:id', (c) => {
      const at = state.records.CL.findIndex(({ id }) => id === c.req.param('id'));
      if (at < 0) return c.json({ message: 'Not found' }, 404);
      // Must run before the splice, while the record is still in CL; afterwards the list no longer
      // holds it.
      keepForSearches(state);
      state.records.CL.splice(at, 1);
      return c.body(null, 204);
    })
    .get('/customer/corporation-data/:document', (c) => {
      const { document } = c.req.param();
      const company = state.records.CL.find((record) => record.corporateDocument === document);
      if (!company) return c.json({ message: 'Not found' }, 404);
      // Takes the first address whose userId equals the company's id. With no such address, state
      // is undefined and JSON drops it, so the reply has an empty address object.
      const address = state.records.AD.find(({ userId }) => userId === company.id);
      return c.json({ name: company.corporateName, address: { state: address?.state } });
    })
    .post('/pontiva/customerguide-refresh-token', async (c) => {
      const { refreshToken } = await c.req.json<{ refreshToken: string | null }>();
      const email = state.portalSessions.userOf(refreshToken ?? '');
      if (!email) return c.json({ message: 'Invalid refresh token' }, 400);
      // Starts another session for the e-mail that the refresh token belongs to, and returns what
      // start gives as idToken.
      return c.json({ idToken: state.portalSessions.start(email) });
    });
}
