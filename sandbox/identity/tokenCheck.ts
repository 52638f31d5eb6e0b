import { Hono } from 'hono';
import type { IdentityState } from './state.ts';

/** Who may ask without any token: method and path, without the query. */
const OPEN = [
  // The limiter is asked before anybody has signed in.
  /^GET \/proxy\/max-retries\//,
  // Links that customers send each other.
  /^GET \/admin\/super-app\/share\//,
  // The product cards beside an AI recommendation.
  /^GET \/admin\/yourviews$/,
  // Content pages are read by the plain client.
  /^GET \/admin\/super-app\/(page-contents|family-pages|product-pages)(\/|$)/,
];

/** Stands before the proxy's and the admin's routes: no valid token, no answer. */
export function tokenCheck(state: IdentityState): Hono {
  return new Hono().use(async (c, next) => {
    const token = (c.req.header('authorization') ?? '').replace(/^Bearer /, '');
    const known =
      state.userPool.accepts(token) ||
      // Orders and tickets are asked for with the customer's own token in its place.
      state.sessions.userOf(token) !== undefined ||
      state.portalSessions.userOf(token) !== undefined;
    if (known || OPEN.some((open) => open.test(`${c.req.method} ${c.req.path}`))) return next();
    return c.json({ message: 'Unauthorized' }, 401);
  });
}
