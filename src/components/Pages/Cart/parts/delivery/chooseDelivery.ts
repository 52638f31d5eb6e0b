import type { DeliveryOption } from './deliveryOptions';
import { handleRequestError } from '@/components/Shared/messages';
import {
  setLogisticsInfo,
  setSelectedAddress,
  setSlaInfo,
  setTotalCartValue,
} from '@/contexts/Cart/cartState';
import { currentForm, inTurn, reload, storeForm, updateCart } from '@/contexts/Cart/currentCart';
import {
  setShippingAddress,
  type ShippingAddress,
  useLoginSession,
} from '@/contexts/Login/loginSession';
import type { AddressRecord } from '@/services/masterData';
import type { CheckoutAddress, OrderForm } from '@/services/orderForm';
import { sendLog } from '@/services/sendLog';
import { type ShippingAttachment, postShippingData } from '@/services/shippingData';
import { sanitizeAddress } from '@/utils/delivery';
import { extractNumbers } from '@/utils/formatters';
import { serialQueue } from '@/utils/serialQueue';

/**
 * Quotes and choices go to the same cart, and the platform keeps the last one's address: each waits
 * here until those before it have ended.
 */
export const inDeliveryTurn = serialQueue();

const locationKey = ({ postalCode, number }: AddressRecord) =>
  `${extractNumbers(postalCode)} ${number ?? ''}`;

/** The platform's own entry for an address of the customer; the two lists have orders of their own. */
function entryFor(address: AddressRecord, form: OrderForm): CheckoutAddress | undefined {
  const entries = form.shippingData?.availableAddresses?.filter(({ addressType }) => addressType);
  const id = address.addressId ?? address.id;
  return (
    entries?.find(({ addressId }) => id && addressId === id) ??
    entries?.find((entry) => locationKey(entry) === locationKey(address))
  );
}

const FIELDS = [
  'addressId',
  'addressType',
  'complement',
  'id',
  'neighborhood',
  'number',
  'isDisposable',
  'geoCoordinates',
  'receiverName',
  'reference',
  'postalCode',
  'street',
  'state',
  'city',
  'country',
] as const;

const picked = (address?: object) =>
  address &&
  Object.fromEntries(FIELDS.map((field) => [field, (address as Record<string, unknown>)[field]]));

/** What tells the platform to send every line of the cart to this address in this way. */
function shippingChoice(
  address: AddressRecord,
  option: DeliveryOption,
  form: OrderForm,
): ShippingAttachment {
  const entry = entryFor(address, form);
  const addressId = entry?.addressId ?? address.addressId ?? address.id;
  return {
    attachmentId: 'shippingData',
    logisticsInfo: (form.items ?? []).map((_, itemIndex) => ({
      addressId,
      itemIndex,
      selectedDeliveryChannel: option.deliveryChannel,
      selectedSla: option.id,
    })),
    // What the customer sees above the option holds. The platform's entry only fills its gaps, and
    // may be another home in the same building.
    address: sanitizeAddress(
      picked({ ...address, addressId, isDisposable: true }),
      picked(entry && { ...entry, complement: null, reference: null }),
    )!,
  };
}

/** Nothing has been chosen, for a reason that the shopper may be told. */
export function refuseDelivery(error: unknown, reason?: string): void {
  sendLog(error, 'Atualiza endereço selecionado no carrinho APP');
  handleRequestError(reason);
}

/**
 * Shows the option as chosen at once and brings the choice to the platform. When that fails nothing
 * is chosen.
 */
export async function chooseDelivery(
  address: AddressRecord,
  index: number,
  option: DeliveryOption,
): Promise<void> {
  const choice: ShippingAddress = { ...option, index, addressId: address.id };
  setShippingAddress(choice);
  const isStillChosen = () => useLoginSession.getState().shippingAddress === choice;
  try {
    await inDeliveryTurn(() =>
      inTurn(() => (isStillChosen() ? postChoice(address, option) : undefined)),
    );
    updateCart().catch(() => undefined);
  } catch (error) {
    refuseDelivery(error);
    if (isStillChosen()) setShippingAddress('');
  }
}

async function postChoice(address: AddressRecord, option: DeliveryOption): Promise<void> {
  const { orderFormId, shippingData } = currentForm();
  if (!orderFormId) return;
  // Only an answer that came after the customer's login knows his addresses.
  const form = shippingData?.availableAddresses?.length ? currentForm() : await reload(orderFormId);
  const choice = shippingChoice(address, option, form);
  setSelectedAddress(choice.address);
  setLogisticsInfo(choice.logisticsInfo!);
  setSlaInfo(choice);
  // The payment page sends the delivery again as it stands in the cart at hand.
  const answer = await postShippingData(orderFormId, choice);
  storeForm(answer);
  setTotalCartValue(answer.totalizers?.[0]?.value);
}
