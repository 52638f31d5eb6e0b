import type { CustomerRecord } from '@/services/customers/masterData';
import { formatDateOnly, withoutCountryCode } from '@/utils/formatters';

type Field = keyof CustomerRecord;

/** Fields without a label are never listed. */
const PERSONAL_DATA_LABELS: Partial<Record<Field, string>> = {
  email: 'E-mail',
  firstName: 'Nome',
  lastName: 'Sobrenome',
  document: 'CPF',
  phone: 'Telefone',
  homePhone: 'Telefone',
  birthDate: 'Data de nascimento',
  corporateDocument: 'CNPJ',
  corporateName: 'Razão Social',
  tradeName: 'Nome Fantasia',
  stateRegistration: 'Inscrição Estadual',
  businessPhone: 'Telefone corporativo',
};

const CORPORATE_HIDDEN_KEYS: Field[] = [
  'firstName',
  'lastName',
  'document',
  'phone',
  'homePhone',
  'birthDate',
];

const PERSON_HIDDEN_KEYS: Field[] = [
  'corporateDocument',
  'corporateName',
  'tradeName',
  'stateRegistration',
  'businessPhone',
];

/** The labelled values that the personal data screen lists, in the record's field order. */
export function personalDataLines(record: CustomerRecord): { label: string; value: string }[] {
  const hidden = record.isCorporate ? CORPORATE_HIDDEN_KEYS : PERSON_HIDDEN_KEYS;
  return (Object.keys(record) as Field[]).flatMap((field) => {
    const label = PERSONAL_DATA_LABELS[field];
    const isSecondPhone = field === 'phone' && record.homePhone;
    if (!label || !record[field] || hidden.includes(field) || isSecondPhone) return [];
    const text = String(record[field]);
    return {
      label,
      value: field === 'birthDate' ? formatDateOnly(text) : withoutCountryCode(text),
    };
  });
}
