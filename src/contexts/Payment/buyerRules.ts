import type { CustomerRecord } from '@/services/masterData';
import type { OrderForm } from '@/services/orderForm';
import { getPurchaseRestriction } from '@/utils/ageRules';
import { getPurchaseBlockedMessage } from '@/utils/purchaseBlocked';

export const NOT_OWN_CART = 'Confirme a entrega no carrinho antes de pagar.';

/** Why this user may not buy at all; undefined when nothing stands in the way. */
export function customerRefusal(userData: CustomerRecord | ''): string | undefined {
  if (!userData) return 'Acesse sua conta para finalizar a compra.';
  const restriction = getPurchaseRestriction(userData);
  if (restriction) return getPurchaseBlockedMessage(restriction);
  return userData.isCorporate ? 'Compras com CNPJ não são feitas pelo aplicativo.' : undefined;
}

/** The platform makes out the order to the profile on the cart, whoever is logged in. */
export const isCartOf = (customer: string, { clientProfileData }: OrderForm): boolean =>
  customer !== '' && clientProfileData?.email?.toLowerCase() === customer;
