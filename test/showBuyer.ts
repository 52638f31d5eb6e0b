import type { Sandbox } from '../sandbox/createSandbox.ts';

/**
 * A platform may show the buyer's profile when a cart is read. The sandbox doesn't, because the app
 * must not need it.
 */
export const showBuyer = (sandbox: Sandbox, profile?: object): void =>
  sandbox.fault('GET /proxy/api/checkout', {
    edit: (form) => ({ ...form, clientProfileData: profile }),
  });
