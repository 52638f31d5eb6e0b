import {
  addressRules,
  startingValues as addressValues,
  withCepAddress,
} from './Addresses/addressForm';
import { personalDataLines } from './PersonalData/personalDataLines';
import { profileRules, recordToSave, startingValues } from './PersonalDataForm/profileForm';
import { clock } from '@/utils/clock';
import { formatToDate } from '@/utils/formatters';
import type { AnyObjectSchema, ValidationError } from '@/utils/schema';

const person = {
  id: 'C1',
  email: 'ana@exemplo.com',
  firstName: 'Ana',
  lastName: 'Souza',
  document: '102.938.475-41',
  phone: '11911112222',
  homePhone: '+55(11)98765-4321',
  birthDate: '1990-05-17T00:00:00',
  isSMSOptIn: true,
};

const company = {
  email: 'loja@exemplo.com',
  isCorporate: true,
  corporateDocument: '10.293.847/0001-65',
  corporateName: 'Loja Ltda.',
  tradeName: 'Loja',
  stateRegistration: 'Isento',
  businessPhone: '+5511900000000',
};

/** The message that the form would show first, validated as the form's resolver does. */
const firstMessage = (rules: AnyObjectSchema, values: object) =>
  rules.validate(values, { abortEarly: false }).then(
    () => undefined,
    (error: ValidationError) => error.inner[0]?.message,
  );

function eighteenYearsAgo(laterDays: number): string {
  const date = new Date(clock.now());
  date.setFullYear(date.getFullYear() - 18, date.getMonth(), date.getDate() + laterDays);
  return formatToDate(date);
}

test.each([
  [person, { document: '' }, 'CPF é obrigatório.'],
  [person, { document: '102.938.475-42' }, 'CPF inválido.'],
  [person, { firstName: '  ' }, 'Nome é obrigatório.'],
  [person, { lastName: 'José da Silva' }, undefined],
  [person, { lastName: 'A×B' }, 'Caracteres Inválidos.'],
  [person, { birthDate: '' }, 'Data de nascimento é obrigatória.'],
  [person, { birthDate: '29/02/2001' }, 'Data inválida.'],
  [person, { birthDate: '31/12/1899' }, 'Data inválida.'],
  [person, { birthDate: '01/01/19' }, 'Data inválida.'],
  [person, { birthDate: '01/01/1900' }, undefined],
  [person, { birthDate: eighteenYearsAgo(1) }, 'Você precisa ter pelo menos 18 anos.'],
  [person, { birthDate: eighteenYearsAgo(-1) }, undefined],
  [{ ...person, ageVerificationStatus: 'verified' }, { birthDate: eighteenYearsAgo(1) }, undefined],
  [{ ...person, ageVerificationStatus: 'blocked' }, { birthDate: '', document: '' }, undefined],
  // A verification locks only what the record holds.
  [{ ...person, ageVerificationStatus: 'verified', document: null }, {}, 'CPF é obrigatório.'],
  [{ ...person, ageVerificationStatus: 'verified', document: '102.***' }, {}, 'CPF é obrigatório.'],
  [
    { ...person, ageVerifiedDocument: '10293847541', birthDate: null },
    {},
    'Data de nascimento é obrigatória.',
  ],
  [
    { ...person, ageVerificationStatus: 'verified', birthDate: null },
    { birthDate: eighteenYearsAgo(1) },
    undefined,
  ],
  [person, { phone: '(11)98765' }, 'Telefone Inválido.'],
  [company, {}, undefined],
  [company, { corporateDocument: '10.293' }, 'CNPJ inválido'],
  [company, { corporateDocument: '10293847000166' }, 'O CNPJ é inválido.'],
  [
    company,
    { disableStateRegistration: false, stateRegistration: '' },
    'Inscrição estadual é obrigatório.',
  ],
])('personal data rules, case %#', async (record, typed, message) => {
  const values = { ...startingValues(record), ...typed };
  expect(await firstMessage(profileRules(record), values)).toBe(message);
});

