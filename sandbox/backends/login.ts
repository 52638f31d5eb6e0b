/*
 * Plays the login service of a shop and keeps the cookie sessions that come out of it. A login
 * takes more than one call: `/authentication/start` hands out a token, and the later calls must
 * send it back, because they look it up in `state.startedLogins`. Password login and password
 * reset both end in `loggedIn`, which opens a session; `/authenticated/user` later finds that
 * session through the cookie header.
 */
import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { MAILED_CODE } from '../data/customers.ts';
import type { State } from '../state.ts';

/** Who is logged in on the commerce platform, by the value of the session cookie. */
export class Sessions {
  /** Hours that a session lives. */
  life = 24;

  private readonly open = new Map<string, { email: string; until: number }>();

  /** Logs a customer in; the answer is what his cookie must hold from now on. */
  start(email: string): string {
    const token = randomUUID();
    this.open.set(token, { email, until: Date.now() + this.life * 3_600_000 });
    return token;
  }

  /** The e-mail behind a "Cookie" header, or nobody. */
  user(cookies = ''): string | undefined {
    // The `\w*` lets the cookie name carry a suffix, so one header can hold several matches. They
    // are tried in turn, and an expired one does not hide a live one behind it.
    for (const [, token = ''] of cookies.matchAll(/VtexIdclientAutCookie\w*=([^;\s]*)/g)) {
      const email = this.userOf(token);
      if (email) return email;
    }
    return undefined;
  }

  userOf(token: string): string | undefined {
    const session = this.open.get(token);
    return session && session.until > Date.now() ? session.email : undefined;
  }

  /** Ends every session, as if a day had passed. */
  expire(): void {
    this.open.clear();
  }
}

type Form = Record<string, string | undefined>;

/** The commerce platform's identity service: login by password, passwords by mailed code. */
export function login(state: State): Hono {
  const unknownStart = { authStatus: 'InvalidToken' };

  // Each call opens a new session. `expiresIn` is in seconds, so a life of 24 hours gives 86400.
  const loggedIn = (email: string) => ({
    authStatus: 'Success',
    authCookie: { Name: 'VtexIdclientAutCookie', Value: state.sessions.start(email) },
    expiresIn: state.sessions.life * 3600,
  });

  return new Hono()
    .basePath('/api/vtexid/pub')
    .post('/authentication/start', (c) => {
      const authenticationToken = randomUUID();
      // The empty string marks a login that has started but has no e-mail for a code yet.
      state.startedLogins.set(authenticationToken, '');
      return c.json({ authenticationToken });
    })
    .post('/authentication/classic/validate', async (c) => {
      const form = (await c.req.parseBody()) as Form;
      if (!state.startedLogins.has(form.authenticationToken ?? ''))
        return c.json(unknownStart, 400);
      const email = (form.login ?? '').toLowerCase();
      if (state.wrongPasswords.blocked(email)) return c.json({ authStatus: 'BlockedUser' });
      // Without the first test, an unknown e-mail and a missing password would both be undefined
      // and pass as equal.
      if (form.password && state.passwords.get(email) === form.password) {
        state.wrongPasswords.forget(email);
        return c.json(loggedIn(email));
      }
      state.wrongPasswords.fail(email);
      // Asked again after the failure is counted, so the attempt that causes a block already
      // reports it.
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
      // The token must belong to the same e-mail that asked for the code. An empty login is
      // refused first, since it would equal the empty string of a token that has only been
      // started.
      if (!email || mailedTo !== email) return c.json(unknownStart, 400);
      if (form.accessKey !== MAILED_CODE || !form.newPassword) {
        return c.json({ authStatus: 'WrongCredentials' }, 400);
      }
      state.passwords.set(email, form.newPassword);
      state.wrongPasswords.forget(email);
      return c.json(loggedIn(email));
    })
    .get('/authenticated/user', (c) => {
      const user = state.sessions.user(c.req.header('cookie'));
      return c.json(user ? { user } : null);
    });
}
