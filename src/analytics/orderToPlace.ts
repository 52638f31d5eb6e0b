/*
 * Reduces an order form to what is sent as an order. Items are rebuilt from a fixed list of
 * fields, whereas addresses, logistics entries and payments lose named fields and keep the rest.
 * Marketing data is sent only if it has a coupon.
 */
import type { CommerceItem } from './commerceItems';

type Fields = Record<string, unknown>;

/** The order form that is sent as an order. */
export interface Order {
  items: (CommerceItem & Fields)[];
  totalizers: { value: number }[];
  clientProfileData: Fields;
  marketingData?: Fields;
  shippingData: {
    address: Fields;
    /**
     * The slas list is replaced by one price: with selectedSla 'b' and prices a: 500, b: 900, the
     * entry gets 900. If nothing matches, the price is undefined.
     */
    logisticsInfo: (Fields & { selectedSla?: string; slas: { id: string; price: number }[] })[];
  };
  paymentData: { payments: Fields[] };
}

/**
 * Returns a new record and leaves the given one untouched; nested fields are not filtered.
 */
const without = (record: Fields, ...names: string[]): Fields =>
  Object.fromEntries(Object.entries(record).filter(([name]) => !names.includes(name)));

/** Keeps only the fields that the platform accepts. */
export const orderToPlace = ({ items, shippingData, paymentData, ...order }: Order) => ({
  items: items.map(
    ({ id, seller, quantity, price, rewardValue, offerings, priceTags, isGift }) => ({
      id,
      seller,
      quantity,
      price,
      rewardValue,
      offerings,
      priceTags,
      isGift,
    }),
  ),
  clientProfileData: { ...order.clientProfileData, documentType: 'cpf' },
  marketingData: order.marketingData?.coupon ? order.marketingData : undefined,
  shippingData: {
    id: 'shippingData',
    address: without(shippingData.address, 'addressId'),
    logisticsInfo: shippingData.logisticsInfo.map((entry) => ({
      ...without(entry, 'addressId', 'slas', 'shipsTo', 'itemId', 'deliveryChannels'),
      price: entry.slas.find(({ id }) => id === entry.selectedSla)?.price,
    })),
  },
  paymentData: {
    id: 'paymentData',
    payments: paymentData.payments.map((payment) => without(payment, 'merchantSellerPayments')),
  },
});
