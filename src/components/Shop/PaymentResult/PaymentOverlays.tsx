import { StyleSheet } from 'react-native';
import { ModalCardPaymentError } from './ModalCardPaymentError';
import { ModalFinishedPurchase } from './ModalFinishedPurchase';
import { PROCESSING, SuperappPaymentLoader } from './SuperappPaymentLoader';
import { Overlay } from '@/components/Shared/Overlay';
import { usePaymentContext } from '@/contexts/Payment/PaymentProvider';
import { useModalStore } from '@/stores/useModalStore';

/** The way of an order: being placed, then what became of it. */
export function PaymentOverlays() {
  const { loadingPayment, paymentSuccess, paymentError, cardPaymentError, clearPaymentInfo } =
    usePaymentContext();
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
