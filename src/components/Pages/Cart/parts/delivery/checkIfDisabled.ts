import type { ShippingAddress } from '@/contexts/Login/loginSession';
import type { CustomerRecord } from '@/services/masterData';

const PERSON = ['firstName', 'lastName', 'document', 'phone', 'birthDate'] as const;
const COMPANY = [
  'corporateDocument',
  'corporateName',
  'tradeName',
  'stateRegistration',
  'businessPhone',
] as const;

/** Both an empty string and an empty object mean that no delivery option is chosen. */
export const isChosen = (choice: ShippingAddress): boolean => Object.keys(choice).length > 0;

export function isIncomplete(customer: CustomerRecord | ''): boolean {
  if (!customer || !customer.email) return true;
  return (customer.isCorporate ? COMPANY : PERSON).some((field) => !customer[field]);
}

/** Whether the delivery choice or required customer data is missing. */
export const checkIfDisabled = (customer: CustomerRecord | '', choice: ShippingAddress): boolean =>
  !isChosen(choice) || isIncomplete(customer);
