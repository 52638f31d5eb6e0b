import { LIMIT, SHORT_LIMIT } from '../http/limits';
import { fetchCepData, verifyIfExists } from './cep';

const praca = {
  street: 'Praça da Sé',
  neighborhood: 'Sé',
  state: 'SP',
  city: 'São Paulo',
};
const asked = () => sandbox.requests('GET').map(({ route }) => route.replace('GET ', ''));

test('the first service is queried with the postal code as typed', async () => {
  await expect(fetchCepData('01001-000')).resolves.toEqual({ ...praca, zipCode: '01001-000' });
  expect(asked()).toEqual(['/viacep/ws/01001-000/json/']);
  expect(sandbox.requests()[0]!.headers).not.toHaveProperty('authorization');
});

test.each([
  ['doesn’t know it', { status: 200, body: { erro: 'true' } }],
  ['fails', { status: 500 }],
  ['answers with a page', { status: 200, body: '<html>Bem-vindo ao Wi-Fi</html>' }],
  ['hangs up', { loseAnswer: true }],
])('the second service is queried when the first %s', async (_, fault) => {
  sandbox.fault('/viacep', fault);
  await expect(fetchCepData('01001000')).resolves.toEqual({ ...praca, zipCode: '01001000' });
  expect(asked()).toEqual(['/viacep/ws/01001000/json/', '/brasilapi/api/cep/v2/01001000']);
});

test(
  'the second service is queried soon when the first stays silent',
  async () => {
    const limit = jest.replaceProperty(SHORT_LIMIT, 'timeout', 100);
    sandbox.hold('/viacep');
    await expect(fetchCepData('01001000')).resolves.toEqual({ ...praca, zipCode: '01001000' });
    limit.restore();
  },
  LIMIT.timeout,
);

test('a postal code is not found when both services fail', async () => {
  await expect(fetchCepData('99999-999')).rejects.toThrow('CEP não encontrado.');
  await expect(verifyIfExists('99999-999')).resolves.toBe(false);
  await expect(verifyIfExists('01001-000')).resolves.toBe(true);
});

test('the input cannot change the request path', async () => {
  await expect(verifyIfExists('../x?a#b')).resolves.toBe(false);
  expect(asked()).toEqual([
    '/viacep/ws/..%2Fx%3Fa%23b/json/',
    '/brasilapi/api/cep/v2/..%2Fx%3Fa%23b',
  ]);
});
