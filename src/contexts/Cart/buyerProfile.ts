import { useCartProducts, whileLoadingCart } from './useCartProducts';
import { storeForm } from './currentCart';
import { inTurn } from './turns';
import type { CustomerRecord } from '@/services/customers/masterData';
import {
  postClientProfile,
  type ClientProfile,
  type OrderForm,
} from '@/services/checkout/orderForm';
import { onCustomerLeft, useCurrentCustomer } from '@/services/session/currentCustomer';
import { differs } from '@/utils/differs';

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

/**
 * The cart that a customer has left on the device. The platform keeps his profile and addresses on
 * it until the next customer's profile is posted, and it need not say whose they are.
 */
let leftCart: string | undefined;
onCustomerLeft(() => (leftCart = useCartProducts.getState().cartId));

/** Whether the profile on a cart is another customer's. */
export const hasOtherBuyer = (
  { orderFormId, clientProfileData }: OrderForm,
  customer = useCurrentCustomer.getState(),
): boolean =>
  (orderFormId !== undefined && orderFormId === leftCart) ||
  differs(clientProfileData?.email, customer);

/** Posts the buyer's profile to the order form. Resolves to whether the platform has taken it. */
export async function addUserData(customer: CustomerRecord): Promise<boolean> {
  const { cartId } = useCartProducts.getState();
  if (!cartId) return false;
  try {
    await whileLoadingCart(() =>
      inTurn(async () => storeForm(await postClientProfile(cartId, clientProfile(customer)))),
    );
    if (leftCart === cartId) leftCart = undefined;
    return true;
  } catch {
    return false;
  }
}
