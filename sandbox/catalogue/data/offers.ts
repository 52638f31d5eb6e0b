import type { CommertialOffer, InstallmentOption } from './product.ts';
import { chance } from './variant.ts';

/** Prices of a shop end in 9: 2699 stays, 2703 becomes 2699, 128 becomes 129. */
export const shopPrice = (price: number) => Math.max(9, Math.round((price - 9) / 10) * 10 + 9);

/** Dear products may be paid in 24 installments, see the cluster of the same name. */
export const mayTake24 = (price: number) => price >= 6000;

const MARKUPS = [0, 0, 0.06, 0.12, 0.18, 0.28];

/** What a product costs, how it may be paid and whether any is left; always the same for an id. */
export function createOffer(
  productId: string,
  price: number,
  buyTogether: string[],
): CommertialOffer {
  const markup = MARKUPS[Math.floor(chance(`list ${productId}`) * MARKUPS.length)]!;
  const stock = chance(`stock ${productId}`);
  // The first of a line is what banners show: it never runs out.
  const isSoldOut = stock < 0.08 && !productId.endsWith('000');
  return {
    Price: price,
    ListPrice: shopPrice(price * (1 + markup)),
    IsAvailable: !isSoldOut,
    AvailableQuantity: isSoldOut ? 0 : Math.ceil(stock * 80),
    Installments: installments(price),
    buyTogether,
  };
}

/**
 * On any card without interest, as the app says of the last of them; on the shop's own card in more
 * installments, with interest.
 */
function installments(price: number): InstallmentOption[] {
  const free = mayTake24(price) ? 24 : Math.max(1, Math.min(10, Math.floor(price / 30)));
  const card = Array.from({ length: free }, (_, at) =>
    plan('Cartão de crédito', 'creditCardPaymentGroup', price, at + 1),
  );
  const own = [12, 18].map((count) =>
    plan('Cartão Norv', 'customPrivate_501PaymentGroup', price, count, 1.49),
  );
  return [
    ...card,
    plan('Pix', 'instantPaymentPaymentGroup', price, 1),
    plan('Boleto bancário', 'bankInvoicePaymentGroup', price, 1),
    ...(price >= 600 ? own : []),
  ];
}

function plan(system: string, group: string, price: number, count: number, interest = 0) {
  const rate = interest / 100;
  const each = rate ? (price * rate) / (1 - (1 + rate) ** -count) : price / count;
  const value = cents(each);
  return {
    PaymentSystemName: system,
    PaymentSystemGroupName: group,
    NumberOfInstallments: count,
    Value: value,
    TotalValuePlusInterestRate: interest ? cents(value * count) : price,
    InterestRate: interest,
  };
}

const cents = (value: number) => Math.round(value * 100) / 100;
