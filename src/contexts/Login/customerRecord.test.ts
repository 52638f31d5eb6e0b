import { sessionRecord } from './customerRecord';

test.each([
  ['+5511987654321', '11987654321'],
  ['11987654321', '11987654321'],
  [null, ''],
])('the phone %s', (phone, shown) => {
  expect(sessionRecord({ firstName: 'Ana', phone }, '')).toMatchObject({ phone: shown });
});

test('a record without a name is reduced to the e-mail', () => {
  expect(sessionRecord({ id: '1', phone: '11' }, 'ana@exemplo.com.br')).toEqual({
    email: 'ana@exemplo.com.br',
  });
});

test.each(['7', null, undefined])('the e-mail %s is replaced by the one of the login', (email) => {
  const login = 'ana@exemplo.com.br';
  expect(sessionRecord({ firstName: 'Ana', email }, login)).toMatchObject({ email: login });
});
