import { type ComponentType, useEffect, useState } from 'react';
import { usePaymentContext } from '@/contexts/Payment/paymentState';
import { printError } from '@/utils/printError';

/** The payment page calls this on mount, so that the loader shows at once on the first press. */
export const loadPaymentOverlays = async (): Promise<ComponentType> =>
  (await import('./PaymentOverlays')).PaymentOverlays;

/** Shows the placement's loader and sheets above every screen. Their code loads lazily. */
export function PaymentResult() {
  const [Overlays, setOverlays] = useState<ComponentType>();
  const stage = usePaymentContext((state) =>
    [
      state.loadingPayment,
      state.paymentPending,
      state.paymentSuccess,
      state.paymentError,
      state.cardPaymentError,
    ].indexOf(true),
  );

  useEffect(() => {
    if (stage < 0 || Overlays) return;
    // A failed import is retried at the next stage.
    loadPaymentOverlays().then(
      (component) => setOverlays(() => component),
      (error) => printError('Error loading the payment sheets:', error),
    );
  }, [stage, Overlays]);

  return Overlays ? <Overlays /> : null;
}
