import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { inDeliveryTurn } from './chooseDelivery';
import { type DeliveryOption, deliveryOptions } from './deliveryOptions';
import { currentForm } from '@/contexts/Cart/currentCart';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { setShippingAddress } from '@/contexts/Login/loginSession';
import { showDialog } from '@/platform/dialog';
import type { AddressRecord } from '@/services/masterData';
import { lineIdOf } from '@/services/orderForm';
import { sendLog } from '@/services/sendLog';
import { postShippingData } from '@/services/shippingData';
import { useLoad } from '@/stores/useLoad';
import { getCartItemsFingerprint } from '@/utils/delivery';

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

/**
 * Changes whenever a new quote is needed. The line ids count too: a replaced line (another warranty
 * plan, a product put back) keeps the fingerprint but has no delivery on the platform.
 */
const useLinesKey = () =>
  useCartProducts(({ cartItems }) =>
    [getCartItemsFingerprint(cartItems?.items), cartItems?.items?.map(lineIdOf)].join(' '),
  );

/** The delivery options of an address. Quotes are requested only while the cart is focused. */
export function useDeliveryOptions({ postalCode }: AddressRecord, label: string) {
  const currentKey = `${postalCode} ${useLinesKey()}`;
  const isFocused = useIsFocused();
  const [quotedKey, setQuotedKey] = useState<string>();
  if (isFocused && quotedKey !== currentKey) setQuotedKey(currentKey);

  // Kept apart from `data`, because a failed quote leaves the previous options on screen.
  const [options, setOptions] = useState<DeliveryOption[]>([]);
  const latestKey = useRef(quotedKey);

  function requestQuote() {
    latestKey.current = quotedKey;
    // A quote makes the platform forget the chosen delivery.
    setShippingAddress('');
    return inDeliveryTurn(() => (latestKey.current === quotedKey ? quote(postalCode!) : undefined));
  }

  const { isLoading, error, reload } = useLoad(
    Boolean(quotedKey && postalCode) && requestQuote,
    [quotedKey],
    {
      onSuccess: (found) => found && setOptions(found),
      onError: (failure) => sendLog(failure, 'Busca endereço no carrinho APP'),
    },
  );

  const warnOfMissingPostalCode = useEffectEvent(() => {
    if (postalCode) return;
    setShippingAddress('');
    showDialog({
      title: 'Endereço sem CEP',
      text: `O endereço ${label} está sem o CEP, por favor faça a correção para calcular corretamente o frete e prosseguir com a compra.`,
    });
  });
  useEffect(() => {
    if (quotedKey) warnOfMissingPostalCode();
  }, [quotedKey]);

  return {
    options: postalCode ? options : [],
    isLoading: isLoading || !quotedKey,
    hasFailed: Boolean(error),
    retry: () => void reload(),
  };
}
