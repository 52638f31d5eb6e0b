import type { OpenOrder } from './openOrder';
import { formWithoutCardData, withoutCardData } from './paymentsToSend';
import { EVENT_SALE_CHECKOUT, trackEvent, trackRevenue } from '@/analytics/attributionBridge';
import { googlePurchased } from '@/analytics/commerceDecorators';
import { productPurchasedInsider } from '@/analytics/marketingBridge';
import { sendMetric } from '@/services/paymentMetrics';

/** Tells everybody who counts purchases. Nobody waits for it, and it never fails. */
export function reportPurchase(order: OpenOrder): void {
  const { form, updatedForm, payments, answer, transaction, orderIds } = order;
  const { id: transactionId, merchantName } = transaction;
  const { value = 0, items = [] } = updatedForm;

  void productPurchasedInsider(form.orderFormId, form.items);
  void sendMetric('purchaseInsider', 1, {
    cart: formWithoutCardData(form),
    payment: withoutCardData(payments),
    transaction: answer,
    updatedCart: formWithoutCardData(updatedForm),
  });
  try {
    trackEvent(EVENT_SALE_CHECKOUT, { transactionId, merchantName });
  } catch {}
  trackRevenue(value / 100, 'BRL', transactionId, {
    orderId: orderIds[0],
    paymentMethod: payments[0]?.paymentSystemName || 'unknown',
    merchantName,
  });
  if (value > 0) googlePurchased(value / 100, 0, items, transactionId).catch(() => undefined);
}
