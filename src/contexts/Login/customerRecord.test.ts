import { sessionRecord } from './customerRecord';

test.each([
  ['+5511987654321', '11987654321'],
  ['11987654321', '11987654321'],
  [null, ''],
])('the phone %s', (phone, shown) => {
  expect(sessionRecord({ firstName: 'Ana', phone }, '')).toEqual({
    firstName: 'Ana',
    phone: shown,
  });
});

test('a record without a name is reduced to the e-mail', () => {
  expect(sessionRecord({ id: '1', phone: '11' }, 'ana@exemplo.com.br')).toEqual({
    email: 'ana@exemplo.com.br',
  });
});
