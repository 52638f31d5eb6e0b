import { useCartProducts } from './useCartProducts';
import { currentForm, updateCart } from './currentCart';
import { postOrderFormCoupon, type PaymentMethodEntry } from '@/services/orderForm';

const { getState, setState } = useCartProducts;

/**
 * Sets the single payment entry from the selected option. Typed card fields are kept while the
 * group stays the same. The quantity is always 1: split payments are not supported.
 */
export function addQuantityOptionsPayment(_quantity = 1): void {
  const { selectedType, paymentMethods } = getState();
  const { group, paymentSystem, paymentSystemName } = selectedType;
  const [former] = paymentMethods;
  const { value } = currentForm();
  const kept =
    former?.group === group
      ? former
      : { group, paymentSystem: Number(paymentSystem), paymentSystemName };
  setState({ paymentMethods: [{ ...kept, installments: 1, referenceValue: value, value }] });
}

export const updatePaymentMethod = (index: number, changes: PaymentMethodEntry) =>
  setState(({ paymentMethods }) => ({
    paymentMethods: paymentMethods.map((entry, at) =>
      at === index ? { ...entry, ...changes } : entry,
    ),
  }));

export async function removeCoupon(): Promise<void> {
  const { orderFormId, marketingData } = currentForm();
  if (!orderFormId) return;
  await postOrderFormCoupon(orderFormId, 'null', marketingData);
  updateCart(orderFormId).catch(() => undefined);
}
