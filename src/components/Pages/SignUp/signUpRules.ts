import { BLOCKED_EMAIL_MESSAGE, INVALID_CPF_MESSAGE } from '@/contexts/SignUp/signUpMessages';
import { parseBirthDate } from '@/utils/birthDate';
import { object, string } from '@/utils/schema';
import { REGISTRATION_PHONE_PATTERN, validateCPF } from '@/utils/validators';

/** Letters and spaces. The gaps in the accented ranges are the signs "×" and "÷". */
const NAME = /^[a-zA-Zà-öø-úÀ-ÖØ-Ú\s]*$/;

const name = (required: string) =>
  string().trim().required(required).matches(NAME, 'Caracteres Inválidos.');

export const cpfStepRules = object({
  firstName: name('Nome é obrigatório.'),
  lastName: name('Sobrenome é obrigatório.'),
  document: string()
    .required('CPF é obrigatório.')
    .test('cpf', INVALID_CPF_MESSAGE, (text) => !text || validateCPF(text)),
  birthDate: string()
    .required('Data de nascimento é obrigatória.')
    .test('date', 'Data inválida.', (text) => !text || parseBirthDate(text) !== null),
});

const domainOf = (email: string) => /@([^@]*)$/.exec(email)?.[1]?.trim().toLowerCase() ?? '';

export const accountStepRules = (blockedDomains: string[] = []) =>
  object({
    email: string()
      .email('Email inválido.')
      .required('Email é obrigatório.')
      .test('domain', BLOCKED_EMAIL_MESSAGE, (text) => !blockedDomains.includes(domainOf(text))),
    phone: string().required('Telefone é obrigatório.').matches(REGISTRATION_PHONE_PATTERN, {
      message: 'Telefone Inválido.',
      excludeEmptyString: true,
    }),
    password: string().required('Senha é obrigatória.'),
    passwordConfirm: string().required('Confirmação de senha é obrigatória.'),
  });
