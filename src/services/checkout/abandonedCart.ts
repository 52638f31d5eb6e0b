import type { OrderForm } from './orderForm';
import { buildSettings, environmentConstants } from '@/config/environmentConstants';
import { http, isHttpError } from '@/platform/http';
import { clock } from '@/utils/clock';
import { printError } from '@/utils/printError';

const ACCOUNT = 'duvozuredare';
/** A receiver that never answers must not keep a request open for good. */
const TIMEOUT_MS = 15000;

/** The checkout step that the shopper has reached. */
export type CartStep = 'DEFAULT' | 'SHIPPING' | 'PAYMENT';

export interface AbandonedCartCustomer {
  email?: string;
  firstName?: string;
  lastName?: string;
  document?: string;
  homePhone?: string;
}

/** The add-to-cart query that recreates this cart: "add?sku=1&quantity=1&seller=1&sc=1". */
function addToCartQuery({ items = [], salesChannel }: OrderForm): string {
  if (!items.length) return '';
  const lines = items.map(
    (item) => `sku=${item.id}&quantity=${item.quantity}&seller=${item.seller}`,
  );
  return `add?${lines.join('&')}&sc=${salesChannel || '1'}`;
}

function abandonedCartPayload(
  form: OrderForm,
  customer: AbandonedCartCustomer,
  cartStep: CartStep,
) {
  const now = new Date(clock.now()).toISOString().slice(0, 19);
  return {
    id: '_',
    rclastcart: addToCartQuery(form),
    homePhone: customer.homePhone || '',
    rclastcartvalue: (form.value ?? 0) / 100,
    rclastsessiondate: form.clientLastCheckinDate || now,
    email: customer.email || '',
    firstName: customer.firstName || '',
    lastName: customer.lastName || '',
    ...(customer.document && { document: customer.document }),
    createdIn: form.creationDate || now,
    updatedIn: form.clientLastCheckinDate || now,
    orderFormId: form.orderFormId || '',
    origin: 'APP',
    paymentMethod: null,
    isOrder: false,
    cartStep,
  };
}

export type AbandonedCartPayload = ReturnType<typeof abandonedCartPayload>;

/** The portal takes the same fields in snake case. */
const toPontivaPayload = (payload: AbandonedCartPayload) =>
  Object.fromEntries(
    Object.entries(payload).map(([name, value]) => [
      name.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`),
      value,
    ]),
  );

const headers = { 'Content-Type': 'application/json' };

const postOmnichat = (payload: AbandonedCartPayload) =>
  http.post(buildSettings.ABANDONED_CARTS_URL, payload, {
    headers,
    params: { retailerId: buildSettings.ABANDONED_CARTS_RETAILER_ID, accountName: ACCOUNT },
    timeout: TIMEOUT_MS,
  });

const postPontiva = (payload: AbandonedCartPayload) =>
  http.post(
    `${environmentConstants.PONTIVA_API}/no-auth/lambda/carrinho-abandonado/abandoned-cart`,
    toPontivaPayload(payload),
    {
      headers,
      params: { account_name: ACCOUNT, access_token: buildSettings.ABANDONED_CARTS_PORTAL_TOKEN },
      timeout: TIMEOUT_MS,
    },
  );

/** Prints only the code and status of a failure: the error holds customer data and the token. */
async function printFailureOf(message: string, sending: Promise<unknown>): Promise<void> {
  try {
    await sending;
  } catch (error) {
    const { code, response } = isHttpError(error) ? error : {};
    printError(message, { message: code, response });
  }
}

/** Sends the abandoned-cart events. Never rejects. */
export const omnichatService = {
  async sendAbandonedCart(
    form: OrderForm,
    customer: AbandonedCartCustomer,
    step: CartStep = 'DEFAULT',
  ): Promise<void> {
    if (!form.orderFormId || !customer.email) {
      printError(
        '[Omnichat Service] Skipped: Missing required data (cart.orderFormId or userData.email).',
      );
      return;
    }
    const payload = abandonedCartPayload(form, customer, step);
    await Promise.all([
      printFailureOf('Error sending Omnichat event:', postOmnichat(payload)),
      printFailureOf('Error sending Pontiva abandoned cart event:', postPontiva(payload)),
    ]);
  },
};
