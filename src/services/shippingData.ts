import {
  type CheckoutAddress,
  type LogisticsInfo,
  type OrderForm,
  orderFormUrl,
  postToCart,
} from './orderForm';
import type { OrderFormLock } from './orderFormLock';

/** Where the cart goes: a postal code alone asks for prices, with `logisticsInfo` it is a choice. */
export interface ShippingAttachment {
  attachmentId?: 'shippingData';
  logisticsInfo?: LogisticsInfo[];
  address: CheckoutAddress;
}

/** Of several, the platform keeps the last: they must go out one after another. */
export const postShippingData = (
  orderFormId: string,
  attachment: ShippingAttachment,
  lock?: OrderFormLock,
): Promise<OrderForm> =>
  postToCart(`${orderFormUrl(orderFormId)}/attachments/shippingData`, attachment, lock);
