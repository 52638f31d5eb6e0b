import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { useIsNear } from '@/components/Shared/useIsNear';
import { clearDelivery } from '@/contexts/Cart/delivery';
import { type DeliveryQuote, quoteDelivery } from '@/contexts/Cart/deliveryQuote';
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

const NO_OPTIONS: DeliveryQuote = { options: [], undeliverable: [] };

/**
 * The delivery options of an address. They are requested when its card comes into view while the
 * cart is focused. The card gets `watch` as its `ref`.
 */
export function useDeliveryOptions(address: AddressRecord, label: string) {
  const { postalCode, street, number, complement } = address;
  const key = `${postalCode} ${useLinesKey()}`;
  const navigation = useNavigation();
  const isFocused = useIsFocused();
  // A failed quote leaves the previous options on screen.
  const [{ quote, quotedKey }, setQuoted] = useState({ quote: NO_OPTIONS, quotedKey: '' });
  const isQuoted = quotedKey === key;
  const { watch, isNear } = useIsNear(isFocused && !isQuoted);

  async function requestQuote(isWanted: () => boolean): Promise<DeliveryQuote | undefined> {
    if (postalCode) return quoteDelivery(postalCode, () => isWanted() && navigation.isFocused());
    showDialog({
      title: 'Endereço sem CEP',
      text: `O endereço ${label} está sem o CEP, por favor faça a correção para calcular corretamente o frete e prosseguir com a compra.`,
    });
    return NO_OPTIONS;
  }

  const { error, reload } = useLoad(isNear && requestQuote, [key], {
    onSuccess: (found) => found && setQuoted({ quote: found, quotedKey: key }),
    onError: (failure) => sendLog(failure, 'Busca endereço no carrinho APP'),
  });

  // A delivery that was chosen for other lines, or for the address before a change, is void.
  const clearChoice = useEffectEvent(() => {
    const { shippingAddress } = useCartProducts.getState();
    if (isFocused && shippingAddress && shippingAddress.address.id === address.id) clearDelivery();
  });
  useEffect(() => clearChoice(), [key, street, number, complement]);

  return {
    ...quote,
    watch,
    isNear,
    isLoading: !isQuoted && !error,
    hasFailed: Boolean(error),
    retry: () => void reload(),
  };
}
