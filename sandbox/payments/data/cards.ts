/** Test numbers. Any other number with a valid check digit is accepted too. */
export const testCards = [
  { number: '4111111111111111', brand: 'Visa', answer: 'aprovado' },
  { number: '5555555555554444', brand: 'Mastercard', answer: 'aprovado' },
  { number: '4000000000000002', brand: 'Visa', answer: 'recusado' },
  { number: '5105105105105100', brand: 'Mastercard', answer: 'sem limite' },
] as const;

/** The Luhn check. */
export function isCardNumber(number: string): boolean {
  const sum = [...number].reverse().reduce((total, digit, at) => {
    const value = Number(digit) * (at % 2 ? 2 : 1);
    return total + (value > 9 ? value - 9 : value);
  }, 0);
  return /^\d{13,19}$/.test(number) && sum % 10 === 0;
}

export const answerOf = (number: string) =>
  testCards.find((card) => card.number === number)?.answer ?? 'aprovado';
