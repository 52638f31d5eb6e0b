/*
 * Backs the order confirmation screen with the cart, the details of its products, a unit count and
 * a function that places the order. The cart's product ids drive the fetch, and its result is
 * copied into state that the caller may edit. The anti-fraud vendor runs from mount to unmount,
 * started and stopped with the same key.
 */
import { useEffect, useState } from 'react';
import { useCartProducts } from '../Cart/useCartProducts';
import { placeOrder } from './placeOrder';
import { useRecaptcha } from './useRecaptcha';
import { sessionStorage } from '@/analytics/sessionStorage';
import { antiFraud } from '@/analytics/vendors/antiFraud';
import { buildSettings } from '@/config/environmentConstants';
import type { OrderForm } from '@/services/checkout/orderForm';
import { productList, productsAddress } from '@/services/catalogue/products';
import { useFetch } from '@/services/http/useFetch';
import { deliveryTime } from '@/utils/delivery';
import { unitCount } from '@/utils/unitCount';

const { ANTI_FRAUD_BEHAVIOUR_KEY } = buildSettings;
const DEADLINE = 'SELECTED_DEAD_LINE';

/** The delivery time, such as "5 dias úteis". Falls back to the last known estimate. */
function deadlineOf({ shippingData }: OrderForm): string {
  const [first] = shippingData?.logisticsInfo ?? [];
  // Only the first logistics entry counts, and only the SLA whose id equals its `selectedSla`.
  const estimate = first?.slas?.find(({ id }) => id === first.selectedSla)?.shippingEstimate;
  if (estimate) sessionStorage.setItem(DEADLINE, estimate);
  return deliveryTime(sessionStorage.getItem(DEADLINE));
}

/** `handleCheckout` places the order and never rejects. */
export function useConfirmOrder() {
  const cartItems = useCartProducts((cart) => cart.cartItems) ?? {};
  const { triggerRecaptcha } = useRecaptcha();

  useEffect(() => {
    antiFraud.start(ANTI_FRAUD_BEHAVIOUR_KEY);
    return () => antiFraud.stop(ANTI_FRAUD_BEHAVIOUR_KEY);
  }, []);

  const items = cartItems.items ?? [];
  const ids = items.map(({ productId }) => productId);
  const { data } = useFetch(productsAddress(ids), productList, items.length > 0);
  const [productsDetails, setProductsDetails] = useState(data);
  const [newest, setNewest] = useState(data);
  // Setting state during render makes React render again at once, so new `data` replaces the
  // edited details before they are shown.
  if (newest !== data) {
    setNewest(data);
    setProductsDetails(data);
  }
  // Counted on the first render only; afterwards it changes through `setSumAmount` alone.
  const [sumAmount, setSumAmount] = useState(() => unitCount(items));

  return {
    handleCheckout: () => placeOrder(triggerRecaptcha),
    cartItems,
    data,
    productsDetails,
    setProductsDetails,
    sumAmount,
    setSumAmount,
    findDeadlineBySelected: () => deadlineOf(cartItems),
  };
}
