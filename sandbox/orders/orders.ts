import { systemOf } from '../checkout/data/paymentSystems.ts';
import type { CatalogueState } from '../catalogue/state.ts';
import { type Purchase, statusOf } from './purchases.ts';

const DESCRIPTIONS: Record<string, string> = {
  incomplete: 'Pedido incompleto',
  'payment-pending': 'Aguardando Pagamento',
  'payment-approved': 'Pagamento aprovado',
  'payment-denied': 'Pagamento não aprovado',
};

/** Splits a purchase into one order per seller, in the platform's format. Money in cents. */
export function ordersOf(purchase: Purchase, state: CatalogueState) {
  const { orderGroup, transactionId, createdAt, form, payments } = purchase;
  const sellers = [...new Set(form.items.map(({ seller }) => seller))];
  const status = statusOf(purchase);
  return sellers.map((seller, at) => {
    const places = form.items.flatMap((item, place) => (item.seller === seller ? place : []));
    const items = places.map((place) => form.items[place]!);
    const logisticsInfo = places.map((place) => {
      const { slas, ...chosen } = form.shippingData.logisticsInfo[place]!;
      const sla = slas.find(({ id }) => id === chosen.selectedSla);
      return { ...chosen, price: sla?.price ?? 0, transitTime: sla?.transitTime ?? '0bd' };
    });
    const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);
    const goods = sum(items.map(({ price, quantity }) => price * quantity));
    const charged = sum(items.map(({ sellingPrice, quantity }) => sellingPrice * quantity));
    const shipping = sum(logisticsInfo.map(({ price }) => price));
    return {
      orderId: `${orderGroup}-${String(at + 1).padStart(2, '0')}`,
      creationDate: createdAt,
      status,
      statusDescription: DESCRIPTIONS[status] ?? status,
      value: charged + shipping,
      totals: [
        { id: 'Items', name: 'Total dos Itens', value: goods },
        { id: 'Discounts', name: 'Total dos Descontos', value: charged - goods },
        { id: 'Shipping', name: 'Total do Frete', value: shipping },
      ],
      items: items.map((item) => {
        const product = state.catalogue.bySku(item.id);
        const complementName = product?.items[0]!.complementName;
        return { ...item, complementName, detailUrl: product?.link ?? '' };
      }),
      clientProfileData: form.clientProfileData,
      shippingData: { address: form.shippingData.address, logisticsInfo },
      packageAttachment: { packages: [] },
      paymentData: {
        transactions: [
          { transactionId, payments: payments.map(({ isRefused, ...payment }) => payment) },
        ],
      },
      paymentNames: payments.map(({ paymentSystem }) => systemOf(paymentSystem)?.name).join(', '),
    };
  });
}

export const orderOf = (purchase: Purchase, orderId: string, state: CatalogueState) =>
  ordersOf(purchase, state).find((order) => order.orderId === orderId);
