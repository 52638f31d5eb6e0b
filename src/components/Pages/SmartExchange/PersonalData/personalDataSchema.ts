/*
 * Defines the rules and messages of the personal data form. The form hook uses the schema as its
 * resolver and takes the field names from it, and the type of the values is inferred from it.
 * Validation is asynchronous, because the CEP rule asks a service whether the code exists.
 */
import { verifyIfExists } from '@/services/cep/cep';
import { type InferType, object, string } from '@/utils/schema';
import { validateCPF } from '@/utils/validators';

const INVALID = 'Caracteres inválidos.';
/**
 * The ranges À-Ú and à-ú follow character codes and so take in × (U+00D7) and ÷ (U+00F7). The
 * `name` field excludes these two with a test of its own.
 */
const LETTERS = /^[a-zA-ZÀ-Úà-ú\s]+$/;

/**
 * Trimming comes first, so a value of spaces becomes empty and fails as missing.
 */
const trimmed = (required: string) => string().trim().required(required);

export const personalDataSchema = object({
  name: trimmed('Nome é obrigatório.')
    .matches(LETTERS, 'Caracteres Inválidos.')
    .test('caracteres-invalidos', 'Caracteres Inválidos.', (name) => !/[×÷]/.test(name)),
  email: string().trim().email('Email inválido.').required('Email é obrigatório.'),
  document: string()
    .required('CPF é obrigatório.')
    .matches(/\d{3}\.?\d{3}\.?\d{3}-?\d{2}$/, 'CPF inválido.')
    .test('validar-cpf', 'CPF inválido.', validateCPF),
  phone: string()
    .required('Telefone é obrigatório.')
    .matches(/\(?\d{2}\)?\d{5}-?\d{3,4}$/, 'Telefone Inválido.'),
  zipCode: string()
    .required('CEP é obrigatório.')
    .matches(/^\d{5}-?\d{3}$/, 'CEP inválido.')
    .test('cep-existe', 'CEP inválido ou inexistente', (cep) => !!cep && verifyIfExists(cep)),
  street: trimmed('Rua é obrigatória.').matches(/^[a-zA-ZÀ-Úà-ú\s\dª]+$/, INVALID),
  number: string()
    .required('Número é obrigatório.')
    .matches(/^[\w-]+$/, 'Número inválido.'),
  complement: string()
    .default('')
    .matches(/^[a-zA-ZÀ-Úà-ú\s\d,]*$/, INVALID),
  neighborhood: trimmed('Bairro é obrigatório.').matches(LETTERS, INVALID),
  city: trimmed('Cidade é obrigatória.').matches(LETTERS, INVALID),
  state: trimmed('UF é obrigatório.').length(2, 'UF deve ter 2 letras.').matches(LETTERS, INVALID),
  serial: string().required('Número de série é obrigatório.'),
});

/**
 * Follows the schema, so renaming a field there surfaces as type errors in the form's field table
 * and in the payload.
 */
export type PersonalDataValues = InferType<typeof personalDataSchema>;
