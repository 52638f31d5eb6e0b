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
  const loadingPayment = usePaymentContext((state) => state.loadingPayment);
  return (
    <>
      {/* Stays mounted: iOS ignores the dismissal of a modal that unmounts while it is opening. */}
      <Overlay
        visible={loadingPayment}
        animationType="none"
        label={PROCESSING}
        style={StyleSheet.absoluteFill}
      >
        <SuperappPaymentLoader />
      </Overlay>
      {!loadingPayment && <ResultSheet />}
    </>
  );
}

function ResultSheet() {
  const { paymentSuccess, paymentError, cardPaymentError, paymentPending } = usePaymentContext(
    (state) => state,
  );
  const setOpenRateModal = useModalStore((store) => store.setOpenRateModal);

  function handleCloseSuccessModal(): void {
    clearPaymentInfo();
    setOpenRateModal(true);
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
