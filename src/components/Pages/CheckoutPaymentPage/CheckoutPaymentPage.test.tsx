import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { advanceClock } from '../../../../test/advanceClock';
import { openWithCart } from '../../../../test/openWithCart';
import { settled } from '../../../../test/settled';
import { showBuyer } from '../../../../test/showBuyer';
import { customers } from '../../../../sandbox/customers/data/customers.ts';
import { offerOf } from '../../../../sandbox/catalogue/data/product.ts';
import { orderFormOf } from '../../../../sandbox/checkout/orderForm.ts';
import { CheckoutPaymentPage } from './CheckoutPaymentPage';
import { calls } from '@/analytics/vendors/calls';
import { useLoginSession } from '@/contexts/Login/loginSession';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { updateCart } from '@/contexts/Cart/currentCart';
import { increaseItem } from '@/contexts/Cart/lines';
import { updateCartWithOrderId } from '@/contexts/Cart/switchCart';
import { snackbars } from '@/platform/snackbar';
import { navigationRef } from '@/navigation/navigationRef';
import { appAccount } from '@/services/session/appAccount';
import { userTokenStore } from '@/services/session/userTokenStore';
import { convertPriceForReal } from '@/utils/prices';
import { forgetCustomer } from '@/services/session/currentCustomer';

const { adult } = customers;
const MOUSE = '701000';
const PAYMENT = 'attachments/paymentData';
const MARKETING = 'attachments/marketingData';

const Elsewhere = () => <Text>Outra tela</Text>;

let cart: ReturnType<typeof sandbox.state.carts.create>;

/** A customer comes from the cart, with a mouse in it and its delivery chosen. */
async function openPage(prepare?: (filled: typeof cart) => void, isWaiting = true) {
  cart = sandbox.state.carts.create();
  const delivery = { selectedSla: 'Expressa', selectedDeliveryChannel: 'delivery', addressId: 'a' };
  const line = { uniqueId: 'line', sku: `${MOUSE}1`, seller: '1', quantity: 1, attachments: [] };
  cart.lines.push({ ...line, delivery });
  cart.address = { ...adult.addresses[0], addressId: 'a' };
  cart.profile = { email: adult.email };
  prepare?.(cart);
  // Whoever opens the page at the start may pay a cart that the platform shows to be his.
  showBuyer(sandbox, cart.profile);
  await openWithCart({
    cartId: cart.id,
    email: adult.email,
    screens: { PaymentSelect: CheckoutPaymentPage, elsewhere: Elsewhere },
  });
  if (!isWaiting) return;
  await offered();
  await settled();
}

const option = (name: RegExp) => screen.getByRole('radio', { name });
const PIX = /PIX/;
const CARD = /Crédito/;
const BOLETO = /Boleto/;

/** What the platform would charge, less a voucher of `voucher` reais. */
const priceNow = (voucher = 0) =>
  convertPriceForReal(orderFormOf(cart, sandbox.state).value / 100 - voucher);

/** Waits until the payment options show their prices. */
const offered = () => waitFor(() => expect(screen.getAllByText(/^Total R/)).toHaveLength(4));

/** A card is posted after a pause in the typing. */
async function typed() {
  await settled();
  await advanceClock(500);
  await settled();
}

const posts = () => sandbox.requests(PAYMENT).map(({ body }) => JSON.parse(body));
const finish = () => screen.getByRole('button', { name: 'Finalizar compra' });
const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);

beforeEach(async () => {
  useCartProducts.setState(useCartProducts.getInitialState(), true);
  forgetCustomer();
  await userTokenStore.removeToken();
  await appAccount.handleAuth();
});

afterEach(() => settled());

test('a choice shows at once, is posted once, and shows the platform’s total', async () => {
  await openPage();
  expect(finish()).toBeDisabled();
  const before = posts().length;
  await fireEvent.press(option(PIX));
  expect(option(PIX)).toBeChecked();
  await settled();
  expect(posts().slice(before)).toMatchObject([{ payments: [{ paymentSystem: 125 }] }]);
  expect(screen.getByText(priceNow())).toBeVisible();
  expect(finish()).toBeEnabled();

  await fireEvent.press(option(PIX));
  expect(option(PIX)).not.toBeChecked();
  expect(finish()).toBeDisabled();
  await fireEvent.press(option(PIX));
  expect(finish()).toBeEnabled();
  await settled();
  expect(posts()).toHaveLength(before + 1);
});

