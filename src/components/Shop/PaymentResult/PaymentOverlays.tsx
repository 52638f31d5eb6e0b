import { Modal } from 'react-native';
import { ModalCardPaymentError } from './ModalCardPaymentError';
import { ModalFinishedPurchase } from './ModalFinishedPurchase';
import { SuperappPaymentLoader } from './SuperappPaymentLoader';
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
      <Modal statusBarTranslucent animationType="none" accessibilityLabel="Processando Pagamento">
        <SuperappPaymentLoader />
      </Modal>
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
