import type { ReactNode } from 'react';
import { ErrorBoundary } from '@/components/Shared/ErrorBoundary';
import { handleRequestError, handleRequestSuccess } from '@/components/Shared/messages';
import { clearPaymentInfo, usePaymentState } from '@/contexts/Payment/paymentState';

/** Keeps the app running when the payment loader or a result sheet fails to render. */
export function PaymentResultBoundary({ children }: { children: ReactNode }) {
  const state = usePaymentState();
  return (
    <ErrorBoundary section="PaymentResult" fallback={null} resetKey={state} onError={reportOutcome}>
      {children}
    </ErrorBoundary>
  );
}

/** The customer must still learn the outcome, and without a sheet nothing else would clear it. */
function reportOutcome(): void {
  const { loadingPayment, paymentSuccess, paymentError, cardPaymentError, paymentPending } =
    usePaymentState.getState();
  if (loadingPayment || !(paymentSuccess || paymentError || cardPaymentError || paymentPending))
    return;
  if (paymentSuccess) handleRequestSuccess('Pedido realizado. Veja os detalhes em seus pedidos.');
  else handleRequestError('Não foi possível confirmar o pagamento. Confira seus pedidos.');
  clearPaymentInfo();
}
