import { optionOf, probesOf, updatedOptions } from './paymentOptions';
import type { OrderForm, PaymentOption } from '@/services/checkout/orderForm';

const CARD = 'creditCardPaymentGroup';
const PIX = 'instantPaymentPaymentGroup';

const form = (...systems: [id: string | number, groupName: string][]): OrderForm => ({
  paymentData: { paymentSystems: systems.map(([id, groupName]) => ({ id, name: '', groupName })) },
  totalizers: [
    { id: 'Items', value: 10_000 },
    { id: 'Discounts', value: -500 },
    { id: 'Shipping', value: 1000 },
  ],
});

test.each<[string, OrderForm, [string, number][]]>([
  ['Mastercard is probed for the card group', form([2, CARD], ['4', CARD], [9, CARD]), [[CARD, 4]]],
  ['then Visa', form([9, CARD], [2, CARD]), [[CARD, 2]]],
  ['then Elo', form([1, CARD], [9, CARD]), [[CARD, 9]]],
  ['then whichever is first', form([1, CARD], [3, CARD]), [[CARD, 1]]],
  [
    'the platform’s order, without gift cards',
    form([125, PIX], [16, 'giftCardPaymentGroup'], [4, CARD], [126, PIX]),
    [
      [PIX, 125],
      [CARD, 4],
    ],
  ],
  ['no probes without a cart', {}, []],
])('%s', (_what, cart, asked) => {
  const probes = probesOf(cart);
  expect(probes.map(({ group, paymentSystem }) => [group, paymentSystem])).toEqual(asked);
  // A probe's value leaves out the discounts, which depend on the payment.
  for (const { value } of probes) expect(value).toBe(11_000);
});

const answer = (paymentSystem: number, value: number, count = 1): OrderForm => ({
  paymentData: {
    payments: [{ paymentSystem, value }],
    installmentOptions: [
      { paymentSystem: String(paymentSystem), installments: [{ count, value: value / count }] },
    ],
  },
});

test('a response without installments is rejected', () => {
  const [probe] = probesOf(form([125, PIX]));
  expect(optionOf(probe!, answer(125, 9000))).toMatchObject({ group: PIX, value: 9000 });
  expect(() => optionOf(probe!, answer(4, 9000))).toThrow();

  const terse = answer(125, 9000);
  terse.paymentData!.payments = [{ group: null, value: null } as never];
  expect(optionOf(probe!, terse)).toMatchObject({ group: PIX, value: 11_000 });
});

test('another brand changes the option of its group', () => {
  const options: PaymentOption[] = [
    { group: PIX, paymentSystem: 125, value: 1 },
    { group: CARD, paymentSystem: 4, value: 1 },
  ];
  expect(updatedOptions(options, { group: CARD }, answer(2, 900, 3))).toEqual([
    options[0],
    {
      group: CARD,
      paymentSystem: 2,
      value: 900,
      installmentOptions: [{ count: 3, value: 300 }],
    },
  ]);
  expect(updatedOptions([], { group: CARD }, answer(2, 900))).toBeUndefined();
});