test.each([
  ['under the choice', 0],
  ['between two choices', 1],
])('a cart that changes %s is priced again', async (_when, taps) => {
  await openPage();
  await fireEvent.press(option(PIX));
  await settled();
  const before = priceNow();
  for (let tap = 0; tap < taps; tap++) await fireEvent.press(option(PIX));
  await act(() => increaseItem(0));
  await settled();
  for (let tap = 0; tap < taps; tap++) await fireEvent.press(option(PIX));
  await settled();
  expect(priceNow()).not.toBe(before);
  expect(screen.getByText(priceNow())).toBeVisible();
  expect(finish()).toBeEnabled();
  const { value } = orderFormOf({ ...cart, payments: [] }, sandbox.state);
  expect(option(/ame/)).toHaveTextContent(`Total ${convertPriceForReal(value / 100)}`, {
    exact: false,
  });
});

test('the prices include the freight, although another tab clears the delivery three times', async () => {
  const pricing = sandbox.hold(PAYMENT, { at: 'request' });
  await openPage(undefined, false);
  await pricing.arrived;
  const clearDelivery = () => delete cart.lines[0]!.delivery;
  clearDelivery();
  let more = 2;
  sandbox.fault('attachments/shippingData', {
    edit(form) {
      if (more-- > 0) clearDelivery();
      return form;
    },
  });
  pricing.release();
  await offered();
  // The mouse with its discount, and the freight.
  expect(option(BOLETO)).toHaveTextContent(`Total ${convertPriceForReal(179.55 + 22.44)}`, {
    exact: false,
  });
});

test('a free gift changes neither the installments nor the cashback', async () => {
  // A notebook with 24 installments that comes with a gift.
  const [notebook, gift] = sandbox.state.catalogue.byIds(['103006', '1101000']);
  notebook!.productClusters[234] = 'ame1';
  gift!.productClusters = { 223: 'boleto5' };
  await openPage(({ lines }) => (lines[0]!.sku = '1030061'));
  expect(useCartProducts.getState().cartItems?.items).toHaveLength(2);
  expect(option(CARD)).toHaveTextContent('em até 24x sem juros', { exact: false });
  const cashback = convertPriceForReal(offerOf(notebook!).Price / 100);
  expect(option(/ame/)).toHaveTextContent(`1% (${cashback}) de cashback`, { exact: false });
  expect(sandbox.requests('yourviews?productIds')).toHaveLength(1);
});

test.each([
  ['an option is chosen', () => fireEvent.press(option(PIX))],
  [
    'the options are priced again',
    async () => {
      await act(() => navigationRef.navigate('elsewhere' as never));
      await act(() => navigationRef.navigate('PaymentSelect' as never));
    },
  ],
])('a product that has sold out when %s is removed with a message', async (_when, notice) => {
  const soldOut = '9010001';
  await openPage(({ lines }) => lines.push({ ...lines[0]!, uniqueId: 'other', sku: soldOut }));
  offerOf(sandbox.state.catalogue.bySku(soldOut)!).AvailableQuantity = 0;
  await notice();
  await settled();
  expect(snackbars.current()?.text).toMatch('esgotou e saiu do carrinho');
  snackbars.dismiss();
  expect(cart.lines).toHaveLength(1);
  if (!useCartProducts.getState().selectedType.group) await fireEvent.press(option(PIX));
  await settled();
  expect(screen.getByText(priceNow())).toBeVisible();
  expect(finish()).toBeEnabled();
});

test('a gift that runs out leaves the summary with a message', async () => {
  const [gift] = sandbox.state.catalogue.byIds(['1101000']);
  await openPage(({ lines }) => lines.push({ ...lines[0]!, uniqueId: 'other', sku: '1030061' }));
  expect(screen.getByText(/ - Brinde$/)).toBeVisible();
  offerOf(gift!).AvailableQuantity = 0;
  await fireEvent.press(option(PIX));
  await settled();
  expect(snackbars.current()?.text).toMatch(/Brinde não está mais disponível/);
  expect(screen.queryByText(/ - Brinde$/)).toBeNull();
  snackbars.dismiss();
});

