import { createContext, useContext, useEffect, useMemo, type ReactNode } from 'react';
import { pendingOrder } from './pendingOrder';
import {
  noPaymentResult,
  paymentOperations,
  usePaymentState,
  type PaymentState,
} from './paymentState';

export type PaymentContextValue = PaymentState & typeof paymentOperations;

const nothing = () => undefined;

const PaymentContext = createContext<PaymentContextValue>({
  ...noPaymentResult,
  setLoadingPayment: nothing,
  setPaymentSuccess: nothing,
  setPaymentError: nothing,
  setCardPaymentError: nothing,
  setPaymentInfo: nothing,
  clearPaymentInfo: nothing,
  hasPaymentInfo: () => false,
});

/** What became of the last order, for whoever shows it or puts it away. */
export const usePaymentContext = () => useContext(PaymentContext);

/** An order was on its way when the app closed or lost the network: the shopper is told of it. */
async function takeUpPendingOrder(): Promise<void> {
  if (usePaymentState.getState().loadingPayment || !(await pendingOrder.read())) return;
  const { settlePendingOrder } = await import('./settlePendingOrder');
  await settlePendingOrder();
}

export function PaymentProvider({ children }: { children: ReactNode }) {
  const state = usePaymentState();
  useEffect(() => {
    // What can't be settled now is asked about again before the next order.
    takeUpPendingOrder().catch(() => undefined);
  }, []);
  const value = useMemo(() => ({ ...state, ...paymentOperations }), [state]);
  return <PaymentContext value={value}>{children}</PaymentContext>;
}
