import { act, renderHook, waitFor } from '@testing-library/react-native';
import { customers } from '../../../sandbox/customers/data/customers.ts';
import { offerOf } from '../../../sandbox/catalogue/data/product.ts';
import { isPlaced } from '../../../sandbox/orders/purchases.ts';
import { settled } from '../../../test/settled';
import { useCartState } from '../Cart/cartState';
import { reload } from '../Cart/currentCart';
import { ShoppingCartProvider } from '../Cart/ShoppingCartProvider';
import { useLoginSession } from '../Login/loginSession';
import { PaymentProvider, usePaymentContext } from './PaymentProvider';
import { usePaymentState } from './paymentState';
import { placeOrder } from './placeOrder';
import { useConfirmOrder } from './useConfirmOrder';
import { calls, clearCalls } from '@/analytics/vendors/calls';
import { buildSettings } from '@/config/environmentConstants';
import { captcha } from '@/platform/captcha';
import { keyValueStore } from '@/platform/keyValueStore';
import { snackbars } from '@/platform/snackbar';
import { navigationRef } from '@/navigation/navigationRef';
import type { PaymentMethodEntry } from '@/services/orderForm';
import { useCart } from '@/stores/useCart';

// Whoever got no answer asks for a while what became of the order, with a second between.
const { setTimeout: later } = globalThis;
beforeAll(() => {
  globalThis.setTimeout = ((work: () => void, ms?: number, ...told: []) =>
    later(work, ms === 1000 ? 10 : ms, ...told)) as typeof setTimeout;
});
afterAll(async () => {
  globalThis.setTimeout = later;
  // The last purchase is still being reported.
  await settled();
});

const CART = '@norvZuvido:shoppingCartId';
const MOUSE = '7010001';
const NUMBER = '4111111111111111';

const PIX = { group: 'instantPaymentPaymentGroup', paymentSystem: 125, paymentSystemName: 'Pix' };
const BOLETO = { group: 'bankInvoicePaymentGroup', paymentSystem: 520160 };
const AME = { group: 'AmeDigitalPaymentGroup', paymentSystem: 95 };
const card = (cardNumber = NUMBER): PaymentMethodEntry => ({
  group: 'creditCardPaymentGroup',
  paymentSystem: 2,
  paymentSystemName: 'Visa',
  installments: 3,
  installmentsValue: 6000,
  fields: { holderName: 'MARIA DA CUNHA', cardNumber, validationCode: '987', dueDate: '12/49' },
});

const TRANSACTION = '/transaction';
const PAYMENTS = '/payments';
const CALLBACK = '/gatewayCallback';
const CALLS = [/paymentData$/, /shippingData$/, /\/transaction$/, /\/payments$/, /gatewayCallback/];

/** The calls of placements, in order, each as its number in the list above. */
const placementCalls = () =>
  sandbox
    .requests('POST ')
    .map(({ route }) => CALLS.findIndex((call) => call.test(route)) + 1)
    .filter(Boolean);

const press = () => placeOrder((action) => captcha.orderToken(action, 1000));
const result = () => usePaymentState.getState();
const placed = () => sandbox.state.purchases.placed;

let cart: ReturnType<typeof sandbox.state.carts.create>;

/** On the payment page, with the delivery chosen and a way to pay. */
async function checkoutWith(payment: PaymentMethodEntry): Promise<void> {
  const { email, record, addresses } = customers.adult;
  cart = sandbox.state.carts.create();
  const delivery = { selectedSla: 'Expressa', selectedDeliveryChannel: 'delivery', addressId: 'a' };
  const line = { uniqueId: 'line', sku: MOUSE, seller: '1', quantity: 1, attachments: [] };
  cart.lines.push({ ...line, delivery });
  cart.address = { ...addresses[0], addressId: 'a' };
  cart.profile = { email };
  await keyValueStore.set(CART, JSON.stringify({ shoppingCartId: cart.id }));
  useLoginSession.setState({ userData: { ...record, email }, userLogin: email });
  useCartState.setState({ cartId: cart.id, paymentMethods: [payment] });
  await reload(cart.id);
}

/** As if the app had been ended: only what the phone stores is left. */
function closeApp(): void {
  useCart.setState(useCart.getInitialState());
  useCartState.setState(useCartState.getInitialState(), true);
  usePaymentState.setState(usePaymentState.getInitialState(), true);
}