test('nothing is posted to the next cart while the page is not focused', async () => {
  await openPage();
  await act(() => navigationRef.navigate('elsewhere' as never));
  await settled();
  const before = posts().length;
  const next = sandbox.state.carts.create();
  next.lines.push(...cart.lines);
  next.profile = cart.profile;
  await act(() => updateCartWithOrderId(next.id));
  await settled();
  expect(posts()).toHaveLength(before);
  await act(() => navigationRef.navigate('PaymentSelect' as never));
  await offered();
});

test('the last of several quick choices counts, even when a request is slow', async () => {
  await openPage();
  const first = sandbox.hold(PAYMENT, { at: 'request', times: 1 });
  const [pixTotal] = screen.getAllByText(/^Total R/).map(({ children }) => children.join(''));
  for (const name of [PIX, CARD, BOLETO]) await fireEvent.press(option(name));
  await first.arrived;
  first.release();
  let isPixTotalShown = false;
  await waitFor(
    () => {
      isPixTotalShown ||= screen.queryByText(pixTotal!.replace('Total ', '')) !== null;
      expect(cart.payments).toMatchObject([{ paymentSystem: 520160 }]);
      expect(screen.getByText(priceNow())).toBeVisible();
    },
    { interval: 5 },
  );
  expect(isPixTotalShown).toBe(false);
  await settled();
  expect(cart.payments).toMatchObject([{ paymentSystem: 520160 }]);
  expect(screen.getByText(priceNow())).toBeVisible();
});

describe('a card', () => {
  const posted = () => posts().at(-1).payments[0];
  const fields = {
    cardNumber: '4111111111111111',
    holderName: 'MARIA DA CUNHA',
    dueDate: '12/49',
    validationCode: '123',
    addressId: 'a',
  };

  /** Types the security code first and the number last. */
  async function typeCard(number = '4111 1111 1111 1111') {
    await fireEvent.press(option(CARD));
    await type('Cód. Segurança', '123');
    await type('Data Expiração', '12/2049');
    await type('Nome no cartão', 'MARIA DA CUNHA');
    await type('Número no cartão', number);
  }

  test('typed in an unusual order, edited and pasted over is posted as shown', async () => {
    await openPage();
    await typeCard('4111 1111 1111 1112');
    expect(screen.getByText('Cartão aparentemente inválido')).toBeVisible();
    await typed();
    expect(finish()).toBeDisabled();
    expect(posted().fields).toBeUndefined();
    expect(screen.getByRole('button', { name: /^1x de/ })).toBeEnabled();

    await type('Número no cartão', '4111111111111111');
    await typed();
    expect(finish()).toBeEnabled();
    expect(posted()).toMatchObject({ paymentSystem: 2, paymentSystemName: 'Visa', fields });

    await type('Nome no cartão', 'MARIA DA');
    await type('Nome no cartão', 'MARIA D LIMA');
    await typed();
    expect(posted().fields).toMatchObject({ ...fields, holderName: 'MARIA D LIMA' });

    await type('Número no cartão', '5555 5555 5555 4444');
    await typed();
    expect(posted()).toMatchObject({
      paymentSystem: 4,
      fields: { cardNumber: '5555555555554444', holderName: 'MARIA D LIMA' },
    });
    expect(useCartProducts.getState().paymentMethods).toMatchObject([posted()]);
  });

  test('is not posted again while it is unchanged', async () => {
    await openPage();
    await typeCard();
    await typed();
    const { length } = posts();
    await fireEvent(screen.getByLabelText('Número no cartão'), 'blur');
    await type('Número no cartão', '4111 1111 1111 111');
    expect(finish()).toBeDisabled();
    await typed();
    await type('Número no cartão', '4111 1111 1111 1111');
    await typed();
    expect(posts()).toHaveLength(length);
  });

  test('returns to one installment when the platform answers 500', async () => {
    await openPage();
    await typeCard();
    await typed();
    await fireEvent.press(screen.getByText(/^1x de/));
    await fireEvent.press(screen.getByRole('radio', { name: /^3x/ }));
    sandbox.fault(PAYMENT, { status: 500, times: 1 });
    await fireEvent.press(screen.getByRole('button', { name: 'Fechar' }));
    expect(await screen.findByText(/problema na seleção/)).toBeVisible();
    await typed();
    expect(posts().slice(-2)).toMatchObject([
      { payments: [{ installments: 3 }] },
      { payments: [{ installments: 1 }] },
    ]);
    await fireEvent.press(screen.getByRole('button', { name: 'Fechar' }));
    expect(screen.getByText(/^1x de/)).toBeVisible();
    expect(finish()).toBeEnabled();

    const reports = sandbox.requests().filter(({ route }) => !route.includes(PAYMENT));
    expect(sandbox.requests('superapp-logs')).toHaveLength(1);
    expect(JSON.stringify([reports, calls()])).not.toContain('4111');
  });

  test('stays typed when the cart changes, and shows the new price', async () => {
    await openPage();
    await typeCard();
    await typed();
    await act(() => increaseItem(0));
    await typed();
    expect(screen.getByText(`1x de ${priceNow()} sem juros`)).toBeVisible();
    expect(posted().fields).toMatchObject(fields);
    expect(finish()).toBeEnabled();
  });

  test('is never charged in more installments than shown', async () => {
    const notebook = '1030061';
    await openPage(({ lines }) => (lines[0]!.sku = notebook));
    await typeCard();
    await typed();
    await fireEvent.press(screen.getByText(/^1x de/));
    await fireEvent.press(screen.getByRole('radio', { name: /^24x/ }));
    await fireEvent.press(screen.getByRole('button', { name: 'Fechar' }));
    await typed();
    expect(posted().installments).toBe(24);

    // Without the products' records, at most 12 are allowed.
    sandbox.fault('yourviews', { status: 500 });
    cart.lines.push({ ...cart.lines[0]!, uniqueId: 'other', sku: '1080061' });
    await act(() => updateCart());
    await typed();
    expect(posted().installments).toBe(1);
    expect(screen.getByText(`1x de ${priceNow()} sem juros`)).toBeVisible();
  });

  test('is cleared when its form unmounts', async () => {
    await openPage();
    await typeCard();
    await act(() => navigationRef.navigate('elsewhere' as never));
    await typed();
    expect(JSON.stringify(useCartProducts.getState())).not.toContain('4111');
    await act(() => navigationRef.navigate('PaymentSelect' as never));
    await offered();
    expect(screen.getAllByRole('radio', { checked: false })).toHaveLength(4);
    await fireEvent.press(option(CARD));
    expect(screen.getByLabelText('Número no cartão').props.value).toBe('');
    await typed();
    expect(posted().fields).toBeUndefined();
  });
});

