import type { CommertialOffer, InstallmentOption } from './product.ts';
import { chance } from './variant.ts';

/** Rounds to a price ending in 9: 2699 stays, 2703 becomes 2699, 128 becomes 129. */
export const shopPrice = (price: number) => Math.max(9, Math.round((price - 9) / 10) * 10 + 9);

/** Expensive products allow 24 installments; see the matching cluster. */
export const mayTake24 = (price: number) => price >= 6000;

const MARKUPS = [0, 0, 0.06, 0.12, 0.18, 0.28];

/** Price, installments and stock of a product. Deterministic for an id. */
export function createOffer(
  productId: string,
  price: number,
  buyTogether: string[],
): CommertialOffer {
  const markup = MARKUPS[Math.floor(chance(`list ${productId}`) * MARKUPS.length)]!;
  const stock = chance(`stock ${productId}`);
  // Banners link to the first product of a line, so it is never sold out.
  const isSoldOut = stock < 0.08 && !productId.endsWith('000');
  return {
    Price: price,
    ListPrice: shopPrice(price * (1 + markup)),
    AvailableQuantity: isSoldOut ? 0 : Math.ceil(stock * 80),
    get IsAvailable() {
      return this.AvailableQuantity > 0;
    },
    Installments: installments(price),
    buyTogether,
  };
}

/**
 * Interest-free installments on any card, as many as the checkout offers, and plans with interest on
 * the store card.
 */
function installments(price: number): InstallmentOption[] {
  const free = mayTake24(price) ? 24 : 12;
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
