import { Hono } from 'hono';
import { blockedEmailDomains } from './data/customers.ts';

/** The admin back end's list of e-mail domains that may not sign up. */
export const signUp = (): Hono =>
  new Hono().get('/super-app/invalid-email-domains', (c) =>
    c.json(blockedEmailDomains.map((domain, at) => ({ id: at + 1, domain }))),
  );
