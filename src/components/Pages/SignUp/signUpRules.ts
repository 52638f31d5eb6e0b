/*
 * Holds the validation rules of the two form steps. The CPF rules are fixed, while the account
 * rules are built from the list of blocked domains. The custom CPF and date tests let empty text
 * pass, so that an empty field shows only its "required" message.
 */
import { BLOCKED_EMAIL_MESSAGE, INVALID_CPF_MESSAGE } from '@/contexts/SignUp/signUpMessages';
import { parseBirthDate } from '@/utils/birthDate';
import { personName } from '@/utils/personName';
import { object, string } from '@/utils/schema';
import { REGISTRATION_PHONE_PATTERN, validateCPF } from '@/utils/validators';

export const cpfStepRules = object({
  firstName: personName('Nome é obrigatório.'),
  lastName: personName('Sobrenome é obrigatório.'),
  document: string()
    .required('CPF é obrigatório.')
    .test('cpf', INVALID_CPF_MESSAGE, (text) => !text || validateCPF(text)),
  birthDate: string()
    .required('Data de nascimento é obrigatória.')
    .test('date', 'Data inválida.', (text) => !text || parseBirthDate(text) !== null),
});

const domainOf = (email: string) => /@([^@]*)$/.exec(email)?.[1]?.trim().toLowerCase() ?? '';

/**
 * Without a list, no domain is blocked. Entries are compared in lower case, as `domainOf` returns
 * them.
 */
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
