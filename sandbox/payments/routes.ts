/*
 * Takes a cart through payment in three calls that must come in order. The transaction call checks
 * the captcha and the cart and opens a purchase, the payments call validates and stores what the
 * app posts, and the gateway callback charges it, uses the voucher, lowers the stock and starts
 * the order's automatic steps. They share the purchase in `state.purchases`, whose status tells
 * whether the callback has already done its work. The remaining routes give the app the boleto's
 * data and show the page where a boleto or wallet is paid.
 */
import { randomUUID } from 'node:crypto';
import { Hono, type Context } from 'hono';
import { getCookie } from 'hono/cookie';
import { CARD_GROUP, systemOf } from '../checkout/data/paymentSystems.ts';
import { findVoucher } from '../checkout/data/vouchers.ts';
import { offerOf } from '../catalogue/data/product.ts';
import { orderFormOf } from '../checkout/orderForm.ts';
import { allPurchases } from '../orders/formerPurchases.ts';
import { playOrder } from '../orders/orderSteps.ts';
import { isPlaced, moveTo, type Payment, type Purchase, statusOf } from '../orders/purchases.ts';
import { settings } from '../settings.ts';
import type { Autoplay } from '../autoplay.ts';
import type { CatalogueState } from '../catalogue/state.ts';
import type { CheckoutState } from '../checkout/state.ts';
import type { CustomersState } from '../customers/state.ts';
import type { OrdersState } from '../orders/state.ts';
import { answerOf, isCardNumber } from './data/cards.ts';
import { boletoOf, paymentPage, pixCode } from './data/payables.ts';
import type { PaymentsState } from './state.ts';

type State = CatalogueState & CheckoutState & CustomersState & OrdersState & PaymentsState;

/**
 * A payment as the app sends it, with `value` in cents. Just cards need `fields`.
 */
interface PostedPayment {
  paymentSystem: string | number;
  group: string;
  value: number;
  installments: number;
  transaction?: { id: string; merchantName: string };
  fields?: { holderName: string; cardNumber: string; validationCode: string; dueDate: string };
}

const MERCHANT = settings.MERCHANT_NAME;

/** The site key with which each system gets its captcha tokens. */
const CAPTCHA_KEYS: Record<string, string> = {
  android: settings.RECAPTCHA_ANDROID_KEY,
  ios: settings.RECAPTCHA_IOS_KEY,
  web: settings.RECAPTCHA_SITE_KEY_ENV,
};

// Never 401 or 403, which would start a token or session renewal.
const refuse = (c: Context, message: string, status: 400 | 404 | 409 = 400) =>
  c.json({ error: { code: 'CHK0100', message } }, status);

/** Whether an "MM/YY" date has not expired. */
function isDue(dueDate: string, now = new Date()): boolean {
  // The month is 1-based here but 0-based in `Date`, so the result is the first day of the
  // following month: "08/27" gives 1 September 2027, and the card holds through August. "12/27"
  // rolls over to January 2028. Text in another form leaves month 0 and fails.
  const [, month = 0, year = 0] = (/^(\d\d)\/(\d\d)$/.exec(dueDate) ?? []).map(Number);
  return month >= 1 && month <= 12 && new Date(2000 + year, month) > now;
}

/** Validates a posted payment and returns the fields that may be stored. */
function read(payment: PostedPayment): Payment | string {
  // A string result is the reason for refusal, which the route tells apart by its type. The full
  // card number, holder name and security code are left out of the returned payment.
  const { paymentSystem, group, value, installments, fields } = payment;
  const kept = {
    id: randomUUID(),
    paymentSystem: String(paymentSystem),
    group,
    value,
    installments,
  };
  if (systemOf(paymentSystem)?.groupName !== group) return 'Forma de pagamento inválida';
  if (group !== CARD_GROUP) return kept;
  // The defaults let missing fields fail the checks below instead of throwing.
  const { holderName, cardNumber = '', validationCode = '', dueDate = '' } = fields ?? {};
  const isWhole = holderName?.trim() && /^\d{3,4}$/.test(validationCode) && isDue(dueDate);
  if (!isWhole || !isCardNumber(cardNumber)) return 'Dados do cartão inválidos';
  const answer = answerOf(cardNumber);
  // This answer refuses the card while it is being posted. "sem limite" passes here and sets
  // `isRefused`, so the callback is what denies it.
  if (answer === 'recusado') return 'Cartão recusado';
  return {
    ...kept,
    firstDigits: cardNumber.slice(0, 6),
    lastDigits: cardNumber.slice(-4),
    isRefused: answer !== 'aprovado',
  };
}

