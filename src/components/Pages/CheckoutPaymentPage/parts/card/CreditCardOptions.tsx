import { useEffect } from 'react';
import { CARD } from '../../paymentOptions';
import { NorvCreditCard } from './NorvCreditCard';
import { useClearSaleModule } from './useClearSaleModule';
import { updatePaymentMethod } from '@/contexts/Cart/payments';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import type { InstallmentOffer } from '@/services/orderForm';

interface Props {
  installmentOptions: InstallmentOffer[];
  onValidated(isComplete: boolean): void;
  resetInstallments: boolean;
  setResetInstallments(isWanted: boolean): void;
}

/** The card form, with the anti-fraud device fingerprint that is sent with the card. */
export function CreditCardOptions({ onValidated, ...props }: Props) {
  const paymentMethods = useCartProducts((cart) => cart.paymentMethods);
  const { colectDataClearSale, deviceFingerprint } = useClearSaleModule();
  useEffect(() => void colectDataClearSale(), [colectDataClearSale]);

  // Clear the card data when the form unmounts.
  useEffect(() => () => updatePaymentMethod(0, { fields: undefined }), []);

  // For one render the entry is still that of the option chosen before.
  const [entry] = paymentMethods;
  if (entry?.group !== CARD) return null;
  return (
    <NorvCreditCard
      {...props}
      paymentMethod={entry}
      deviceFingerprint={deviceFingerprint}
      onUpdatePaymentMethod={(changes) => updatePaymentMethod(0, changes)}
      onValidatedForm={onValidated}
    />
  );
}
