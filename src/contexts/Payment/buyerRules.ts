import { isGift } from '../Cart/lineRules';
import type { CustomerRecord } from '@/services/masterData';
import type { OrderForm } from '@/services/orderForm';
import { getPurchaseRestriction } from '@/utils/ageRules';
import { getPurchaseBlockedMessage } from '@/utils/purchaseBlocked';

export const NOT_READY_TO_PAY = 'Confirme a entrega no carrinho antes de pagar.';

/** Why this user may not buy at all; undefined when nothing stands in the way. */
export function customerRefusal(userData: CustomerRecord | ''): string | undefined {
  if (!userData) return 'Acesse sua conta para finalizar a compra.';
  const restriction = getPurchaseRestriction(userData);
  if (restriction) return getPurchaseBlockedMessage(restriction);
  return userData.isCorporate ? 'Compras com CNPJ não são feitas pelo aplicativo.' : undefined;
}

/** The platform makes out the order to the profile on the cart, whoever is logged in. */
const isCartOf = (customer: string, { clientProfileData }: OrderForm): boolean =>
  customer !== '' && clientProfileData?.email?.toLowerCase() === customer;

/** A gift needs no choice, and neither does a line without options, such as a warranty. */
function hasDelivery({ items = [], shippingData }: OrderForm): boolean {
  const entries = shippingData?.logisticsInfo ?? [];
  const isUnchosen = entries.some(({ itemIndex, slas, selectedSla }) => {
    const line = items[itemIndex];
    return line && !isGift(line) && slas?.length && !selectedSla;
  });
  return !isUnchosen && entries.some(({ selectedSla }) => selectedSla);
}

/** Whether the cart holds what its "Continuar" posts: this customer's profile and a delivery. */
export const isReadyToPay = (customer: string, form: OrderForm): boolean =>
  isCartOf(customer, form) && hasDelivery(form);
