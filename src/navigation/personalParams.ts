import { sameCustomer } from '@/services/session/currentCustomer';

/**
 * Whether the customer for whom a screen (an address, an order) first showed these parameters is
 * still there. It is kept outside the screen, because the browser's history and the way back from a
 * login can open a closed screen again.
 */
const owners = new WeakMap<object, () => boolean>();

export function claimParams(params: object): void {
  if (!owners.has(params)) owners.set(params, sameCustomer());
}

export const isOfFormerCustomer = (params: object | undefined) =>
  params !== undefined && owners.get(params)?.() === false;
