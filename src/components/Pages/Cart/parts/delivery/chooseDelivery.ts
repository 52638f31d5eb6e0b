import type { DeliveryOption } from './deliveryOptions';
import { handleRequestError } from '@/components/Shared/messages';
import { currentForm, inTurn, reload, storeForm, updateCart } from '@/contexts/Cart/currentCart';
import { setSelectedAddress } from '@/contexts/Cart/useCartProducts';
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
 * Serializes quotes and choices: the order form keeps the address of whichever post arrives last.
 */
export const inDeliveryTurn = serialQueue();

const locationKey = ({ postalCode, number }: AddressRecord) =>
  `${extractNumbers(postalCode)} ${number ?? ''}`;

/** Finds an address among the order form's available ones. The two lists differ in order. */
function findAvailableAddress(
  address: AddressRecord,
  form: OrderForm,
): CheckoutAddress | undefined {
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

const addressFieldsOf = (address?: object) =>
  address &&
  Object.fromEntries(FIELDS.map((field) => [field, (address as Record<string, unknown>)[field]]));

/** The shippingData attachment that chooses this address and option for every line. */
function shippingChoice(
  address: AddressRecord,
  option: DeliveryOption,
  form: OrderForm,
): ShippingAttachment {
  const entry = findAvailableAddress(address, form);
  const addressId = entry?.addressId ?? address.addressId ?? address.id;
  return {
    attachmentId: 'shippingData',
    logisticsInfo: (form.items ?? []).map((_, itemIndex) => {
      const { id: selectedSla, deliveryChannel } = option.lineSlas[itemIndex] ?? option;
      return { addressId, itemIndex, selectedDeliveryChannel: deliveryChannel, selectedSla };
    }),
    // The displayed address takes precedence. The platform's entry only fills in missing fields,
    // and may be another flat in the same building.
    address: sanitizeAddress(
      addressFieldsOf({ ...address, addressId, isDisposable: true }),
      addressFieldsOf(entry && { ...entry, complement: null, reference: null }),
    )!,
  };
}

/** Logs a failed choice and shows `reason`, or the general error. */
export function refuseDelivery(error: unknown, reason?: string): void {
  sendLog(error, 'Atualiza endereço selecionado no carrinho APP');
  handleRequestError(reason);
}

/** Checks the option optimistically and posts the choice. A failure clears it. */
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
  // An order form loaded before the login lists none of the customer's addresses.
  const form = shippingData?.availableAddresses?.length ? currentForm() : await reload(orderFormId);
  const choice = shippingChoice(address, option, form);
  setSelectedAddress(choice.address);
  // Store the response: the placement posts the delivery again from the stored order form.
  storeForm(await postShippingData(orderFormId, choice));
}
