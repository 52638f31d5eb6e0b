import { CARD_MASKS, cardErrors, NO_CARD, type TypedCard } from './typedCard';
import { getCreditCardName } from '@/utils/getCreditCardName';

test.each([
  ['', ''],
  ['411', ''],
  ['4111', 'Visa'],
  ['4011 78', 'Elo'],
  ['4011 80', 'Visa'],
  ['5067 00', 'Elo'],
  ['5500', 'Mastercard'],
  ['2221', 'Mastercard'],
  ['2720', 'Mastercard'],
  ['2721', ''],
  ['3400', 'American Express'],
  ['3056', 'Diners'],
  ['3600', 'Diners'],
  ['6062 82', ''],
])('"%s" is a card of "%s"', (digits, brand) => {
  expect(getCreditCardName(digits)).toBe(brand);
});

const VISA: TypedCard = {
  cardNumber: '4111 1111 1111 1111',
  holderName: 'MARIA DA CUNHA',
  expiration: '12/30',
  cvv: '123',
};
const AMEX = { ...VISA, cardNumber: '3782 8224 6310 005', cvv: '1234' };

const NOW = new Date(2030, 11, 31, 23, 59);

test.each<[string, Partial<TypedCard>, string[]]>([
  ['a Visa', {}, []],
  ['an American Express with its four digits', AMEX, []],
  ['a Diners of 14 digits', { cardNumber: '3056 9309 0259 04' }, []],
  ['a mistyped digit', { cardNumber: '4111 1111 1111 1112' }, ['cardNumber']],
  ['a digit too few', { cardNumber: '4111 1111 1111 111' }, ['cardNumber']],
  ['a brand that the shop doesn’t take', { cardNumber: '6062 8256 8184 7566' }, ['cardNumber']],
  ['the number in place of the name', { holderName: '4111111111111111' }, ['holderName']],
  ['a month that is over', { expiration: '11/30' }, ['expiration']],
  ['no such month', { expiration: '13/31' }, ['expiration']],
  ['half a date', { expiration: '12/3' }, ['expiration']],
  ['the code of another brand', { cvv: '1234' }, ['cvv']],
  ['nothing', NO_CARD, ['cardNumber', 'holderName', 'expiration', 'cvv']],
])('%s', (_what, changes, faults) => {
  expect(Object.keys(cardErrors({ ...VISA, ...changes }, NOW))).toEqual(faults);
});

test.each<[keyof TypedCard, string, string]>([
  ['cardNumber', '4111111111111111', '4111 1111 1111 1111'],
  ['cardNumber', 'Cartão: 4111-1111-1111-1111.', '4111 1111 1111 1111'],
  ['cardNumber', '4111 ', '4111'],
  ['expiration', '12', '12'],
  ['expiration', '123', '12/3'],
  ['expiration', '12/', '12'],
  ['expiration', '1/', '01'],
  ['expiration', '12/30', '12/30'],
  ['expiration', '12/2030', '12/30'],
  ['expiration', '12 / 2030', '12/30'],
  ['expiration', '2030-12', '12/30'],
  // "12/2030", typed character by character.
  ['expiration', '12/203', '12/3'],
  ['cvv', '12345', '123'],
])('%s: "%s" shows as "%s"', (name, text, shown) => {
  expect(CARD_MASKS[name](text, VISA)).toBe(shown);
});

test('a code typed before the number may have four digits', () => {
  expect(CARD_MASKS.cvv('12345', NO_CARD)).toBe('1234');
});
