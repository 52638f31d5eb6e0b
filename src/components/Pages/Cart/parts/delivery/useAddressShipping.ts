import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useCorporateState } from './useCorporateState';
import { handleRequestError } from '@/components/Shared/messages';
import { addUserData } from '@/contexts/Cart/buyerProfile';
import { startCart } from '@/contexts/Cart/currentCart';
import {
  chooseDelivery,
  clearDelivery,
  confirmDelivery,
  refuseDelivery,
  storeAgreedDelivery,
} from '@/contexts/Cart/delivery';
import type { DeliveryOption } from '@/contexts/Cart/deliveryOptions';
import { holdQuotes } from '@/contexts/Cart/turns';
import type { AppNavigation } from '@/navigation/params';
import type { AddressRecord, CustomerRecord } from '@/services/customers/masterData';

/** The message that refuses an address for a company registered in the given state, if any. */
function corporateRefusal({ state }: AddressRecord, registered?: string): string | undefined {
  if (!registered) return 'Para continuar você precisa de um CNPJ válido';
  return state === registered ? undefined : 'UF de cadastro diferente da UF de entrega';
}

/** Handles the delivery choice and the "Continuar" button. */
export function useAddressShipping(userData: CustomerRecord | '', navigation: AppNavigation) {
  const corporateState = useCorporateState(userData);
  const [isCorporateNoticeOpen, setIsCorporateNoticeOpen] = useState(false);
  const [isBusy, setIsBusy] = useState(false);
  const isFocused = useIsFocused();
  const isCorporate = userData !== '' && Boolean(userData.isCorporate);

  // The delivery must be chosen again each time the cart gains focus.
  useEffect(() => {
    if (isFocused) clearDelivery();
  }, [isFocused]);

  return {
    isBusy,
    isCorporateNoticeOpen,
    closeCorporateNotice: () => setIsCorporateNoticeOpen(false),

    handleSetAddress(option: DeliveryOption | undefined, address: AddressRecord): void {
      if (!option) return clearDelivery();
      const refusal = isCorporate && corporateRefusal(address, corporateState);
      if (refusal) refuseDelivery(new Error(refusal), refusal);
      else void chooseDelivery(address, option);
    },

    async proceed(): Promise<void> {
      if (!userData) return;
      if (isCorporate) return setIsCorporateNoticeOpen(true);
      setIsBusy(true);
      await holdQuotes(async () => {
        await confirmDelivery();
        const isPosted = await addUserData(userData);
        // Another option may have been tapped while the profile was posted.
        await confirmDelivery(() => {
          // The customer may have left the cart while the requests ran.
          if (!navigation.isFocused()) return;
          if (!isPosted) {
            handleRequestError();
            // The platform may have deleted the cart.
            return void startCart();
          }
          storeAgreedDelivery();
          navigation.navigate('checkout', { screen: 'PaymentSelect' });
        });
      });
      setIsBusy(false);
    },
  };
}