/** Order placement: open the transaction, post the payments, call the gateway callback. */
export function payments(state: State & { autoplay: Autoplay }): Hono {
  // Called from the callback, so opening a transaction reserves nothing.
  function takeFromStock({ form }: Purchase): void {
    for (const { id, quantity } of form.items) {
      const product = state.catalogue.bySku(id);
      if (!product) continue;
      const offer = offerOf(product);
      // Another order may have taken the same units since the transaction started.
      offer.AvailableQuantity = Math.max(0, offer.AvailableQuantity - quantity);
    }
  }

  /** The voucher pays first. */
  function useVoucher(purchase: Purchase): void {
    // Uses the first gift card and lowers the first payment, the one that the callback and
    // `answerTo` look at.
    const [used] = purchase.giftCards;
    const voucher = findVoucher(state.vouchers, used?.redemptionCode);
    const [payment] = purchase.payments;
    if (!voucher || !payment) return;
    // The balance is in reais and the payment in cents. Rounding is needed because 19.99 * 100 is
    // slightly under 1999. With a balance of 50 and a payment of 12000, the voucher takes 5000 and
    // 7000 remains.
    const value = Math.min(Math.round(voucher.balance * 100), payment.value);
    voucher.balance -= value / 100;
    payment.value -= value;
    const group = 'giftCardPaymentGroup';
    const giftCard = { id: randomUUID(), paymentSystem: '16', group, value, installments: 1 };
    // Added at the end so that the customer's own payment stays first. The payments still add up
    // to the same total.
    purchase.payments.push(giftCard);
  }

  // What the app needs to go on with the payment. It reads the stored purchase and changes
  // nothing, so a repeated callback gets the same answer.
  function answerTo({ payments: [payment], transactionId }: Purchase, origin: string) {
    const { id, group, value } = payment!;
    // A voucher has paid everything.
    if (value === 0) return {};
    if (group === 'instantPaymentPaymentGroup') {
      // The payload is JSON inside a string, so the app has to parse it separately.
      const appPayload = JSON.stringify({ code: pixCode(id, value), paymentId: id });
      return { paymentAuthorizationAppCollection: [{ appName: 'pix', appPayload }] };
    }
    const redirectUrl = `${origin}/pagamento/${transactionId}`;
    return group === 'AmeDigitalPaymentGroup'
      ? { RedirectResponseCollection: [{ redirectUrl }] }
      : {};
  }

  return new Hono()
    .post('/api/checkout/pub/orderForm/:id/transaction', async (c) => {
      const cart = state.carts.find(c.req.param('id'));
      if (!cart) return refuse(c, 'Carrinho não encontrado', 404);
      const { value, referenceId, recaptchaKey, recaptchaToken } = await c.req.json();
      // A token that starts with "sandbox-captcha-checkout-ios-" gives "ios", which picks the key
      // to compare with. For other tokens the lookup is undefined and would equal a missing key,
      // hence the test that `recaptchaKey` is present.
      const [, system = ''] = /^sandbox-captcha-checkout-(\w+)-/.exec(recaptchaToken) ?? [];
      const isProved =
        !!recaptchaKey &&
        recaptchaKey === CAPTCHA_KEYS[system] &&
        !state.usedCaptchas.has(recaptchaToken);
      if (!isProved) return refuse(c, 'Captcha inválido');
      // The token is spent before the cart is checked, so a new attempt after any fault below
      // needs a new token.
      state.usedCaptchas.add(recaptchaToken);

      const form = orderFormOf(cart, state);
      // Entries that pass are falsy, and the first text found is the answer, so the order of the
      // list decides which fault is reported. The value is compared with a freshly calculated
      // form, which catches a cart that changed since the app showed it.
      const faults = [
        referenceId !== cart.id && 'Carrinho diferente',
        !form.items.length && 'Carrinho vazio',
        form.items.some(({ availability }) => availability !== 'available') && 'Item sem estoque',
        !cart.profile?.email && 'Faltam os dados do cliente',
        cart.lines.some(({ delivery }) => !delivery) && 'Falta escolher a entrega',
        !cart.payments.length && 'Falta a forma de pagamento',
        value !== form.value && 'O valor do carrinho mudou',
      ];
      const fault = faults.find(Boolean);
      if (fault) return refuse(c, fault);

      const { orderGroup, transactionId, cookies } = state.purchases.open(form, cart.profile);
      // `append` gives each cookie its own header. Without it the second would replace the first,
      // and the callback requires both.
      for (const cookie of cookies) {
        c.header('set-cookie', `${cookie}; path=/; secure; samesite=lax; httponly`, {
          append: true,
        });
      }
      const sellers = [...new Set(form.items.map(({ seller }) => seller))];
      return c.json({
        orderGroup,
        merchantTransactions: [{ id: MERCHANT, transactionId }],
        sellers: sellers.map((id) => ({ id })),
      });
    })
    .post('/api/pub/transactions/:transactionId/payments', async (c) => {
      // `of` searches by the parameter's name as well as its value, so the route must call it
      // `transactionId`, or `orderGroup` as in the callback.
      const purchase = state.purchases.of(c.req.param());
      if (!purchase) return refuse(c, 'Transação não encontrada', 404);
      const posted = await c.req.json<PostedPayment[]>();
      if (!Array.isArray(posted) || !posted.length) return refuse(c, 'Faltam os pagamentos');
      // Stored payments cannot be replaced, so after a denied card the customer has to open a new
      // transaction.
      if (purchase.payments.length) return refuse(c, 'A transação já tem pagamentos', 409);
      const isOwn = posted.every(
        ({ transaction }) =>
          transaction?.id === purchase.transactionId && transaction.merchantName === MERCHANT,
      );
      // The payments must cover the full value to the cent. A voucher is deducted later, in the
      // callback.
      const total = posted.reduce((sum, { value }) => sum + value, 0);
      if (!isOwn || total !== purchase.form.value) return refuse(c, 'Pagamento de outra transação');
      // All payments are read before any is stored. One refusal leaves the purchase without
      // payments, so the app can post again.
      const taken = posted.map(read);
      const refusal = taken.find((payment) => typeof payment === 'string');
      if (refusal) return refuse(c, refusal);
      purchase.payments = taken as Payment[];
      return c.body(null, 201);
    })
    .post('/api/checkout/pub/gatewayCallback/:orderGroup', (c) => {
      const purchase = state.purchases.of(c.req.param());
      if (!purchase) return refuse(c, 'Pedido não encontrado', 404);
      // Rebuilds the "name=value" form in which the purchase keeps its cookies.
      const received = Object.entries(getCookie(c)).map(([name, value]) => `${name}=${value}`);
      if (!purchase.cookies.every((cookie) => received.includes(cookie))) {
        return refuse(c, 'Faltam os cookies da transação');
      }
      // Browsers resend a request when a keep-alive connection breaks.
      if (!isPlaced(purchase)) {
        const [payment] = purchase.payments;
        if (!payment) return refuse(c, 'O pedido não foi pago');
        if (payment.isRefused) {
          // A repeated callback for a denied purchase adds no second entry to the feed.
          if (statusOf(purchase) !== 'payment-denied') moveTo(purchase, 'payment-denied');
          return refuse(c, 'Pagamento não autorizado');
        }
        // Comes before `isPaid`, since it lowers `payment.value`. It runs once per purchase: the
        // `moveTo` below makes the purchase placed, and a resent callback skips this block.
        useVoucher(purchase);
        takeFromStock(purchase);
        // A card is approved at once, as is an order that the voucher covers in full. Others wait
        // as "payment-pending" until the first automatic step approves them.
        const isPaid = payment.group === CARD_GROUP || payment.value === 0;
        moveTo(purchase, isPaid ? 'payment-approved' : 'payment-pending');
        // Has to follow `moveTo`, because `playOrder` takes its delay from the current status.
        playOrder(purchase, state.autoplay);
      }
      return c.json(answerTo(purchase, new URL(c.req.url).origin));
    })
    .get('/api/pvt/transactions/:transactionId/payments', (c) => {
      const purchase = state.purchases.of(c.req.param());
      if (!purchase) return refuse(c, 'Transação não encontrada', 404);
      // The page that `paymentPages` serves. A boleto of which the voucher left nothing to pay
      // gets no fields.
      const url = `${new URL(c.req.url).origin}/pagamento/${purchase.transactionId}`;
      return c.json(
        purchase.payments.map(({ id, group, value }) => ({
          id,
          value,
          fields: group === 'bankInvoicePaymentGroup' && value > 0 ? boletoOf(url, value) : [],
        })),
      );
    })
    .post('/metrics', (c) => c.body(null, 201));
}

/** The boleto and wallet pages, which a phone opens outside the app. */
export function paymentPages(state: State): Hono {
  return new Hono().get('/pagamento/:transactionId', (c) => {
    const id = c.req.param('transactionId');
    // Looks in the order history too, unlike the routes above. The amount shown is that of the
    // first payment, after any voucher.
    const [payment] = allPurchases(state).find((each) => each.transactionId === id)?.payments ?? [];
    if (!payment) return c.text('Pagamento não encontrado', 404);
    return c.html(paymentPage(systemOf(payment.paymentSystem)!.name, payment.value));
  });
}
