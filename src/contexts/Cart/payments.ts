import { useCartProducts } from './useCartProducts';
import { currentForm, updateCart } from './currentCart';
import {
  postOrderFormCoupon,
  type PaymentMethodEntry,
  type PaymentOption,
} from '@/services/checkout/orderForm';

const { getState, setState } = useCartProducts;

/**
 * Selects a payment option, or none with `{}`, and makes it the single payment entry: split payments
 * are not supported. Typed card fields are kept while the group stays the same. Sends nothing.
 */
export function setSelectedType(selectedType: Partial<PaymentOption>): void {
  const { group, paymentSystem, paymentSystemName } = selectedType;
  if (!group) return setState({ selectedType });
  const [former] = getState().paymentMethods;
  const { value } = currentForm();
  const kept =
    former?.group === group
      ? former
      : { group, paymentSystem: Number(paymentSystem), paymentSystemName };
  const entry = { ...kept, installments: 1, referenceValue: value, value };
  setState({ selectedType, paymentMethods: [entry] });
}

/** Changes a payment entry. Sends nothing. */
export const updatePaymentMethod = (index: number, changes: PaymentMethodEntry) =>
  setState(({ paymentMethods }) => ({
    paymentMethods: paymentMethods.map((entry, at) =>
      at === index ? { ...entry, ...changes } : entry,
    ),
  }));

export async function removeCoupon(): Promise<void> {
  const { orderFormId, marketingData } = currentForm();
  if (!orderFormId) return;
  try {
    await postOrderFormCoupon(orderFormId, 'null', marketingData);
  } finally {
    // Also after a failure: the coupon may be gone although the response was lost.
    updateCart(orderFormId).catch(() => undefined);
  }
}
