import { type ComponentType, useEffect, useState } from 'react';
import { usePaymentContext } from '@/contexts/Payment/PaymentProvider';

/** The payment page calls it when it opens, so that the first press is answered at once. */
export const loadPaymentOverlays = async (): Promise<ComponentType> =>
  (await import('./PaymentOverlays')).PaymentOverlays;

/** Shows above every screen what becomes of an order. Its looks load with the first purchase. */
export function PaymentResult() {
  const { loadingPayment, paymentSuccess, paymentError, cardPaymentError } = usePaymentContext();
  const [Overlays, setOverlays] = useState<ComponentType>();
  const stage = [loadingPayment, paymentSuccess, paymentError, cardPaymentError].indexOf(true);

  useEffect(() => {
    if (stage < 0 || Overlays) return;
    // Each stage tries anew: what couldn't be loaded for the first may come for the next.
    loadPaymentOverlays().then((component) => setOverlays(() => component), console.error);
  }, [stage, Overlays]);

  return Overlays ? <Overlays /> : null;
}
