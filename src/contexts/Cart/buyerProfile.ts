import { useCartProducts, whileLoadingCart } from './useCartProducts';
import { storeForm } from './currentCart';
import { inTurn } from './turns';
import type { CustomerRecord } from '@/services/customers/masterData';
import { postClientProfile, type ClientProfile } from '@/services/checkout/orderForm';

export function clientProfile(customer: CustomerRecord): ClientProfile {
  const documentType = customer.documentType || (customer.isCorporate ? 'cnpj' : 'cpf');
  return {
    email: customer.email,
    firstName: customer.firstName,
    lastName: customer.lastName,
    phone: customer.phone,
    documentType,
    document: documentType === 'cpf' ? customer.document : customer.corporateDocument,
    corporateName: customer.corporateName || '',
    tradeName: customer.tradeName || '',
    corporateDocument: customer.corporateDocument || '',
    stateInscription: customer.stateRegistration || '',
    corporatePhone: customer.businessPhone || '',
    isCorporate: customer.isCorporate ?? false,
  };
}

/** Posts the buyer's profile to the order form. Failures are ignored. */
export async function addUserData(customer: CustomerRecord): Promise<void> {
  const { cartId } = useCartProducts.getState();
  if (!cartId) return;
  await whileLoadingCart(() =>
    inTurn(async () => storeForm(await postClientProfile(cartId, clientProfile(customer)))),
  ).catch(() => undefined);
}
