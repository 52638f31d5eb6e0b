import { currentForm } from '../Cart/currentCart';
import { useCartState } from '../Cart/cartState';
import { hasStrayWarranty } from '../Cart/warrantyRules';
import { deliveryAttachment } from './deliveryAttachment';
import { resultOf } from './paymentResult';
import { paymentsToSend, type Place } from './paymentsToSend';
import type { PendingOrder } from './pendingOrder';
import { Actions, type TriggerRecaptcha } from './useRecaptcha';
import { lessVoucher } from './voucher';
import { environmentConstants } from '@/config/environmentConstants';
import { position } from '@/platform/position';
import type { CheckoutAddress, OrderForm, PaymentMethodEntry } from '@/services/orderForm';
import { postPaymentData } from '@/services/paymentData';
import { postShippingData } from '@/services/shippingData';
import { startTransaction, type TransactionAnswer } from '@/services/transactions';

/** An order that waits for its payment. */
export interface OpenOrder extends PendingOrder {
  payments: PaymentMethodEntry[];
  place?: Place;
  /** The cart as the page showed it, and as the platform answered it with the payment. */
  form: OrderForm;
  updatedForm: OrderForm;
  answer: TransactionAnswer;
  transaction: { id: string; merchantName: string };
  /** The transaction's own. */
  cookies: string;
}

const POSITION_LIMIT = 5000;

async function getGeolocation(): Promise<Place | undefined> {
  const found = await position.current(POSITION_LIMIT).catch(() => null);
  return found
    ? { latitude: String(found.latitude), longitude: String(found.longitude) }
    : undefined;
}

/** The delivery chosen in the cart, once more: the last word on it must be the shopper's. */
async function ensureShippingData(form: OrderForm, fallback: CheckoutAddress): Promise<void> {
  const { logisticsInfo = [], selectedAddresses, address } = form.shippingData ?? {};
  if (!logisticsInfo[0]) return;
  const { addressId } = logisticsInfo[0];
  const chosen = selectedAddresses?.find((each) => each.addressId === addressId) ?? address;
  const attachment = deliveryAttachment(logisticsInfo, chosen, fallback);
  if (attachment) await postShippingData(form.orderFormId!, attachment);
}

/** "v123-01", "v123-02": every seller has an order of his own. */
function orderIdsOf({ orderGroup, sellers = [] }: TransactionAnswer): PendingOrder['orderIds'] {
  const [, ...others] = sellers.map((_, at) => `${orderGroup}-${String(at + 1).padStart(2, '0')}`);
  return [`${orderGroup}-01`, ...others];
}

/** Makes an order of the cart, as far as the payment; nothing when it costs more than was shown. */
export async function openOrder(
  triggerRecaptcha: TriggerRecaptcha,
): Promise<OpenOrder | undefined> {
  const form = currentForm();
  const { paymentMethods: payments, giftCard, selectedAddress } = useCartState.getState();
  const orderFormId = form.orderFormId!;

  const token = triggerRecaptcha(Actions.CHECKOUT);
  const [recaptchaToken, place] = await Promise.all([token, getGeolocation()]);

  const attached = paymentsToSend(payments, { value: form.value, place });
  const updatedForm = await postPaymentData(orderFormId, attached, giftCard);
  const { value = 0 } = updatedForm;
  if (value > (form.value ?? 0) || hasStrayWarranty(updatedForm)) return undefined;
  await ensureShippingData(updatedForm, selectedAddress);

  const { answer, cookies } = await startTransaction(orderFormId, {
    value,
    referenceValue: value,
    interestValue: 0,
    referenceId: updatedForm.orderFormId,
    recaptchaKey: environmentConstants.RECAPTCHA_ANDROID_KEY,
    recaptchaToken,
  });
  const { transactionId, id: merchantName } = answer.merchantTransactions[0]!;
  const orderIds = orderIdsOf(answer);
  const info = {
    ...resultOf(payments[0]!),
    orderId: orderIds[0],
    transactionId,
    totalValue: lessVoucher(value, giftCard) / 100,
  };
  const transaction = { id: transactionId, merchantName };
  return {
    orderFormId,
    orderIds,
    info,
    payments,
    place,
    form,
    updatedForm,
    answer,
    transaction,
    cookies,
  };
}
