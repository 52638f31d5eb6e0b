import { buildSettings } from '@/config/environmentConstants';
import type { CustomerRecord } from '@/services/customers/masterData';
import {
  type BusinessType,
  businessTypeOf,
  type ClientPrefill,
} from '@/services/tickets/protocolRecords';
import { extractNumbers, formatPhone } from '@/utils/formatters';
import { validateCNPJ, validateCPF, validateName, validatePhone } from '@/utils/validators';

export const CONTACT_FIELDS = ['name', 'document', 'email', 'phone'] as const;
export type ContactField = (typeof CONTACT_FIELDS)[number];
export type Contact = Record<ContactField, string>;

export const TAX_NUMBERS = {
  B2C: { name: 'CPF', digits: 11, isValid: validateCPF },
  B2B: { name: 'CNPJ', digits: 14, isValid: validateCNPJ },
};

/** Looser than `validateEmail`. */
const isEmail = (text: string) =>
  /^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(text) && text.split('.').at(-1)!.length >= 2;

/** The field's error text, or '' when the value passes. */
export function fieldError(field: ContactField, value: string, type: BusinessType): string {
  const isEmpty = !value.trim();
  switch (field) {
    case 'name':
      if (isEmpty) return 'Nome é obrigatório';
      return validateName(value) ? '' : 'Digite nome e sobrenome';
    case 'email':
      if (isEmpty) return 'Email é obrigatório';
      return isEmail(value) ? '' : `Digite um email válido (ex: ${buildSettings.SAMPLE_EMAIL})`;
    case 'document': {
      const { name, digits, isValid } = TAX_NUMBERS[type];
      if (isEmpty) return `${name} é obrigatório`;
      if (value.length !== digits) return `${name} deve ter ${digits} dígitos`;
      return isValid(value) ? '' : `${name} inválido`;
    }
    case 'phone':
      return isEmpty || validatePhone(value) ? '' : 'Telefone deve ter pelo menos 10 dígitos';
  }
}

/** What a field keeps of a typed text. */
export function cleanTyped(field: ContactField, text: string, type: BusinessType): string {
  if (field === 'name') return text.replace(/[^\p{L}\s'-]/gu, '');
  if (field === 'document') return extractNumbers(text).slice(0, TAX_NUMBERS[type].digits);
  if (field === 'phone') return extractNumbers(text) && formatPhone(text);
  return text;
}

export function contactOfCustomer(customer: CustomerRecord | ''): Contact {
  const { firstName, lastName, email, phone, document, corporateDocument } = customer || {};
  const type = businessTypeOf(customer);
  const taxNumber = (type === 'B2B' && corporateDocument) || document;
  return {
    name: `${firstName ?? ''} ${lastName ?? ''}`.trim(),
    document: cleanTyped('document', taxNumber ?? '', type),
    email: email ?? '',
    phone: cleanTyped('phone', phone ?? '', type),
  };
}

export const contactOfPrefill = (prefill: ClientPrefill, type: BusinessType): Contact => ({
  name: prefill.full_name ?? '',
  document: cleanTyped('document', String(prefill.document ?? ''), type),
  email: prefill.email ?? '',
  phone: cleanTyped('phone', String(prefill.phone ?? ''), type),
});
