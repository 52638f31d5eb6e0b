import { create } from 'zustand';

/**
 * The logged-in customer's e-mail in lower case, or '' for a guest. The login session writes it.
 * It does not change while an expired token is renewed or the offline screen is shown.
 */
export const useCurrentCustomer = create(() => '');

export const customerKey = (email: string) => email.trim().toLowerCase();

let sessionId = 0;

/**
 * Changes at every logout and whenever another customer logs in. Unlike the e-mail, it does not
 * change when the owner of a stored token becomes known at start-up.
 */
export const currentSessionId = () => sessionId;

/** Also for a session whose customer was never identified. */
export function endCustomerSession(): void {
  sessionId += 1;
  useCurrentCustomer.setState('', true);
}

export const isOtherCustomer = (email: string) =>
  !['', customerKey(email)].includes(useCurrentCustomer.getState());

export function setCurrentCustomer(email: string): void {
  if (isOtherCustomer(email)) sessionId += 1;
  useCurrentCustomer.setState(customerKey(email), true);
}

/**
 * Call before a request. The returned function says whether the customer is still the same and has
 * not logged out in between.
 */
export function sameCustomer(): () => boolean {
  const customer = useCurrentCustomer.getState();
  const session = sessionId;
  return () => useCurrentCustomer.getState() === customer && sessionId === session;
}

/** Calls `listener` when a customer logs out or is replaced by another. Returns the unsubscribe. */
export const onCustomerLeft = (listener: () => void) =>
  useCurrentCustomer.subscribe((_next, previous) => {
    if (previous) listener();
  });
