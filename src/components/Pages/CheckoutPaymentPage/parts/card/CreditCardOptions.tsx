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

/** The card's form, and the device's session that goes along with the card. */
export function CreditCardOptions({ onValidated, ...props }: Props) {
  const paymentMethods = useCartProducts((cart) => cart.paymentMethods);
  const { colectDataClearSale, deviceFingerprint } = useClearSaleModule();
  useEffect(() => void colectDataClearSale(), [colectDataClearSale]);

  // What was typed goes with the form.
  useEffect(() => () => updatePaymentMethod(0, { fields: undefined }), []);

  // An order is paid in one way. For a moment that is still the one chosen before.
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
