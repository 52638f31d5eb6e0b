/*
 * Checks the messages of the personal data schema one field at a time. Each row puts one value
 * into an otherwise empty form, runs it through the resolver type used by the real form, and
 * compares the message for that field.
 */
import { yupResolver } from '@hookform/resolvers/yup';
import { personalDataSchema } from './personalDataSchema';

/**
 * The names come from the schema, so a new field is included. The other empty fields may fail as
 * well, but their errors are ignored.
 */
const EMPTY = Object.fromEntries(Object.keys(personalDataSchema.fields).map((name) => [name, '']));

// An expected `undefined` means that the value is accepted. Where a value breaks several rules,
// the row fixes which message wins: "1" as `state` is too short and not a letter, and the length
// is reported.
test.each([
  ['name', '  ', 'Nome é obrigatório.'],
  ['name', 'Ana × Bia', 'Caracteres Inválidos.'],
  ['email', '', 'Email é obrigatório.'],
  ['email', 'ana@', 'Email inválido.'],
  ['document', '', 'CPF é obrigatório.'],
  ['document', '577.215.664-02', 'CPF inválido.'],
  ['phone', '(11)98765-43', 'Telefone Inválido.'],
  ['phone', '(11)98765-432', undefined],
  ['zipCode', '', 'CEP é obrigatório.'],
  ['zipCode', '01310-10', 'CEP inválido.'],
  ['zipCode', '00000-000', 'CEP inválido ou inexistente'],
  ['street', '2ª Travessa ×', undefined],
  ['street', 'Av. Paulista', 'Caracteres inválidos.'],
  ['number', '10 A', 'Número inválido.'],
  ['complement', 'Apto 1, fundos', undefined],
  ['state', '', 'UF é obrigatório.'],
  ['state', '1', 'UF deve ter 2 letras.'],
  ['serial', '  ', undefined],
])('%s "%s": %s', async (name, value, message) => {
  const { errors } = await yupResolver(personalDataSchema)(
    { ...EMPTY, [name]: value } as never,
    undefined,
    { fields: {}, shouldUseNativeValidation: false },
  );
  expect(errors[name as 'name']?.message).toBe(message);
});
