import { allCustomers } from '../customers/data/customers.ts';
import { UserPool } from './appTokens.ts';
import { Attempts } from './attempts.ts';
import { Sessions } from './sessions.ts';

export const createIdentityState = () => ({
  userPool: new UserPool(),
  sessions: new Sessions(),
  /** Sessions of the customer-service portal. */
  portalSessions: new Sessions(),
  passwords: new Map(allCustomers.map(({ email, password }) => [email, password])),
  /** Failed logins as the platform counts them. */
  wrongPasswords: new Attempts(5, 1),
  /** Failed logins as the proxy's limiter counts them. */
  failedLogins: new Attempts(5, 1),
  /** By authentication token: the e-mail that the access code was sent to, or '' before that. */
  startedLogins: new Map<string, string>(),
});

export type IdentityState = ReturnType<typeof createIdentityState>;
