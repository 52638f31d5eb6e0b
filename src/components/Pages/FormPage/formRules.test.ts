/*
 * Checks the answer rules through the schema they build, one field at a time, and the header's
 * height at its limits.
 */
import { getSchemaFormAnswers, headerHeight, inputName } from './formRules';

test.each([
  ['name', true, 'Jo', 'Nome deve ter pelo menos 3 caracteres'],
  ['email', true, 'ana@', 'E-mail inválido'],
  ['email', false, 'ana@', undefined],
  [
    'phone_number',
    true,
    '(11) 9876-543',
    'Telefone deve ser um número válido no formato (XX) XXXXX-XXXX',
  ],
  ['phone', true, '1', undefined],
  ['address.city', true, '', 'Campo é obrigatório'],
])('the field %s (required: %p) with %p gives %p', async (field, required, text, message) => {
  // The answer is stored under the input's name, so "address.city" is validated as
  // "address_46city".
  const error = await getSchemaFormAnswers([{ field, required }])
    .validate({ [inputName(field)]: text })
    .then(
      () => undefined,
      (failure: Error) => failure.message,
    );
  expect(error).toBe(message);
});

// The size changes at 186 and at 1000 pixels, so each limit is tested on both sides.
test("the header's height follows the image's natural height", () => {
  expect([185, 186, 999, 1000].map((height) => headerHeight(1080, height))).toEqual([
    232, 464, 464, 1144,
  ]);
});
