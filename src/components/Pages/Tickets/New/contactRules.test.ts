import { cleanTyped, contactOfCustomer, fieldError } from './contactRules';

test.each([
  ['name', ' ', 'B2C', 'Nome é obrigatório'],
  ['name', 'Maria ', 'B2C', 'Digite nome e sobrenome'],
  ['email', 'joão@a.b.c', 'B2C', 'Digite um email válido (ex: nome@exemplo.com.br)'],
  ['email', 'joão@a.br', 'B2C', ''],
  ['document', '', 'B2B', 'CNPJ é obrigatório'],
  ['document', '10293847541', 'B2B', 'CNPJ deve ter 14 dígitos'],
  ['document', '10293847000165', 'B2B', ''],
  ['document', '10293847542', 'B2C', 'CPF inválido'],
  ['phone', '', 'B2C', ''],
  ['phone', '(11) 9000-000', 'B2C', 'Telefone deve ter pelo menos 10 dígitos'],
] as const)('the %s %j of a %s customer gives %j', (field, value, type, error) => {
  expect(fieldError(field, value, type)).toBe(error);
});

test.each([
  ['name', "Zoë 2 D'Ávila-李.", "Zoë  D'Ávila-李"],
  ['document', '102.938.475-419', '10293847541'],
  ['phone', '11987654321', '(11) 98765-4321'],
  ['phone', '(', ''],
] as const)('the typed %s %j becomes %j', (field, typed, kept) => {
  expect(cleanTyped(field, typed, 'B2C')).toBe(kept);
});

test('the contact of a company has its CNPJ, not the CPF of its representative', () => {
  const company = { document: '14142135651', corporateDocument: '10.293.847/0001-65' };
  expect(contactOfCustomer({ ...company, isCorporate: true }).document).toBe('10293847000165');
  expect(contactOfCustomer(company).document).toBe('14142135651');
});
