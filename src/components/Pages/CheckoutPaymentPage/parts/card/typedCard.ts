import { brandOf } from './getCreditCardName';

/** A card as its form shows it. */
export interface TypedCard {
  /** "4111 1111 1111 1111" */
  cardNumber: string;
  holderName: string;
  /** "MM/YY" */
  expiration: string;
  cvv: string;
}

export type CardFieldName = keyof TypedCard;

export const NO_CARD: TypedCard = { cardNumber: '', holderName: '', expiration: '', cvv: '' };

export const digitsOf = (text: string): string => text.replace(/\D/g, '');

/** Month and year, however the device, a paste or a hand with its own ways wrote them. */
const monthAndYear = (text: string): string =>
  digitsOf(text.replace(/^(\d)\/$/, '0$1'))
    .replace(/^20(\d\d)(0[1-9]|1[0-2])$/, '$2$1')
    // 2020 is long past: more digits after it are the year's own.
    .replace(/^(\d\d)20(?=\d)/, '$1');

/** What was typed or pasted, in the form in which the field shows it. */
export const CARD_MASKS: Record<CardFieldName, (text: string, card: TypedCard) => string> = {
  cardNumber: (text) =>
    digitsOf(text)
      .slice(0, 16)
      .replace(/(\d{4})(?=\d)/g, '$1 '),
  holderName: (text) => text,
  expiration: (text) =>
    monthAndYear(text)
      .slice(0, 4)
      .replace(/(\d\d)(?=\d)/, '$1/'),
  cvv: (text, { cardNumber }) => digitsOf(text).slice(0, brandOf(cardNumber)?.codeLength ?? 4),
};

/** Luhn's rule, by which a mistyped number is noticed. */
function hasCheckDigit(digits: string): boolean {
  const sum = [...digits].reverse().reduce((total, digit, at) => {
    const value = Number(digit) * (at % 2 ? 2 : 1);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return sum % 10 === 0;
}

function isCardNumber(text: string): boolean {
  const digits = digitsOf(text);
  return Boolean(brandOf(digits)?.lengths.includes(digits.length)) && hasCheckDigit(digits);
}

/** A card is good until the end of its month. */
function isStillGood(expiration: string, now: Date): boolean {
  const [, month, year] = /^(0[1-9]|1[0-2])\/(\d\d)$/.exec(expiration) ?? [];
  return Boolean(month) && new Date(2000 + Number(year), Number(month), 1) > now;
}

const CHECKS: Record<CardFieldName, (text: string, card: TypedCard, now: Date) => boolean> = {
  cardNumber: isCardNumber,
  // Somebody may have typed the number here.
  holderName: (text) => /[a-zÀ-ÿ]/i.test(text) && !/\d{5}/.test(text),
  expiration: (text, _card, now) => isStillGood(text, now),
  cvv: (text, { cardNumber }) => {
    const { codeLength = text.length } = brandOf(cardNumber) ?? {};
    return text.length >= 3 && text.length === codeLength;
  },
};

const TEXTS: Record<CardFieldName, { invalid: string; required: string }> = {
  cardNumber: {
    invalid: 'Cartão aparentemente inválido',
    required: 'Número no cartão é obrigatório.',
  },
  holderName: { invalid: 'Nome no cartão inválido.', required: 'Nome no cartão obrigatório.' },
  expiration: { invalid: 'Data expiração inválido.', required: 'Data expiração obrigatória.' },
  cvv: { invalid: 'Código segurança inválido.', required: 'Código segurança obrigatório.' },
};

/** Whether the field can take no more: then it is checked, and the next one's turn has come. */
export const isFull: Record<CardFieldName, (card: TypedCard) => boolean> = {
  cardNumber: ({ cardNumber }) =>
    digitsOf(cardNumber).length === (brandOf(cardNumber)?.lengths.at(-1) ?? 16),
  holderName: () => false,
  expiration: ({ expiration }) => expiration.length === 5,
  cvv: ({ cardNumber, cvv }) => cvv.length === brandOf(cardNumber)?.codeLength,
};

/** What is wrong with each field, in the shopper's words; nothing for a card that can be charged. */
export function cardFaults(
  card: TypedCard,
  now = new Date(),
): Partial<Record<CardFieldName, string>> {
  const names = Object.keys(CHECKS) as CardFieldName[];
  return Object.fromEntries(
    names.flatMap((name) => {
      if (!card[name].trim()) return [[name, TEXTS[name].required]];
      return CHECKS[name](card[name], card, now) ? [] : [[name, TEXTS[name].invalid]];
    }),
  );
}
