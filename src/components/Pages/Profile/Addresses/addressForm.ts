import type { CepAddress } from '@/services/cep/cep';
import type { AddressRecord } from '@/services/customers/masterData';
import { extractNumbers } from '@/utils/formatters';
import { type InferType, object, string } from '@/utils/schema';
import { fillUntouched } from '@/utils/fillUntouched';

const INVALID = 'Caracteres inválidos.';
const ADDRESS_TEXT = /^[A-Za-z0-9ÁÉÍÓÚáéíóúÂÊÎÔÛâêîôûÀÈÌÒÙàèìòùÄËÏÖÜäëïöüÃÕãõÇç,\s]*$/;
const PLACE_NAME = /^[A-Za-zÀ-Úà-ú\s]*$/;
const DIGITS = /^\d*$/;

const required = (message: string, allowed: RegExp) =>
  string().required(message).matches(allowed, INVALID);
const optional = string().nullable().matches(ADDRESS_TEXT, INVALID);

/** The other fields of an edited record pass through unchanged. */
export const addressRules = object({
  addressName: required('Nome do endereço é obrigatório.', ADDRESS_TEXT).trim(),
  receiverName: required('Destinatário é obrigatório.', ADDRESS_TEXT),
  zipCode: required('CEP é obrigatório.', DIGITS).matches(/^\d{5}-?\d{3}$/, 'CEP inválido.'),
  street: required('Endereço é obrigatório.', ADDRESS_TEXT).trim(),
  number: required('Número é obrigatório.', DIGITS),
  complement: optional,
  reference: optional,
  neighborhood: required('Bairro é obrigatório.', ADDRESS_TEXT).trim(),
  state: required('Estado é obrigatório.', PLACE_NAME).trim(),
  city: required('Cidade é obrigatório.', PLACE_NAME).trim(),
});

export type AddressValues = InferType<typeof addressRules>;

const NEW_ADDRESS = {
  addressType: 'residencial',
  addressName: 'Casa',
  receiverName: '',
  zipCode: '',
  street: '',
  number: '',
  complement: '',
  reference: '',
  neighborhood: '',
  state: '',
  city: '',
  userId: '',
};

export function startingValues(ad?: AddressRecord): AddressValues {
  if (!ad) return NEW_ADDRESS;
  const zipCode = extractNumbers(ad.postalCode);
  return { ...ad, zipCode, complement: ad.complement ?? '' } as AddressValues;
}

/**
 * What a CEP lookup fills in. The details of the house survive only for the stored CEP, and whatever
 * was typed since the lookup started stays.
 */
export function withCepAddress(
  values: AddressValues,
  { before, found, ad }: { before: AddressValues; found: CepAddress; ad?: AddressRecord },
): AddressValues {
  const isStoredCep = values.zipCode === extractNumbers(ad?.postalCode);
  const filled = {
    addressType: 'residencial',
    street: found.street ?? '',
    neighborhood: found.neighborhood ?? '',
    state: found.state ?? '',
    city: found.city ?? '',
    ...(!isStoredCep && { number: '', complement: '', reference: '' }),
    ...(!isStoredCep && ad && { geoCoordinates: [] }),
  };
  return fillUntouched(values, before, filled);
}