const openApp = () =>
  renderHook(usePaymentContext, {
    wrapper: ({ children }) => (
      <ShoppingCartProvider>
        <PaymentProvider>{children}</PaymentProvider>
      </ShoppingCartProvider>
    ),
  });

const opened: unknown[] = [];

beforeEach(async () => {
  closeApp();
  await keyValueStore.remove(CART);
  await keyValueStore.remove('@norvZuvido:pendingOrder');
  opened.length = 0;
  navigationRef.current = {
    isReady: () => true,
    navigate: (...target: unknown[]) => opened.push(target),
  } as never;
  clearCalls();
});

test('refused card, then Pix', async () => {
  await checkoutWith(card('4000000000000002'));
  await press();
  expect(result()).toMatchObject({ cardPaymentError: true, paymentError: false });
  expect(useCart.getState().shoppingCartObj?.items).toHaveLength(1);
  expect(placementCalls()).toEqual([1, 2, 3, 4]);

  useCartState.setState({ paymentMethods: [PIX] });
  const before = sandbox.requests().length;
  await press();
  expect(placementCalls().slice(4)).toEqual([1, 2, 3, 4, 5]);
  const requests = sandbox.requests().slice(before);
  const sent = requests.find(({ route }) => route.endsWith(PAYMENTS))!;
  expect(JSON.parse(sent.body)).toMatchObject([{ ...PIX, installments: 1, currencyCode: 'BRL' }]);
  expect(sent.body).not.toContain('fields');

  const [purchase] = placed();
  const { cookie } = requests.find(({ route }) => route.includes(CALLBACK))!.headers;
  expect(cookie).toMatch(/^Vtex_CHKO_Auth=[^;]+;.*; CheckoutDataAccess=VTEX_CHK_Order_Auth=[^;]+;/);
  expect(result()).toMatchObject({
    loadingPayment: false,
    paymentSuccess: true,
    cardPaymentError: false,
    paymentInfo: {
      paymentType: 'pix',
      orderId: `${purchase!.orderGroup}-01`,
      pixCode: expect.stringContaining(purchase!.payments[0]!.id),
    },
  });
  expect(opened).toEqual([
    ['homepage', { screen: 'myRequests', params: { screen: 'myRequestsList' } }],
  ]);
  expect(useCart.getState().shoppingCartObj).toBeUndefined();
  await waitFor(async () => expect(await keyValueStore.get(CART)).toBeNull());
});

test.each([
  ['boleto', BOLETO, { barCode: expect.stringMatching(/^\d{47}$/), url: expect.any(String) }],
  ['ame', AME, { url: expect.stringContaining('/pagamento/') }],
  ['credit', card(), { amountParcels: 3, parcelValue: 60 }],
])('what the shopper needs after paying by %s', async (paymentType, payment, details) => {
  await checkoutWith(payment);
  await press();
  expect(result().paymentInfo).toMatchObject({ paymentType, ...details });
});

test('an order whose details are unreadable is placed all the same, and only once', async () => {
  await checkoutWith(BOLETO);
  sandbox.fault('GET /proxy/api/pvt/transactions', { status: 200, body: 'nada' });
  await press();
  const orderId = `${placed()[0]!.orderGroup}-01`;
  expect(result()).toMatchObject({ paymentSuccess: true, paymentInfo: { orderId } });
  expect(result().paymentInfo.barCode).toBeUndefined();
  expect(useCart.getState().shoppingCartObj).toBeUndefined();
  await press();
  expect(placementCalls()).toEqual([1, 2, 3, 4, 5]);
});

