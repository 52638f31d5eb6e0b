/*
 * Answers whether an e-mail may log in, from a count of failures that the caller itself reports
 * through the other two routes. The check alone changes nothing.
 */
import { Hono } from 'hono';
import type { IdentityState } from './state.ts';

/** The proxy's failed-login limiter, which the app checks before every login. */
export function limiter(state: IdentityState): Hono {
  // The check and both reports must use the same key, so case and outer spaces are dropped; a
  // missing query counts under ''.
  const email = (query?: string) => (query ?? '').trim().toLowerCase();
  return new Hono()
    .get('/max-retries/user-can-login', (c) => {
      const blocked = state.failedLogins.blocked(email(c.req.query('email')));
      return c.json({ userCanLogIn: !blocked }, blocked ? 429 : 200);
    })
    .get('/max-retries/on-attempt-failure', (c) => {
      state.failedLogins.fail(email(c.req.query('email')));
      return c.json({});
    })
    .get('/max-retries/on-attempt-success', (c) => {
      state.failedLogins.forget(email(c.req.query('email')));
      return c.json({});
    });
}
