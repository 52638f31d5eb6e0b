import type { OpenOrder } from './openOrder';
import { formWithoutCardData, withoutCardData } from './paymentsToSend';
import type { PurchaseReport } from './pendingOrder';
import { EVENT_SALE_CHECKOUT, trackEvent, trackRevenue } from '@/analytics/attributionBridge';
import { googlePurchased } from '@/analytics/commerceDecorators';
import { productPurchasedInsider } from '@/analytics/marketingBridge';
import type { OrderForm } from '@/services/checkout/orderForm';
import { sendMetric } from '@/services/payments/paymentMetrics';

const linesAndTotals = ({ orderFormId, value, items, totalizers }: OrderForm): OrderForm => ({
  orderFormId,
  value,
  items,
  totalizers,
});

/** What the events need, reduced for plain storage: no card, profile, address or voucher code. */
export function storableReport(order: OpenOrder): PurchaseReport {
  const { orderGroup, merchantTransactions, sellers } = order.answer;
  return {
    form: linesAndTotals(order.form),
    updatedForm: linesAndTotals(order.updatedForm),
    payments: order.payments.map(({ fields, ...payment }) => payment),
    answer: { orderGroup, merchantTransactions, sellers },
    transaction: order.transaction,
  };
}

/** Sends the purchase events and the metric without waiting for them. Never throws. */
export function reportPurchase(orderId: string, report: PurchaseReport): void {
  const { form, updatedForm, payments, answer, transaction } = report;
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
    orderId,
    paymentMethod: payments[0]?.paymentSystemName || 'unknown',
    merchantName,
  });
  if (value > 0) googlePurchased(value / 100, 0, items, transactionId).catch(() => undefined);
}
