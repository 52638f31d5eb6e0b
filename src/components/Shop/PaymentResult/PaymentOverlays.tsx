import { StyleSheet } from 'react-native';
import { ModalCardPaymentError } from './ModalCardPaymentError';
import { ModalFinishedPurchase } from './ModalFinishedPurchase';
import { ModalPaymentPending } from './ModalPaymentPending';
import { PROCESSING, SuperappPaymentLoader } from './SuperappPaymentLoader';
import { Overlay } from '@/components/Shared/Overlay';
import { clearPaymentInfo, usePaymentContext } from '@/contexts/Payment/paymentState';
import { useModalStore } from '@/stores/useModalStore';

/** The loader during a placement, then the sheet for its result. */
export function PaymentOverlays() {
  const { loadingPayment, paymentSuccess, paymentError, cardPaymentError, paymentPending } =
    usePaymentContext((state) => state);
  const setOpenRateModal = useModalStore((store) => store.setOpenRateModal);

  function handleCloseSuccessModal(): void {
    clearPaymentInfo();
    setOpenRateModal(true);
  }

  if (loadingPayment) {
    return (
      <Overlay animationType="none" label={PROCESSING} style={StyleSheet.absoluteFill}>
        <SuperappPaymentLoader />
      </Overlay>
    );
  }
  return (
    <>
      {paymentPending && <ModalPaymentPending handleCloseModal={clearPaymentInfo} />}
      {paymentSuccess && (
        <ModalFinishedPurchase isVisible handleCloseModal={handleCloseSuccessModal} />
      )}
      {paymentError && (
        <ModalFinishedPurchase isVisible hasError handleCloseModal={clearPaymentInfo} />
      )}
      {cardPaymentError && <ModalCardPaymentError isVisible handleCloseModal={clearPaymentInfo} />}
    </>
  );
}