describe('a voucher', () => {
  const apply = async (code: string) => {
    await type('Vale presente', code);
    await fireEvent.press(screen.getByRole('button', { name: 'Aplicar vale presente' }));
  };

  test('is deducted from the total and posted with the payment', async () => {
    await openPage();
    await apply('VALE50');
    expect(await screen.findByText('R$ 50')).toBeVisible();
    await offered();
    await fireEvent.press(option(PIX));
    await settled();
    expect(posts().at(-1)).toMatchObject({
      payments: [{ paymentSystem: 125 }],
      giftCards: [{ id: 'vale-50', redemptionCode: 'VALE50', provider: 'VtexGiftCard' }],
    });
    expect(screen.getByText(priceNow(50))).toBeVisible();
    expect(option(PIX)).toHaveTextContent(`Total ${priceNow(50)}`, { exact: false });
    expect(finish()).toBeEnabled();

    await fireEvent.press(screen.getByRole('button', { name: 'Remover vale presente' }));
    await offered();
    await fireEvent.press(option(PIX));
    await settled();
    expect(posts().at(-1).giftCards).toBeUndefined();
    expect(screen.getByText(priceNow())).toBeVisible();
  });

  test('is deducted from a card’s installments', async () => {
    await openPage();
    await apply('VALE50');
    await settled();
    await fireEvent.press(option(CARD));
    await type('Número no cartão', '4111111111111111');
    await type('Nome no cartão', 'MARIA');
    await type('Data Expiração', '12/49');
    await type('Cód. Segurança', '123');
    await typed();
    expect(screen.getByText(`1x de ${priceNow(50)} sem juros`)).toBeVisible();
    expect(finish()).toBeEnabled();
  });

  test('that is still being checked holds up the purchase', async () => {
    await openPage();
    await fireEvent.press(option(PIX));
    await settled();
    expect(finish()).toBeEnabled();
    const check = sandbox.hold('giftcardusing');
    await apply('VALE50');
    await check.arrived;
    await settled();
    expect(finish()).toBeDisabled();
    check.release();
    await offered();
    await fireEvent.press(option(PIX));
    await settled();
    expect(screen.getByText(priceNow(50))).toBeVisible();
    expect(finish()).toBeEnabled();
  });

  test('without a balance is refused', async () => {
    await openPage();
    await apply('VALEUSADO');
    expect(await screen.findByText('Vale presente VALEUSADO inválido')).toBeVisible();
  });

  test('needs a customer with a document', async () => {
    await openPage();
    const { userData } = useLoginSession.getState();
    await act(async () =>
      useLoginSession.setState({ userData: { ...(userData as object), document: '' } }),
    );
    await apply('VALE50');
    expect(screen.getByText('Documento inválido!')).toBeVisible();
    expect(sandbox.requests('giftcardusing')).toEqual([]);
  });
});

