import { useEffect } from 'react';
import type { PaymentPage } from '../../usePaymentPage';
import { NorvCreditCard } from './NorvCreditCard';
import { useClearSaleModule } from './useClearSaleModule';
import type { InstallmentOffer } from '@/services/checkout/orderForm';

interface Props {
  installmentOptions: InstallmentOffer[];
  page: PaymentPage;
}

/** The card form, with the anti-fraud device fingerprint that is sent with the card. */
export function CreditCardOptions(props: Props) {
  const { colectDataClearSale, deviceFingerprint } = useClearSaleModule();
  useEffect(() => void colectDataClearSale(), [colectDataClearSale]);

  const { forgetCard } = props.page;
  useEffect(() => forgetCard, [forgetCard]);

  return <NorvCreditCard {...props} deviceFingerprint={deviceFingerprint} />;
}
