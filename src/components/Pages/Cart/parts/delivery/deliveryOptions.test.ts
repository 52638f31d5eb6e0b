import { addressLabel } from './addressLabel';
import { isIncomplete } from './checkIfDisabled';
import { deliveryOptions, undeliverableLines } from '@/contexts/Cart/deliveryOptions';
import type { LogisticsInfo, OrderFormItem } from '@/services/checkout/orderForm';

test('options are merged over all lines, and a line without one is sent in its cheapest way', () => {
  const sla = (id: string, price: number, deliveryChannel = 'delivery') => ({
    id,
    name: id,
    price,
    deliveryChannel,
  });
  const lines = [
    { itemIndex: 0, slas: [sla('Normal', 0), sla('slow', 500), sla('fast', 1000)] },
    { itemIndex: 1 },
    {
      itemIndex: 2,
      slas: [sla('shop', 0, 'pickup-in-point'), sla('truck', 9000), sla('fast', 1500)],
    },
    { itemIndex: 3, slas: [sla('Normal', 0)] },
  ];
  const merged = deliveryOptions(lines).map(({ id, price, lineSlas }) => [
    id,
    price,
    lineSlas.map((each) => each?.id),
  ]);
  expect(merged).toEqual([
    ['slow', 2000, ['slow', undefined, 'fast', 'Normal']],
    ['fast', 2500, ['fast', undefined, 'fast', 'Normal']],
    ['shop', 500, ['slow', undefined, 'shop', 'Normal']],
    ['truck', 9500, ['slow', undefined, 'truck', 'Normal']],
  ]);
});

test.each<[string, Partial<OrderFormItem>, LogisticsInfo['slas'], boolean]>([
  ['a product without options', {}, [], true],
  ['a product that the platform calls undeliverable', { availability: 'other' }, undefined, true],
  ['a product whose options are not in the response', {}, undefined, false],
  ['a sold-out product', { availability: 'withoutStock' }, [], false],
  ['a warranty', { seller: 'assurant' }, [], false],
])('%s', (_, line, slas, isNamed) => {
  const items = [{ availability: 'available', ...line } as OrderFormItem];
  const shippingData = { logisticsInfo: [{ itemIndex: 0, slas }] };
  expect(undeliverableLines({ items, shippingData })).toEqual(isNamed ? items : []);
});

test.each([
  ['Casa 2', 'Casa 2'],
  ['100000', '100000'],
  ['123456789123', 'Endereço 2'],
  [null, 'Endereço 2'],
])('the address named %p', (addressName, label) => {
  expect(addressLabel({ addressName }, 1)).toBe(label);
});

test('the data required of a person and of a company before payment', () => {
  const email = 'a@b.com';
  const person = {
    firstName: 'A',
    lastName: 'B',
    document: '1',
    phone: '2',
    birthDate: '2000-01-01',
  };
  expect(isIncomplete({ email, ...person })).toBe(false);
  expect(isIncomplete({ email, ...person, birthDate: null })).toBe(true);
  expect(isIncomplete({ email, ...person, isCorporate: true })).toBe(true);
  expect(isIncomplete(person)).toBe(true);
  expect(isIncomplete('')).toBe(true);
});
