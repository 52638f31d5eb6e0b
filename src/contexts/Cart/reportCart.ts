import { useLoginSession } from '../Login/loginSession';
import { isGuest } from './isGuest';
import { omnichatService, type CartStep } from '@/services/checkout/abandonedCart';
import type { OrderForm } from '@/services/checkout/orderForm';

/**
 * Sends the abandoned-cart event for a logged-in customer, none for a guest. Returns at once: the
 * shopper never waits for the marketing services.
 */
export function reportCart(form: OrderForm, step?: CartStep): void {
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
  void omnichatService.sendAbandonedCart(form, customer, step);
}

/**
 * Reports a cart as emptied. At app start the customer's record may still be loading: the event
 * waits for it, and is dropped if the stored session turns out to be over.
 */
export function reportEmptiedCart(form: OrderForm): void {
  let isPending = true;
  const unsubscribe = useLoginSession.subscribe(sendIfCustomerIsKnown);
  void sendIfCustomerIsKnown();

  async function sendIfCustomerIsKnown(): Promise<void> {
    const isKnown = useLoginSession.getState().userData || (await isGuest().catch(() => true));
    if (!isKnown || !isPending) return;
    isPending = false;
    unsubscribe();
    reportCart({ ...form, items: [], value: 0 });
  }
}
