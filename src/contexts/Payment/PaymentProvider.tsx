import { useEffect, type ReactNode } from 'react';
import { pendingOrder } from './pendingOrder';
import { useCurrentCustomer } from '@/services/session/currentCustomer';
import { printError } from '@/utils/printError';

async function resumePendingOrder(customer: string): Promise<void> {
  if (!(await pendingOrder.read(customer))) return;
  const { checkPendingOrder } = await import('./settlePendingOrder');
  await checkPendingOrder(customer);
}

/** Once the customer is known, finds out what became of an order that a former run left open. */
export function PaymentProvider({ children }: { children: ReactNode }) {
  const customer = useCurrentCustomer();
  useEffect(() => {
    if (!customer) return;
    // After a failure the order is checked again before the next placement.
    resumePendingOrder(customer).catch((error) => printError('Error resuming an order:', error));
  }, [customer]);
  return children;
}
