import { create } from 'zustand';

/**
 * The logged-in customer's e-mail in lower case, or '' for a guest. The login session writes it.
 * It does not change while an expired token is renewed.
 */
export const useCurrentCustomer = create(() => '');

export const setCurrentCustomer = (email: string) =>
  useCurrentCustomer.setState(email.toLowerCase(), true);

/** Call before a request. The returned function says whether the customer is still the same. */
export function sameCustomer(): () => boolean {
  const customer = useCurrentCustomer.getState();
  return () => useCurrentCustomer.getState() === customer;
}

/** Calls `listener` when a customer logs out or is replaced by another. Returns the unsubscribe. */
export const onCustomerLeft = (listener: () => void) =>
  useCurrentCustomer.subscribe((_next, previous) => {
    if (previous) listener();
  });
