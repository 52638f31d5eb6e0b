/*
 * Checks the CPF and birth date before they may be confirmed and sent.
 */
import { INCOMPLETE_CPF_MESSAGE } from '@/contexts/AgeVerification/ageTexts';
import { INVALID_CPF_MESSAGE } from '@/contexts/SignUp/signUpMessages';
import { parseBirthDate } from '@/utils/birthDate';
import { clock } from '@/utils/clock';
import { extractNumbers } from '@/utils/formatters';
import { object, string } from '@/utils/schema';
import { validateCPF } from '@/utils/validators';

/**
 * Counts digits only, so the mask's dots and dash don't matter: "161.803" has six.
 */
const isComplete = (cpf: string) => extractNumbers(cpf).length >= 11;

/**
 * Text that doesn't parse gives null and fails; a date equal to the present moment passes.
 */
function isPastDate(text: string): boolean {
  const date = parseBirthDate(text);
  return date !== null && date.getTime() <= clock.now();
}

/**
 * Each test lets through what an earlier rule already reports, so a field has one message at a
 * time. Empty text fails `required` alone, six digits fail `complete` alone, and eleven equal
 * digits get as far as `cpf`.
 */
export const ageFormRules = object({
  document: string()
    .required('CPF é obrigatório.')
    .test('complete', INCOMPLETE_CPF_MESSAGE, (text) => !text || isComplete(text))
    .test('cpf', INVALID_CPF_MESSAGE, (text) => !isComplete(text) || validateCPF(text)),
  birthDate: string()
    .required('Data de nascimento é obrigatória.')
    .test('date', 'Data inválida.', (text) => !text || isPastDate(text)),
});
