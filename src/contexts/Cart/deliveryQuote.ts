import { hasOtherBuyer } from './buyerProfile';
import { cartAfter, currentForm, leaveDeletedCart } from './currentCart';
import { type DeliveryOption, deliveryOptions, undeliverableLines } from './deliveryOptions';
import { inQuoteTurn, inTurn } from './turns';
import { useCartProducts } from './useCartProducts';
import type { OrderForm, OrderFormItem } from '@/services/checkout/orderForm';
import { postShippingData } from '@/services/checkout/shippingData';

/** Two people at one address would get the same entry of the platform's list. */
export const ownShippingData = (form: OrderForm) =>
  hasOtherBuyer(form) ? undefined : form.shippingData;

export interface DeliveryQuote {
  options: DeliveryOption[];
  /** The products that can't be sent there. */
  undeliverable: OrderFormItem[];
}

/**
 * Posts a postal code alone and returns the delivery options. Sends nothing if `isWanted` is false
 * when its turn comes.
 */
export async function quoteDelivery(
  postalCode: string,
  isWanted: () => boolean,
): Promise<DeliveryQuote | undefined> {
  const quoting = inQuoteTurn(async () => {
    const { orderFormId } = currentForm();
    if (!orderFormId || !isWanted()) return undefined;
    const addressId = ownShippingData(currentForm())?.address?.addressId ?? undefined;
    // The platform now forgets the chosen delivery. `confirmDelivery` posts it again.
    useCartProducts.setState({ agreedDelivery: undefined });
    const answer = await postShippingData(orderFormId, {
      attachmentId: 'shippingData',
      address: { postalCode, country: 'BRA', addressId },
    });
    const form = await cartAfter(answer, orderFormId);
    return {
      options: deliveryOptions(form.shippingData?.logisticsInfo),
      undeliverable: undeliverableLines(form),
    };
  });
  return quoting.catch(async (error) => {
    await inTurn(() => leaveDeletedCart(error));
    throw error;
  });
}
