import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import type { AddressShippingProps } from './AddressShipping';
import { isChosen } from './checkIfDisabled';
import { chooseDelivery, inDeliveryTurn } from './chooseDelivery';
import type { DeliveryOption } from './deliveryOptions';
import { useCorporateState } from './useCorporateState';
import { handleRequestError } from '@/components/Shared/messages';
import { useLoginSession } from '@/contexts/Login/loginSession';
import type { AppNavigation } from '@/routes/params';

/** The choice of the delivery, and the step on to the payment. */
export function useAddressShipping(props: AddressShippingProps, navigation: AppNavigation) {
  const { userData, allAdresses, setShippingAddress, addUserData } = props;
  const corporateState = useCorporateState(userData);
  const [isCorporateNoticeOpen, setIsCorporateNoticeOpen] = useState(false);
  const [isBusy, setIsBusy] = useState(false);
  const isFocused = useIsFocused();
  const isCorporate = userData !== '' && Boolean(userData.isCorporate);

  // A choice holds while the cart is in front, and for the addresses that it was made among.
  const addresses = allAdresses.map(({ id }) => id).join();
  useEffect(() => {
    if (isFocused) setShippingAddress('');
  }, [isFocused, addresses, setShippingAddress]);

  return {
    isBusy,
    isCorporateNoticeOpen,
    closeCorporateNotice: () => setIsCorporateNoticeOpen(false),

    handleSetAddress(option: DeliveryOption | undefined, index: number): void {
      const address = allAdresses[index]!;
      if (!option) setShippingAddress('');
      else if (isCorporate && !corporateState) {
        handleRequestError('Para continuar você precisa de um CNPJ válido');
      } else if (isCorporate && address.state !== corporateState) {
        handleRequestError('UF de cadastro diferente da UF de entrega');
      } else void chooseDelivery(address, index, option);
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
