import { Hono } from 'hono';
import type { TicketsState } from '../tickets/state.ts';
import type { IdentityState } from './state.ts';

/** Routes that need no token: method and path, without the query. */
const OPEN = [
  // The limiter's client sends no token.
  /^GET \/proxy\/max-retries\//,
  // Shared links.
  /^GET \/admin\/super-app\/share\//,
  // The product cards beside an AI recommendation.
  /^GET \/admin\/yourviews$/,
  // Content pages are read by the plain client.
  /^GET \/admin\/super-app\/(page-contents|family-pages|product-pages)(\/|$)/,
];

/** Middleware for the proxy and admin routes: responds 401 without a valid token. */
export function tokenCheck(state: IdentityState & TicketsState): Hono {
  return new Hono().use(async (c, next) => {
    const token = (c.req.header('authorization') ?? '').replace(/^Bearer /, '');
    const known =
      state.userPool.accepts(token) ||
      // Order and ticket requests carry the customer's token instead of the app's.
      state.sessions.userOf(token) !== undefined ||
      state.portalSessions.userOf(token) !== undefined ||
      state.ticketSessions.userOf(token) !== undefined;
    if (known || OPEN.some((open) => open.test(`${c.req.method} ${c.req.path}`))) return next();
    return c.json({ message: 'Unauthorized' }, 401);
  });
}