describe('exactly one order', () => {
  const faults: [string, string, Parameters<typeof sandbox.fault>[1], number[]][] = [
    ['an answer lost after the order was placed', CALLBACK, { loseAnswer: true }, [1, 2, 3, 4, 5]],
    ['a 401 at the last step', CALLBACK, { status: 401, times: 1 }, [1, 2, 3, 4, 5, 5]],
    ['a 401 at the payment', PAYMENTS, { status: 401, times: 1 }, [1, 2, 3, 4, 4, 5]],
  ];
  test.each(faults)('for %s', async (_name, route, fault, sent) => {
    await checkoutWith(card());
    sandbox.fault(route, fault);
    await press();
    expect(result().paymentSuccess).toBe(true);
    expect(placementCalls()).toEqual(sent);
    expect(placed()).toHaveLength(1);
  });

  test('for a double tap', async () => {
    await checkoutWith(card());
    await Promise.all([press(), press()]);
    await press();
    expect(placementCalls()).toEqual([1, 2, 3, 4, 5]);
    expect(placed()).toHaveLength(1);
  });

  test.each([
    [TRANSACTION, { loseAnswer: true, times: 1 }, [1, 2, 3]],
    [PAYMENTS, { loseAnswer: true, times: 1 }, [1, 2, 3, 4]],
    [PAYMENTS, { status: 503, times: 1 }, [1, 2, 3, 4]],
    [CALLBACK, { status: 503, times: 1 }, [1, 2, 3, 4, 5]],
  ])('after a failure at %s (%j) and another press', async (route, fault, sent) => {
    await checkoutWith(card());
    sandbox.fault(route, fault);
    await press();
    expect(result().paymentSuccess).toBe(false);
    expect(placementCalls()).toEqual(sent);
    await press();
    expect(result().paymentSuccess).toBe(true);
    expect(placementCalls()).toEqual([...sent, 1, 2, 3, 4, 5]);
    expect(placed()).toHaveLength(1);
  });

  /** The order is placed, and the phone loses the network before it hears of it. */
  async function loseEverything() {
    await checkoutWith(card());
    sandbox.fault(CALLBACK, { loseAnswer: true });
    sandbox.fault('oms/pvt/orders', { status: 503, times: 3 });
    await press();
    expect(result().paymentSuccess).toBe(false);
    expect(placed()).toHaveLength(1);
  }

  test('when the shopper presses again', async () => {
    await loseEverything();
    await press();
    expect(result().paymentSuccess).toBe(true);
    expect(placementCalls()).toEqual([1, 2, 3, 4, 5]);
  });

  test('when the platform can’t say what became of the last one', async () => {
    await loseEverything();
    sandbox.fault('oms/pvt/orders', { status: 503 });
    await press();
    expect(result().paymentError).toBe(true);
    expect(placementCalls()).toEqual([1, 2, 3, 4, 5]);
  });

  test('when the app is closed midway and opened again', async () => {
    await loseEverything();
    closeApp();
    const app = await openApp();
    await waitFor(() => expect(app.result.current.paymentSuccess).toBe(true));
    expect(app.result.current.paymentInfo.orderId).toBe(`${placed()[0]!.orderGroup}-01`);
    expect(useCartState.getState().cartId).toBeUndefined();
    await waitFor(async () => expect(await keyValueStore.get(CART)).toBeNull());
    await act(press);
    expect(placementCalls()).toEqual([1, 2, 3, 4, 5]);
    await app.unmount();
  });
});

test.each([
  [50, 'VALE50'],
  [5000, 'VALE5000'],
])('with a voucher of R$ %d the total told is the total charged', async (balance, code) => {
  await checkoutWith(card());
  useCartState.setState({ giftCard: [{ 0: { id: 'vale', balance }, redemptionCode: code }] });
  await press();
  const [payment, voucher] = placed()[0]!.payments;
  expect(voucher!.value).toBeGreaterThan(0);
  expect(result().paymentInfo.totalValue).toBe(payment!.value / 100);
  expect(useCartState.getState().giftCard).toEqual([]);
});

test('nobody is charged more than he was shown', async () => {
  await checkoutWith(PIX);
  const shown = useCart.getState().shoppingCartObj!.value!;
  offerOf(sandbox.state.catalogue.bySku(MOUSE)!).Price += 100;
  await press();
  expect(placed()).toEqual([]);
  expect(result()).toMatchObject({ loadingPayment: false, paymentError: false });
  expect(snackbars.current()?.text).toMatch('O valor da compra mudou');
  snackbars.dismiss();

  const now = () => useCart.getState().shoppingCartObj!.value!;
  await waitFor(() => expect(now()).toBeGreaterThan(shown));
  const agreed = now();
  await press();
  expect(placed()[0]!.payments[0]!.value).toBe(agreed);
});

