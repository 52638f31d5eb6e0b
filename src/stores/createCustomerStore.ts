import { create } from 'zustand';
import { onCustomerLeft } from '@/services/session/currentCustomer';

/**
 * A store for the logged-in customer's data: it returns to `initial` when that customer leaves.
 * An operation that writes a response to it checks `sameCustomer()` first.
 */
export function createCustomerStore<State extends object>(initial: State) {
  const store = create<State>(() => initial);
  onCustomerLeft(() => store.setState(initial, true));
  return store;
}
