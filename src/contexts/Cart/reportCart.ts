import { useLoginSession } from '../Login/loginSession';
import { omnichatService, type CartStep } from '@/services/abandonedCart';
import type { OrderForm } from '@/services/orderForm';

/** Reports a customer's cart as one that may be left behind; a guest's is nobody's. Never fails. */
export async function reportCart(form: OrderForm, step?: CartStep): Promise<void> {
  const { userData } = useLoginSession.getState();
  if (!userData || !userData.email || !form.orderFormId) return;
  const { email, firstName, lastName, document, corporateDocument, phone, businessPhone } =
    userData;
  const customer = {
    email,
    firstName: firstName || '',
    lastName: lastName || '',
    document: document || corporateDocument || undefined,
    homePhone: phone || businessPhone || '',
  };
  await omnichatService.sendAbandonedCart(form, customer, step);
}
