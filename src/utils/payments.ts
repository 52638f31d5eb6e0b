/** The payment systems of the shop's account on the commerce platform. */
export const PAYMENTS_ID = {
  americanexpress: 1,
  visa: 2,
  diners: 3,
  mastercard: 4,
  boletoBancario: 6,
  elo: 9,
  ame: 95,
  pix: 125,
  mercadopagopro: 127,
  boleto: 520160,
} as const;
