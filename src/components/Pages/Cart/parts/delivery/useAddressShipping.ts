import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { AddressShippingProps } from './AddressShipping';
import { isChosen } from './checkIfDisabled';
import { chooseDelivery, inDeliveryTurn, refuseDelivery } from './chooseDelivery';
import type { DeliveryOption } from './deliveryOptions';
import { useCorporateState } from './useCorporateState';
import { useLoginSession } from '@/contexts/Login/loginSession';
import type { AppNavigation } from '@/navigation/params';
import type { AddressRecord } from '@/services/masterData';

/** The message that refuses an address for a company registered in the given state, if any. */
function corporateRefusal({ state }: AddressRecord, registered?: string): string | undefined {
  if (!registered) return 'Para continuar você precisa de um CNPJ válido';
  return state === registered ? undefined : 'UF de cadastro diferente da UF de entrega';
}

/** Handles the delivery choice and the "Continuar" button. */
export function useAddressShipping(props: AddressShippingProps, navigation: AppNavigation) {
  const { userData, allAdresses, setShippingAddress, addUserData } = props;
  const corporateState = useCorporateState(userData);
  const [isCorporateNoticeOpen, setIsCorporateNoticeOpen] = useState(false);
  const [isBusy, setIsBusy] = useState(false);
  const isFocused = useIsFocused();
  const isCorporate = userData !== '' && Boolean(userData.isCorporate);

  // The delivery must be chosen again each time the cart gains focus.
  useEffect(() => {
    if (isFocused) setShippingAddress('');
  }, [isFocused, setShippingAddress]);

  return {
    isBusy,
    isCorporateNoticeOpen,
    closeCorporateNotice: () => setIsCorporateNoticeOpen(false),

    handleSetAddress(option: DeliveryOption | undefined, index: number): void {
      if (!option) return setShippingAddress('');
      const address = allAdresses[index]!;
      const refusal = isCorporate && corporateRefusal(address, corporateState);
      if (refusal) refuseDelivery(new Error(refusal), refusal);
      else void chooseDelivery(address, index, option);
    },

    async proceed(): Promise<void> {
      if (!userData) return;
      if (isCorporate) return setIsCorporateNoticeOpen(true);
      setIsBusy(true);
      // Wait for the choice's post: it may still be running, and may fail.
      await inDeliveryTurn(() => addUserData(userData));
      setIsBusy(false);
      // The customer may have left the cart while the requests ran.
      if (navigation.isFocused() && isChosen(useLoginSession.getState().shippingAddress)) {
        navigation.navigate('checkout', { screen: 'PaymentSelect' });
      }
    },
  };
}
