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

/** Why nothing can be sent there to a company that is registered in `registered`. */
function corporateRefusal({ state }: AddressRecord, registered?: string): string | undefined {
  if (!registered) return 'Para continuar você precisa de um CNPJ válido';
  return state === registered ? undefined : 'UF de cadastro diferente da UF de entrega';
}

/** The choice of the delivery, and the step on to the payment. */
export function useAddressShipping(props: AddressShippingProps, navigation: AppNavigation) {
  const { userData, allAdresses, setShippingAddress, addUserData } = props;
  const corporateState = useCorporateState(userData);
  const [isCorporateNoticeOpen, setIsCorporateNoticeOpen] = useState(false);
  const [isBusy, setIsBusy] = useState(false);
  const isFocused = useIsFocused();
  const isCorporate = userData !== '' && Boolean(userData.isCorporate);

  // A choice holds while the cart is in front.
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
      // The choice may still be on its way, and may not arrive.
      await inDeliveryTurn(() => addUserData(userData));
      setIsBusy(false);
      if (isChosen(useLoginSession.getState().shippingAddress)) {
        navigation.navigate('checkout', { screen: 'PaymentSelect' });
      }
    },
  };
}
