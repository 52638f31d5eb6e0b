/*
 * Keeps customer profiles and push tokens in memory, behind a credential check that runs before
 * each handler. Both routes accept only an 11-digit document, which becomes the key in the maps,
 * so a repeated post replaces the earlier value.
 */
import { Hono } from 'hono';
import { settings } from '../settings.ts';
import type { CrmState } from './state.ts';

/** The CRM: customer profiles and push tokens. */
export function crm(state: CrmState): Hono {
  return new Hono()
    .use(async (c, next) => {
      // GET requests carry the credentials in the query, others in the JSON body. An unparsable
      // body becomes an empty object and so ends in 401 instead of an exception.
      const signed = c.req.method === 'GET' ? c.req.query() : await c.req.json().catch(() => ({}));
      const known =
        signed.sha1_signature === settings.CRM_SIGNATURE &&
        signed.platform_api_key === settings.CRM_API_KEY;
      return known ? next() : c.json({ error: 'Invalid signature or key' }, 401);
    })
    .post('/users/portal/:document{\\d{11}}/signup', async (c) => {
      const { user_data } = await c.req.json();
      if (!user_data?.email) return c.json({ error: 'user_data is missing' }, 400);
      state.crm.profiles.set(c.req.param('document'), user_data);
      return c.json({ data: { id: c.req.param('document') } }, 201);
    })
    .post('/users/:document{\\d{11}}/zuvido-tokens', async (c) => {
      const { token, id_type } = await c.req.json();
      if (!token || id_type !== 'id') return c.json({ error: 'token is missing' }, 400);
      state.crm.pushTokens.set(c.req.param('document'), token);
      return c.json({ data: { token } }, 201);
    });
}
