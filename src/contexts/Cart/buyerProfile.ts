import { useCartProducts, whileLoadingCart } from './useCartProducts';
import { cartAfter, storeForm } from './currentCart';
import { inTurn } from './turns';
import type { CustomerRecord } from '@/services/customers/masterData';
import {
  postClientProfile,
  type ClientProfile,
  type OrderForm,
} from '@/services/checkout/orderForm';
import { sameVisitor, useCurrentCustomer } from '@/services/session/currentCustomer';
import { differs } from '@/utils/differs';
import { withTimeout } from '@/utils/time';

/** The customer waits for this read after "Continuar" and after a login. */
const READ_LIMIT_MS = 5000;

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

/** Whether the profile on a cart is another customer's. */
export const hasOtherBuyer = (
  { orderFormId, clientProfileData }: OrderForm,
  customer = useCurrentCustomer.getState(),
): boolean =>
  (orderFormId !== undefined && orderFormId === useCartProducts.getState().leftCartId) ||
  differs(clientProfileData?.email, customer);

/** Posts the buyer's profile to the order form. Resolves to whether the platform has taken it. */
export async function addUserData(customer: CustomerRecord): Promise<boolean> {
  const { cartId } = useCartProducts.getState();
  if (!cartId) return false;
  const isSameVisitor = sameVisitor();
  try {
    await whileLoadingCart(() =>
      inTurn(async () => {
        if (!isSameVisitor()) throw new Error('The customer has left');
        const answer = await postClientProfile(cartId, clientProfile(customer));
        // The response may have no order form, and what the customer sees may have sold out since.
        const reading = withTimeout(cartAfter(answer, cartId), READ_LIMIT_MS);
        storeForm(await reading.catch(() => answer));
      }),
    );
    if (isSameVisitor() && useCartProducts.getState().leftCartId === cartId) {
      useCartProducts.setState({ leftCartId: undefined });
    }
    return true;
  } catch {
    return false;
  }
}