test.each([
  [{}, undefined],
  [{ zipCode: '' }, 'CEP é obrigatório.'],
  [{ zipCode: '0131010' }, 'CEP inválido.'],
  [{ zipCode: '01310-10' }, 'Caracteres inválidos.'],
  [{ complement: 'Ap. 3' }, 'Caracteres inválidos.'],
  [{ street: '  ' }, 'Endereço é obrigatório.'],
  [{ receiverName: ' ', state: 's' }, undefined],
  [{ city: 'Rio 2' }, 'Caracteres inválidos.'],
  [{ neighborhood: null }, 'Bairro é obrigatório.'],
])('address rules: %j', async (typed, message) => {
  const stored = addressValues({
    ...{ addressName: 'Casa', receiverName: 'Ana', postalCode: '01310-100', street: 'Rua Três, A' },
    ...{ number: '1', complement: null, reference: null },
    ...{ neighborhood: 'Sé', state: 'SP', city: 'São Paulo' },
  });
  expect(await firstMessage(addressRules, { ...stored, ...typed })).toBe(message);
});

test.each(['+55 11 98765-4321', '(11) 98765-4321', '5511987654321', '+5511987654321'])(
  'the stored phone %s is valid, and gets the country code once',
  async (phone) => {
    const values = startingValues({ ...person, homePhone: phone });
    expect(await firstMessage(profileRules(person), values)).toBeUndefined();
    expect(recordToSave(values, person).phone).toBe('+5511987654321');

    const companyValues = startingValues({ ...company, businessPhone: phone });
    expect(await firstMessage(profileRules(company), companyValues)).toBeUndefined();
    expect(recordToSave(companyValues, company).businessPhone).toBe('11987654321');
  },
);

test.each([
  ['110.042.490.114', '110042490114'],
  ['ISENTO', 'Isento'],
])('the stored state registration %s is saved as %s', async (stateRegistration, saved) => {
  const values = startingValues({ ...company, stateRegistration });
  expect(await firstMessage(profileRules(company), values)).toBeUndefined();
  expect(recordToSave(values, company).stateRegistration).toBe(saved);
});

test('a company is saved without the empty phones and birth date', () => {
  const record = recordToSave(startingValues(company), company);
  expect(record).toMatchObject({
    corporateDocument: '10293847000165',
    documentType: 'cnpj',
    stateRegistration: 'Isento',
    businessPhone: '11900000000',
  });
  for (const field of ['id', 'phone', 'homePhone', 'birthDate']) {
    expect(record).not.toHaveProperty(field);
  }
});

test('a person is listed with one phone, and a company without personal fields', () => {
  const listed = (record: object) => personalDataLines(record).map(({ value }) => value);
  expect(listed({ ...person, tradeName: 'Loja' }).slice(3)).toEqual([
    '102.938.475-41',
    '(11)98765-4321',
    '17/05/1990',
  ]);
  expect(listed({ ...person, ...company })).toEqual([
    'loja@exemplo.com',
    '10.293.847/0001-65',
    'Loja Ltda.',
    'Loja',
    'Isento',
    '11900000000',
  ]);
});

test('a slow CEP lookup keeps what was typed since it started', () => {
  const before = { ...addressValues(), zipCode: '01310100', number: '1', complement: 'Casa' };
  const values = { ...before, number: '900' };
  expect(withCepAddress(values, { before, found: { city: 'São Paulo' } })).toMatchObject({
    number: '900',
    complement: '',
    city: 'São Paulo',
  });
});

test('an address that moves keeps neither its number nor its coordinates', () => {
  const ad = { postalCode: '01310-100', number: '900', geoCoordinates: [-46.6, -23.5] };
  const before = { ...addressValues(ad), zipCode: '80020310' };
  const moved = withCepAddress(before, { before, found: { city: 'Curitiba' }, ad });
  expect(moved).toMatchObject({ city: 'Curitiba', number: '', geoCoordinates: [] });
});
