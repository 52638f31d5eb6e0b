/*
 * Lets a customer log in with a password or set a new one with a mailed code. Both paths begin
 * with a token from the start route, kept in `state.startedLogins`, and both end in a new session
 * whose cookie value is returned in the body. Wrong passwords are counted by e-mail, and setting a
 * new password lifts the block.
 */
import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { MAILED_CODE } from '../customers/data/customers.ts';
import type { IdentityState } from './state.ts';

type Form = Record<string, string | undefined>;

/** The commerce platform's identity service: login by password, passwords by mailed code. */
export function login(state: IdentityState): Hono {
  const unknownStart = { authStatus: 'InvalidToken' };

  // `expiresIn` is in seconds: a life of 24 hours gives 86400.
  const loggedIn = (email: string) => ({
    authStatus: 'Success',
    authCookie: { Name: 'VtexIdclientAutCookie', Value: state.sessions.start(email) },
    expiresIn: state.sessions.life * 3600,
  });

  return new Hono()
    .basePath('/api/vtexid/pub')
    .post('/authentication/start', (c) => {
      const authenticationToken = randomUUID();
      state.startedLogins.set(authenticationToken, '');
      return c.json({ authenticationToken });
    })
    .post('/authentication/classic/validate', async (c) => {
      const form = (await c.req.parseBody()) as Form;
      if (!state.startedLogins.has(form.authenticationToken ?? ''))
        return c.json(unknownStart, 400);
      const email = (form.login ?? '').toLowerCase();
      // Checked before the password, so the block also holds for the right one. A blocked try is
      // not counted and does not prolong the block.
      if (state.wrongPasswords.blocked(email)) return c.json({ authStatus: 'BlockedUser' });
      if (form.password && state.passwords.get(email) === form.password) {
        state.wrongPasswords.forget(email);
        return c.json(loggedIn(email));
      }
      state.wrongPasswords.fail(email);
      // Asked again after counting, so that the failure that reaches the limit already reports the
      // block.
      const blocked = state.wrongPasswords.blocked(email);
      return c.json({ authStatus: blocked ? 'BlockedUser' : 'WrongCredentials' });
    })
    .post('/authentication/accesskey/send', async (c) => {
      const { authenticationToken = '', email = '' } = (await c.req.parseBody()) as Form;
      if (!state.startedLogins.has(authenticationToken)) return c.json(unknownStart, 400);
      state.startedLogins.set(authenticationToken, email.toLowerCase());
      return c.json({});
    })
    .post('/authentication/classic/setpassword', async (c) => {
      const form = (await c.req.parseBody()) as Form;
      const email = (form.login ?? '').toLowerCase();
      const mailedTo = state.startedLogins.get(form.authenticationToken ?? '');
      // Without the test for an empty e-mail, an empty login would match the '' of a token for
      // which no code was sent.
      if (!email || mailedTo !== email) return c.json(unknownStart, 400);
      // A wrong code leaves the token in place, so the customer can try again.
      if (form.accessKey !== MAILED_CODE || !form.newPassword) {
        return c.json({ authStatus: 'WrongCredentials' }, 400);
      }
      // A code works once.
      state.startedLogins.delete(form.authenticationToken!);
      state.passwords.set(email, form.newPassword);
      state.wrongPasswords.forget(email);
      return c.json(loggedIn(email));
    })
    .get('/authenticated/user', (c) => {
      const user = state.sessions.user(c.req.header('cookie'));
      return c.json(user ? { user } : null);
    });
}