describe('a coupon', () => {
  const apply = async (code: string) => {
    await type('Cupom', code);
    await fireEvent.press(screen.getByRole('button', { name: 'Aplicar cupom' }));
  };

  test('is applied, and removed', async () => {
    await openPage();
    await apply('MOUSE10 ');
    expect(await screen.findByText(/Cupom 'MOUSE10' aplicado/)).toBeVisible();
    await offered();
    await fireEvent.press(screen.getByRole('button', { name: 'Remover cupom' }));
    await settled();
    expect(screen.getByLabelText('Cupom')).toBeVisible();
    expect(cart.marketingData.coupon).toBeNull();
  });

  test('holds up the purchase while it is removed, and keeps the choice if that fails', async () => {
    await openPage();
    await apply('MOUSE10');
    await settled();
    await fireEvent.press(option(PIX));
    await settled();
    expect(finish()).toBeEnabled();
    sandbox.fault(MARKETING, { status: 500 });
    const removal = sandbox.hold(MARKETING);
    await fireEvent.press(screen.getByRole('button', { name: 'Remover cupom' }));
    await removal.arrived;
    await settled();
    expect(finish()).toBeDisabled();
    removal.release();
    await settled();
    expect(finish()).toBeEnabled();
    expect(option(PIX)).toBeChecked();
    snackbars.dismiss();
  });

  test('that is invalid clears the choice and reloads the options', async () => {
    await openPage();
    await fireEvent.press(option(PIX));
    await apply('UMCUPOMDEVINTESINAIS');
    expect(await screen.findByText('Cupom UMCUPOMDEVINTESI... inválido')).toBeVisible();
    await offered();
    expect(option(PIX)).not.toBeChecked();
    await type('Cupom', '');
    expect(screen.queryByText(/inválido/)).toBeNull();
  });

  test('that came with the cart is applied once', async () => {
    await openPage(({ marketingData }) => {
      marketingData.coupon = 'MOUSE10';
    });
    expect(await screen.findByText(/Cupom 'MOUSE10' aplicado/)).toBeVisible();
    await offered();
    expect(sandbox.requests(MARKETING)).toHaveLength(1);
  });
});

test('a failed load of the options can be retried, and nothing is bought without them', async () => {
  sandbox.fault(PAYMENT, { status: 503, times: 1 });
  await openPage(undefined, false);
  await fireEvent.press(await screen.findByText('Tentar novamente'));
  await offered();

  await fireEvent.press(option(PIX));
  await settled();
  sandbox.fault(PAYMENT, { status: 503, times: 1 });
  await act(() => increaseItem(0));
  await settled();
  expect(screen.getByText('Tentar novamente')).toBeVisible();
  expect(finish()).toBeDisabled();
});

test('a payment group that the page does not offer takes no option away', async () => {
  const promissory = { id: '201', name: 'Promissória', groupName: 'promissoryPaymentGroup' };
  sandbox.fault('GET /proxy/api/checkout', {
    edit: ({ paymentData, ...form }) => ({
      ...form,
      paymentData: { ...paymentData, paymentSystems: [promissory, ...paymentData.paymentSystems] },
    }),
  });
  await openPage();
  expect(screen.getAllByRole('radio')).toHaveLength(4);
});

test('a failed post of the choice can be retried', async () => {
  await openPage();
  sandbox.fault(PAYMENT, { status: 503, times: 1 });
  await fireEvent.press(option(PIX));
  await screen.findByText('Tentar novamente');
  await fireEvent.press(option(PIX));
  expect(screen.queryByText('Tentar novamente')).toBeNull();
  await fireEvent.press(option(PIX));
  await fireEvent.press(screen.getByText('Tentar novamente'));
  await waitFor(() => expect(finish()).toBeEnabled());
  expect(screen.getByText(priceNow())).toBeVisible();
});
