import type { CartProducts } from '@/contexts/Cart/useCartProducts';
import type { CustomerRecord } from '@/services/customers/masterData';

const PERSON = ['firstName', 'lastName', 'document', 'phone', 'birthDate'] as const;
const COMPANY = [
  'corporateDocument',
  'corporateName',
  'tradeName',
  'stateRegistration',
  'businessPhone',
] as const;

export function isIncomplete(customer: CustomerRecord | ''): boolean {
  if (!customer || !customer.email) return true;
  return (customer.isCorporate ? COMPANY : PERSON).some((field) => !customer[field]);
}

/** Whether the delivery choice or required customer data is missing. */
export const checkIfDisabled = (
  customer: CustomerRecord | '',
  choice: CartProducts['shippingAddress'],
): boolean => choice === '' || isIncomplete(customer);