test('no order is placed while a warranty does not match its product', async () => {
  await checkoutWith(PIX);
  const attachments = [{ name: 'assurant.insurance', content: { dealerItemId: '1010001' } }];
  const warranty = { uniqueId: 'warranty', sku: '757', seller: 'assurant', manualPrice: 31920 };
  cart.lines.push({ ...cart.lines[0]!, ...warranty, attachments });
  await reload(cart.id);
  await press();
  expect(sandbox.requests(TRANSACTION)).toEqual([]);
  expect(snackbars.current()?.text).toMatch('O valor da compra mudou');
  await settled();
});

test('what has sold out is known after the refusal, so that the rest can be ordered', async () => {
  await checkoutWith(PIX);
  offerOf(sandbox.state.catalogue.bySku(MOUSE)!).AvailableQuantity = 0;
  await press();
  expect(result().paymentError).toBe(true);
  const line = () => useCart.getState().shoppingCartObj!.items![0]!;
  await waitFor(() => expect(line().availability).toBe('withoutStock'));
});

test('nothing of a card is told to anybody but the checkout, nor kept', async () => {
  const consoles = (['log', 'info', 'warn', 'error'] as const).map((level) =>
    jest.spyOn(console, level).mockImplementation(),
  );
  await checkoutWith(card('4000000000000002'));
  await press();
  useCartState.setState({ paymentMethods: [card()] });
  sandbox.fault('/metrics', { status: 500 });
  await press();
  expect(placed().every(isPlaced)).toBe(true);
  await waitFor(() => expect(console.error).toHaveBeenCalled());

  const others = sandbox
    .requests()
    .filter(({ route }) => !/attachments\/paymentData|\/payments$/.test(route));
  const stored = await Promise.all(
    [CART, '@norvZuvido:pendingOrder'].map((key) => keyValueStore.get(key)),
  );
  const told = JSON.stringify([
    others,
    calls(),
    stored,
    consoles.map(({ mock }) => mock.calls.map(String)),
    useCartState.getState(),
    result(),
    sandbox.state.purchases,
  ]);
  for (const secret of [NUMBER, '4000000000000002', 'MARIA DA CUNHA', '"987"', '12/49']) {
    expect(told).not.toContain(secret);
  }
  consoles.forEach((spy) => spy.mockRestore());
});

test('a minor is told why not, and nothing is sent', async () => {
  await checkoutWith(PIX);
  useLoginSession.setState({ userData: customers.minor.record });
  const before = sandbox.requests().length;
  await press();
  expect(snackbars.current()?.text).toBe(
    'Menores de idade não podem realizar compras na plataforma.',
  );
  expect(sandbox.requests()).toHaveLength(before);
  expect(result()).toMatchObject({ loadingPayment: false, paymentError: false });
  snackbars.dismiss();
});

test('without the captcha service the order fails before anything is sent', async () => {
  await checkoutWith(PIX);
  await placeOrder(() => {
    throw new Error('Captcha não inicializado');
  });
  expect(result()).toMatchObject({ loadingPayment: false, paymentError: true });
  expect(placementCalls()).toEqual([]);
  expect(calls('commerceEvents.log')).toContainEqual([
    'commerceEvents.log',
    'checkout_payment_error',
    { status_code: -1 },
  ]);
  await waitFor(() => expect(sandbox.requests('superapp-logs')).toHaveLength(1));
});

test('a press gets the captcha service ready that could not be reached before', async () => {
  await checkoutWith(PIX);
  const complaint = jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(captcha, 'connect').mockRejectedValueOnce(new Error('offline'));
  const page = await renderHook(useConfirmOrder, { wrapper: ShoppingCartProvider });
  await act(() => page.result.current.handleCheckout());
  expect(result().paymentError).toBe(true);
  await act(() => page.result.current.handleCheckout());
  expect(result().paymentSuccess).toBe(true);
  await page.unmount();
  complaint.mockRestore();
});

test('the payment page has the captcha and the fraud watch at hand while it is open', async () => {
  await checkoutWith(PIX);
  const page = await renderHook(useConfirmOrder, { wrapper: ShoppingCartProvider });
  expect(page.result.current.findDeadlineBySelected()).toBe('1 dia útil');
  await act(() => page.result.current.handleCheckout());
  expect(result().paymentSuccess).toBe(true);
  expect(placed()).toHaveLength(1);
  await page.unmount();
  const { ANTI_FRAUD_BEHAVIOUR_KEY: key } = buildSettings;
  expect(calls('antiFraud')).toEqual([
    ['antiFraud.start', key],
    ['antiFraud.stop', key],
  ]);
});
