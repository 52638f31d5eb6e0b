/*
 * Turns an order, even a missing or partial one, into texts ready for display, with a fallback for
 * each absent value except the invoice.
 */
import { formatOrderDate } from '../../Orders/orderFacts';
import type { CommerceOrder } from '@/services/orders/orderRecords';
import { formatPriceReal } from '@/utils/prices';

/**
 * A missing date gives N/A, while one that formats to an empty text is called invalid.
 */
const dateText = (date?: string) => (date ? formatOrderDate(date) || 'Data inválida' : 'N/A');
const amountText = (cents?: number) => (cents ? formatPriceReal(cents) : 'R$ 0,00');

/** What the details page shows of a ticket's order. The invoice texts are optional. */
export function orderTexts(order: Partial<CommerceOrder> = {}) {
  const { invoiceKey, issuanceDate } = order.packageAttachment?.packages[0] ?? {};
  // A key of blanks counts as no invoice, which also drops the invoice date.
  const invoice = invoiceKey?.trim() ? invoiceKey : undefined;
  const payment = order.paymentData?.transactions[0]?.payments[0];
  const installments = payment?.installments ? `${payment.installments}x` : 'À vista';
  // A total that isn't listed counts as 0. Discounts lose their sign below: -500 cents is shown as
  // the price of 500.
  const total = (name: string) => order.totals?.find(({ id }) => id === name)?.value ?? 0;
  return {
    number: order.orderId || 'N/A',
    date: dateText(order.creationDate),
    invoice,
    invoiceDate: invoice && issuanceDate ? dateText(issuanceDate) : undefined,
    payment: payment ? payment.paymentSystemName || 'Cartão de crédito' : 'Não disponível',
    installments: payment ? installments : 'N/A',
    coupon: order.marketingData?.coupon || 'Nenhum',
    subtotal: amountText(total('Items')),
    discounts: amountText(Math.abs(total('Discounts'))),
    shipping: amountText(total('Shipping')),
    total: amountText(order.value),
  };
}
