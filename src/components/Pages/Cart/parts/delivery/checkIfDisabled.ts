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

/** Whether a way of delivery is chosen: both an empty text and an empty record mean none. */
export const isChosen = (choice: ShippingAddress): boolean => Object.keys(choice).length > 0;

export function isIncomplete(customer: CustomerRecord | ''): boolean {
  if (!customer || !customer.email) return true;
  return (customer.isCorporate ? COMPANY : PERSON).some((field) => !customer[field]);
}

/** Whether something is still missing before the cart can be paid. */
export const checkIfDisabled = (customer: CustomerRecord | '', choice: ShippingAddress): boolean =>
  !isChosen(choice) || isIncomplete(customer);
