import { isGift, isWarranty, itemKey } from '../Cart/lineRules';
import type { CustomerRecord } from '@/services/customers/masterData';
import type { CheckoutAddress, OrderForm } from '@/services/checkout/orderForm';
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

/** The address to which the platform sends a cart's lines. */
export function deliveryAddress({ shippingData }: OrderForm): CheckoutAddress | null | undefined {
  const { logisticsInfo, selectedAddresses, address } = shippingData ?? {};
  const addressId = logisticsInfo?.[0]?.addressId;
  return selectedAddresses?.find((each) => each.addressId === addressId) ?? address;
}

const ADDRESS = ['receiverName', 'postalCode', 'street', 'number', 'complement'] as const;

/** The delivery option of each product. Warranties and gifts follow their products. */
const chosenSlas = ({ items = [], shippingData }: OrderForm) =>
  new Map(
    shippingData?.logisticsInfo?.flatMap(({ itemIndex, selectedSla }) => {
      const line = items[itemIndex];
      return line && selectedSla && !isWarranty(line) && !isGift(line)
        ? [[itemKey(line), selectedSla]]
        : [];
    }),
  );

/** Somebody else may have the same cart open, and the platform keeps the last delivery posted. */
function hasSameDelivery(agreed: OrderForm, form: OrderForm): boolean {
  const before = deliveryAddress(agreed);
  const now = deliveryAddress(form);
  // The platform may fill in what the customer's address left empty.
  if (ADDRESS.some((field) => before?.[field] && before[field] !== now?.[field])) return false;
  const slas = chosenSlas(agreed);
  return [...chosenSlas(form)].every(([line, sla]) => (slas.get(line) ?? sla) === sla);
}

/**
 * Whether the cart holds what its "Continuar" posts: this customer's profile and a delivery, which
 * must be the one of the `agreed` order form.
 */
export const isReadyToPay = (customer: string, form: OrderForm, agreed = form): boolean =>
  isCartOf(customer, form) && hasDelivery(form) && hasSameDelivery(agreed, form);
