import { Attempts } from './attempts.ts';
import { Sessions } from './backends/login.ts';
import { customerRecords } from './backends/masterData.ts';
import { UserPool } from './backends/userPool.ts';
import { Carts } from './carts.ts';
import { Catalogue } from './catalogue.ts';
import { allCustomers } from './data/customers.ts';
import { createVouchers } from './data/vouchers.ts';
import { Purchases } from './purchases.ts';
import { Reviews } from './reviews.ts';

export interface StateOptions {
  /** How many products the catalogue holds. */
  products?: number;
}

/** Everything the back ends remember, as it stands when the sandbox starts. */
export function freshState(options: StateOptions) {
  return {
    catalogue: new Catalogue(options.products),
    reviews: new Reviews(),
    carts: new Carts(),
    purchases: new Purchases(),
    vouchers: createVouchers(),
    /** Who is told of an order's steps. */
    followedOrders: new Map<string, string>(),
    /** Each proves one order. */
    usedCaptchas: new Set<string>(),
    userPool: new UserPool(),
    sessions: new Sessions(),
    /** The customer-service portal's own logins. */
    portalSessions: new Sessions(),
    passwords: new Map(allCustomers.map(({ email, password }) => [email, password])),
    wrongPasswords: new Attempts(5, 1),
    /** The same, as the proxy's limiter counts them. */
    failedLogins: new Attempts(5, 1),
    /** The e-mail to which a login's code was sent, empty before, by the login's own token. */
    startedLogins: new Map<string, string>(),
    records: customerRecords(),
    ageChecks: new Attempts(3, 24),
    /** Who is to be told of a SKU's return: "SKU e-mail". */
    waiting: new Set<string>(),
    /** What the CRM was told, by CPF. */
    crm: { profiles: new Map<string, object>(), pushTokens: new Map<string, string>() },
  };
}

export type State = ReturnType<typeof freshState>;
