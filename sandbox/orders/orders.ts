/*
 * Turns a stored purchase into the orders that the API returns. Orders are not stored: each call
 * derives them again from the cart's form, the payments and the feed, so a status change shows at
 * the next read. All orders of a purchase share its status, dates, buyer and payments, while
 * items, shipping, totals and package are worked out per seller.
 */
import { systemOf } from '../checkout/data/paymentSystems.ts';
import type { CatalogueState } from '../catalogue/state.ts';
import { packagesOf } from './packages.ts';
import { dateOf, type Payment, type Purchase, statusOf } from './purchases.ts';

/**
 * "delivered" has no text because `ordersOf` reports it as "invoiced". A status without an entry
 * is shown as it is.
 */
const DESCRIPTIONS: Record<string, string> = {
  incomplete: 'Pedido incompleto',
  'payment-pending': 'Aguardando Pagamento',
  'payment-approved': 'Pagamento aprovado',
  'payment-denied': 'Pagamento não aprovado',
  'order-created': 'Pedido criado',
  'on-order-completed': 'Processando pedido',
  'authorize-fulfillment': 'Autorizar despacho',
  'window-to-cancel': 'Carência para cancelamento',
  'ready-for-handling': 'Pronto para o manuseio',
  'ready-for-invoicing': 'Pronto para faturar',
  invoiced: 'Faturado',
  canceled: 'Cancelado',
};

/** Old orders have a boleto id that the checkout no longer offers. */
const nameOf = ({ paymentSystem }: Payment) => systemOf(paymentSystem)?.name ?? 'Boleto Bancário';

/** Splits a purchase into one order per seller, in the platform's format. Money in cents. */
export function ordersOf(purchase: Purchase, state: CatalogueState) {
  const { orderGroup, transactionId, createdAt, form, buyer, payments } = purchase;
  // A Set keeps the order of first appearance. The order numbers depend on it, so sorting here
  // would give existing orders other numbers.
  const sellers = [...new Set(form.items.map(({ seller }) => seller))];
  // The platform's status ends at "invoiced": only the package and the feed tell of the delivery.
  const status = statusOf(purchase) === 'delivered' ? 'invoiced' : statusOf(purchase);
  const CancellationDate = dateOf(purchase, 'canceled');
  return sellers.map((seller, at) => {
    // Indexes rather than items, because `logisticsInfo` is matched to `items` by position. With
    // sellers 1, assurant, 1 the first order gets places 0 and 2.
    const places = form.items.flatMap((item, place) => (item.seller === seller ? place : []));
    // The cart shows a warranty at its list price; the order, at the price that was agreed.
    const items = places.map((place) => {
      const item = form.items[place]!;
      return { ...item, price: item.manualPrice ?? item.price };
    });
    const logisticsInfo = places.map((place) => {
      // The options that were not chosen are left out. An item without a chosen one counts as free
      // shipping in "0bd".
      const { slas, ...chosen } = form.shippingData.logisticsInfo[place]!;
      const sla = slas.find(({ id }) => id === chosen.selectedSla);
      return { ...chosen, price: sla?.price ?? 0, transitTime: sla?.transitTime ?? '0bd' };
    });
    const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);
    // As in the cart, a gift is in neither the goods nor the discounts.
    const goods = sum(items.map(({ price, quantity, isGift }) => (isGift ? 0 : price * quantity)));
    // Goods plus discounts plus shipping equals `value`. Two units at 10000 sold for 9000 each,
    // with shipping of 1500, give goods 20000, discounts -2000 and a value of 19500.
    const charged = sum(items.map(({ sellingPrice, quantity }) => sellingPrice * quantity));
    const shipping = sum(logisticsInfo.map(({ price }) => price));
    // The first seller of v100000000nrvs gets v100000000nrvs-01. `findOrder` cuts at the hyphen to
    // get back to the purchase.
    const orderId = `${orderGroup}-${String(at + 1).padStart(2, '0')}`;
    return {
      orderId,
      creationDate: createdAt,
      authorizedDate: dateOf(purchase, 'payment-approved'),
      invoicedDate: dateOf(purchase, 'invoiced'),
      cancellationData: CancellationDate ? { CancellationDate } : null,
      status,
      statusDescription: DESCRIPTIONS[status] ?? status,
      value: charged + shipping,
      totals: [
        { id: 'Items', name: 'Total dos Itens', value: goods },
        { id: 'Discounts', name: 'Total dos Descontos', value: charged - goods },
        { id: 'Shipping', name: 'Total do Frete', value: shipping },
        { id: 'Tax', name: 'Total da Taxa', value: 0 },
      ],
      items: items.map((item) => {
        // An SKU that the catalogue does not find still yields an item, with an empty link and no
        // complement name.
        const product = state.catalogue.bySku(item.id);
        const complementName = product?.items[0]!.complementName;
        return { ...item, complementName, detailUrl: product?.link ?? '' };
      }),
      itemMetadata: { Items: items.map(({ id, name }) => ({ Id: id, Name: name })) },
      marketingData: form.marketingData,
      clientProfileData: buyer,
      shippingData: { address: form.shippingData.address, logisticsInfo },
      packageAttachment: { packages: packagesOf(purchase, orderId) },
      paymentData: {
        transactions: [
          {
            transactionId,
            payments: payments.map(({ isRefused, ...payment }) => ({
              firstDigits: null,
              lastDigits: null,
              ...payment,
              paymentSystemName: nameOf(payment),
              url:
                payment.group === 'bankInvoicePaymentGroup'
                  ? `{origin}/pagamento/${transactionId}`
                  : null,
            })),
          },
        ],
      },
      paymentNames: payments.map(nameOf).join(', '),
    };
  });
}

/**
 * Undefined when the purchase has no order with that suffix.
 */
export const orderOf = (purchase: Purchase, orderId: string, state: CatalogueState) =>
  ordersOf(purchase, state).find((order) => order.orderId === orderId);
