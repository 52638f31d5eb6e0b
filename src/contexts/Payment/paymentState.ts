import { create } from 'zustand';
import { useShallow } from 'zustand/react/shallow';
import type { PaymentInfo } from './paymentInfo';
import { pendingOrder } from './pendingOrder';
import { useCurrentCustomer } from '@/services/session/currentCustomer';

export interface PaymentState {
  /** An order is being placed, and the loader covers every screen. */
  loadingPayment: boolean;
  paymentSuccess: boolean;
  paymentError: boolean;
  /** The gateway refused the card. */
  cardPaymentError: boolean;
  /** The payment was sent and its outcome is not known yet. */
  paymentPending: boolean;
  paymentInfo: PaymentInfo;
  /** Whose result this is. Nobody else sees it. */
  customer: string;
}

export const noPaymentResult: PaymentState = {
  loadingPayment: false,
  paymentSuccess: false,
  paymentError: false,
  cardPaymentError: false,
  paymentPending: false,
  paymentInfo: {},
  customer: '',
};

/**
 * Not a customer store: the session is dropped while the phone is offline, and a Pix code must
 * still be there when the same customer's session is restored.
 */
export const usePaymentState = create<PaymentState>(() => noPaymentResult);

const visibleTo = (customer: string, state: PaymentState): PaymentState =>
  state.customer === customer
    ? state
    : { ...noPaymentResult, loadingPayment: state.loadingPayment };

/** Selects from the placement's state as the current customer may see it. */
export function usePaymentContext<Selected>(selector: (state: PaymentState) => Selected): Selected {
  const customer = useCurrentCustomer();
  return usePaymentState(useShallow((state) => selector(visibleTo(customer, state))));
}

/** Replaces the whole state, which also ends the loader unless `result` sets it. */
export const showPaymentResult = (customer: string, result: Partial<PaymentState>) =>
  usePaymentState.setState({ ...noPaymentResult, ...result, customer });

const visibleState = () => visibleTo(useCurrentCustomer.getState(), usePaymentState.getState());

const setter =
  <Name extends keyof PaymentState>(name: Name) =>
  (value: PaymentState[Name]) =>
    showPaymentResult(useCurrentCustomer.getState(), { ...visibleState(), [name]: value });

export const setLoadingPayment = setter('loadingPayment');
export const setPaymentSuccess = setter('paymentSuccess');
export const setPaymentError = setter('paymentError');
export const setCardPaymentError = setter('cardPaymentError');
export const setPaymentInfo = setter('paymentInfo');

/** Closes whichever sheet is open. */
export function clearPaymentInfo(): void {
  const { paymentSuccess, paymentInfo, customer } = usePaymentState.getState();
  if (paymentSuccess) void pendingOrder.close(customer, paymentInfo.orderId);
  usePaymentState.setState(noPaymentResult);
}

export const hasPaymentInfo = () => Object.values(visibleState().paymentInfo).some(Boolean);
