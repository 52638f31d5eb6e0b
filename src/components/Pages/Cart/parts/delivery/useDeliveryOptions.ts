import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { inDeliveryTurn } from './chooseDelivery';
import { type DeliveryOption, deliveryOptions } from './deliveryOptions';
import { currentForm } from '@/contexts/Cart/currentCart';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { setShippingAddress } from '@/contexts/Login/loginSession';
import { showDialog } from '@/platform/dialog';
import type { AddressRecord } from '@/services/masterData';
import { sendLog } from '@/services/sendLog';
import { postShippingData } from '@/services/shippingData';
import { getCartItemsFingerprint } from '@/utils/delivery';
import { latestOnly } from '@/utils/latestOnly';

async function quote(postalCode: string): Promise<DeliveryOption[] | undefined> {
  const { orderFormId, shippingData: current } = currentForm();
  if (!orderFormId) return undefined;
  const addressId = current?.address?.addressId ?? undefined;
  const { shippingData } = await postShippingData(orderFormId, {
    attachmentId: 'shippingData',
    address: { postalCode, country: 'BRA', addressId },
  });
  return shippingData ? deliveryOptions(shippingData.logisticsInfo) : undefined;
}

/** In which ways the cart as it stands comes to an address, asked for while the cart is in front. */
export function useDeliveryOptions({ postalCode }: AddressRecord, label: string) {
  const cartItems = useCartProducts((cart) => cart.cartItems);
  const fingerprint = getCartItemsFingerprint(cartItems?.items);
  const isFocused = useIsFocused();
  const [options, setOptions] = useState<DeliveryOption[]>([]);
  const [isLoading, setIsLoading] = useState(true);
  const [hasFailed, setHasFailed] = useState(false);
  const [begin] = useState(latestOnly);
  const asked = useRef<string>(undefined);

  async function load(): Promise<void> {
    const isLatest = begin();
    setHasFailed(false);
    // The platform forgets the address that was chosen when it is asked about another.
    setShippingAddress('');
    if (!postalCode) {
      setIsLoading(false);
      setOptions([]);
      showDialog({
        title: 'Endereço sem CEP',
        text: `O endereço ${label} está sem o CEP, por favor faça a correção para calcular corretamente o frete e prosseguir com a compra.`,
      });
      return;
    }
    setIsLoading(true);
    try {
      const found = await inDeliveryTurn(() => (isLatest() ? quote(postalCode) : undefined));
      if (isLatest() && found) setOptions(found);
    } catch (error) {
      sendLog(error, 'Busca endereço no carrinho APP');
      if (isLatest()) setHasFailed(true);
    }
    if (isLatest()) setIsLoading(false);
  }

  useEffect(() => {
    const question = `${postalCode} ${fingerprint}`;
    if (!isFocused || asked.current === question) return;
    asked.current = question;
    void load();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- What a quote depends on stands here.
  }, [isFocused, postalCode, fingerprint]);

  // What is still on its way when the address goes is nobody's.
  useEffect(() => () => void begin(), [begin]);

  return { options, isLoading, hasFailed, retry: () => void load() };
}
