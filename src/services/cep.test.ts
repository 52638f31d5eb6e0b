import { fetchCepData, verifyIfExists } from './cep';

const praca = {
  street: 'Praça da Sé',
  neighborhood: 'Sé',
  state: 'SP',
  city: 'São Paulo',
};
const asked = () => sandbox.requests('GET').map(({ route }) => route.replace('GET ', ''));

test('the first service answers for a postal code as it was typed', async () => {
  await expect(fetchCepData('01001-000')).resolves.toEqual({ ...praca, zipCode: '01001-000' });
  expect(asked()).toEqual(['/viacep/ws/01001-000/json/']);
  expect(sandbox.requests()[0]!.headers).not.toHaveProperty('authorization');
});

test.each([
  ['doesn’t know it', { status: 200, body: { erro: 'true' } }],
  ['fails', { status: 500 }],
  ['answers with a page', { status: 200, body: '<html>Bem-vindo ao Wi-Fi</html>' }],
  ['hangs up', { loseAnswer: true }],
])('the second service is asked when the first %s', async (_, fault) => {
  sandbox.fault('/viacep', fault);
  await expect(fetchCepData('01001000')).resolves.toEqual({ ...praca, zipCode: '01001000' });
  expect(asked()).toEqual(['/viacep/ws/01001000/json/', '/brasilapi/api/cep/v2/01001000']);
});

test('a postal code that neither knows does not exist, whatever the cause', async () => {
  await expect(fetchCepData('99999-999')).rejects.toThrow('CEP não encontrado.');
  await expect(verifyIfExists('99999-999')).resolves.toBe(false);
  await expect(verifyIfExists('01001-000')).resolves.toBe(true);
});

test('what is typed never changes the address that is called', async () => {
  await expect(verifyIfExists('../x?a#b')).resolves.toBe(false);
  expect(asked()).toEqual([
    '/viacep/ws/..%2Fx%3Fa%23b/json/',
    '/brasilapi/api/cep/v2/..%2Fx%3Fa%23b',
  ]);
});
