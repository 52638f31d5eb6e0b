/*
 * Checks the rules of both form steps as one table, where each row gives a field, a typed text and
 * the expected message, or `undefined` when the text is valid.
 */
import { accountStepRules, cpfStepRules } from './signUpRules';

/**
 * The two schemas share no field, so joining them lets one loop test both.
 */
const rules = cpfStepRules.concat(accountStepRules(['descartavel.com']));

test.each([
  ['firstName', ' João Ângelo ', undefined],
  ['firstName', '   ', 'Nome é obrigatório.'],
  ['lastName', 'Lima 2', 'Caracteres Inválidos.'],
  ['lastName', 'Li÷ma', 'Caracteres Inválidos.'],
  ['lastName', 'Li×ma', 'Caracteres Inválidos.'],
  ['document', '', 'CPF é obrigatório.'],
  ['document', '111.111.111-11', 'CPF inválido.'],
  ['birthDate', '01/01/1900', undefined],
  ['birthDate', '31/12/1899', 'Data inválida.'],
  ['birthDate', '31/02/2000', 'Data inválida.'],
  ['birthDate', '10/06/95', 'Data inválida.'],
  ['email', '', 'Email é obrigatório.'],
  ['email', 'lia@exemplo.c', 'Email inválido.'],
  ['email', 'lia@DESCARTAVEL.com', 'Este e-mail não pode ser cadastrado.'],
  ['email', 'descartavel.com@exemplo.com', undefined],
  ['phone', '', 'Telefone é obrigatório.'],
  ['phone', '(11)98765-43', 'Telefone Inválido.'],
  ['phone', '(11)34567-890', undefined],
])('%s "%s": %s', async (field, text, message) => {
  // With `abortEarly` off, all failed rules report, so a row also proves that its text gives one
  // message and not two.
  const errors = await rules.validateAt(field, { [field]: text }, { abortEarly: false }).then(
    () => [],
    (error) => error.errors,
  );
  expect(errors).toEqual(message ? [message] : []);
});
