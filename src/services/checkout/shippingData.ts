import {
  type CheckoutAddress,
  type LogisticsInfo,
  type OrderForm,
  orderFormUrl,
  postToCart,
} from './orderForm';
import type { OrderFormLock } from './orderFormLock';

/** A postal code alone requests a quote. With `logisticsInfo` it chooses a delivery. */
export interface ShippingAttachment {
  attachmentId?: 'shippingData';
  logisticsInfo?: LogisticsInfo[];
  address: CheckoutAddress;
}

/** The platform keeps the last post that it receives, so callers must serialize them. */
export const postShippingData = (
  orderFormId: string,
  attachment: ShippingAttachment,
  lock?: OrderFormLock,
): Promise<OrderForm> =>
  postToCart(`${orderFormUrl(orderFormId)}/attachments/shippingData`, attachment, lock);
