import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { clearDelivery, quoteDelivery } from '@/contexts/Cart/delivery';
import type { DeliveryOption } from '@/contexts/Cart/deliveryOptions';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { showDialog } from '@/platform/dialog';
import type { AddressRecord } from '@/services/customers/masterData';
import { lineIdOf } from '@/services/checkout/orderForm';
import { sendLog } from '@/services/admin/sendLog';
import { useLoad } from '@/stores/useLoad';
import { getCartItemsFingerprint } from '@/utils/delivery';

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
    return quoteDelivery(postalCode!, () => latestKey.current === quotedKey);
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
    clearDelivery();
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
