import { addressLabel } from './addressLabel';
import { isIncomplete } from './checkIfDisabled';
import { deliveryOptions } from './deliveryOptions';

test('options are merged over all lines and their prices summed', () => {
  const fast = { id: 'fast', name: 'Expressa', price: 1000, shippingEstimate: '2bd' };
  const normal = { id: 'Normal', name: 'Normal', price: 0 };
  const lines = [
    { itemIndex: 0, slas: [normal, fast] },
    { itemIndex: 1 },
    { itemIndex: 2, slas: [{ ...fast, price: 1500, shippingEstimate: '9bd' }] },
  ];
  expect(deliveryOptions(lines)).toEqual([{ ...fast, price: 2500 }]);
  expect(fast.price).toBe(1000);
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
