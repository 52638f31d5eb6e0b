/*
 * Runs the cart page against the sandbox back end and compares what the customer sees with what
 * the back end holds. `openCart` fills a cart there and renders the page; small helpers then read
 * the rows, the delivery options and the stored lines. Many tests hold a response or make it fail,
 * so that taps happen while a request is under way, and release it later. The hold or fault has to
 * be in place before the tap that sends the request. `settled` comes before checks that something
 * did not happen, since a late response could still change the result.
 */
import { CommonActions } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { advanceClock } from '../../../../test/advanceClock';
import { openWithCart } from '../../../../test/openWithCart';
import { settled } from '../../../../test/settled';
import { customers, type Customer } from '../../../../sandbox/customers/data/customers.ts';
import { offerOf } from '../../../../sandbox/catalogue/data/product.ts';
import { Cart } from './Cart';
import { clearDelivery } from '@/contexts/Cart/delivery';
import { updateCart } from '@/contexts/Cart/currentCart';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { refetchAllAddresses, updateAddress } from '@/contexts/Login/addresses';
import { useLoginSession } from '@/contexts/Login/loginSession';
import { pdf } from '@/platform/pdf';
import { snackbars } from '@/platform/snackbar';
import { navigationRef } from '@/navigation/navigationRef';
import { appAccount } from '@/services/session/appAccount';
import { userTokenStore } from '@/services/session/userTokenStore';
import type { OrderForm } from '@/services/checkout/orderForm';

/**
 * Product ids. openCart appends "1" to form the sku, so "701000" is stored as "7010001", and
 * `held` cuts that digit off again.
 */
const NOTEBOOK = '101000';
const MOUSE = '701000';
const BACKPACK = '901000';

/**
 * Parts of request addresses by which the sandbox finds the requests to hold, fail or list.
 */
const UPDATE = '/items/update';
const SHIPPING = 'attachments/shippingData';

/**
 * Takes the place of the other pages and prints its route's name, so the text "Aqui: checkout"
 * proves that the navigation took place.
 */
const Elsewhere = ({ route }: { route: { name: string } }) => <Text>{`Aqui: ${route.name}`}</Text>;

type Element = ReturnType<typeof screen.getByRole>;

/**
 * The sandbox's own cart object, replaced by each openCart. Tests read the back end's state from
 * it and change it without a request.
 */
let cart: ReturnType<typeof sandbox.state.carts.create>;

/**
 * `prepare` runs once the lines exist and before the page loads, so the first response already
 * contains its changes. The order of `products` is the order of the rows, on which the indexes in
 * the tests depend.
 */
async function openCart(
  products: string[],
  customer?: Customer,
  prepare?: (filled: typeof cart) => void,
) {
  cart = sandbox.state.carts.create();
  for (const id of products) {
    const line = { uniqueId: `line-${id}`, sku: `${id}1`, seller: '1', quantity: 1 };
    cart.lines.push({ ...line, attachments: [] });
  }
  prepare?.(cart);
  await openWithCart({
    cartId: cart.id,
    email: customer?.email,
    screens: { carrinho: Cart, checkout: Elsewhere, user: Elsewhere },
  });
}

/**
 * What the back end holds, as opposed to `quantities`, which reads the screen. Between a tap and
 * its response the two differ.
 */
const held = () => cart.lines.map(({ sku, quantity }) => `${sku.slice(0, -1)} ×${quantity}`);
/**
 * Searches at each call, because rows come and go. Like its two neighbours it throws when no such
 * button exists, so tests wait for the product to load first.
 */
const more = () => screen.getAllByRole('button', { name: /^Aumentar/ });
const less = () => screen.getAllByRole('button', { name: /^Diminuir/ });
const trash = () => screen.getAllByRole('button', { name: /^Remover/ });
/**
 * Gives the numbers as text, in row order, so expectations are written as '2' and not 2.
 */
const quantities = () =>
  screen
    .getAllByLabelText(/^Quantidade/)
    .map((each) => /\d+/.exec(each.props.accessibilityLabel)![0]);
const proceed = () => screen.getByRole('button', { name: 'Continuar' });

const isTicked = ({ props }: Element): boolean => props.accessibilityState.checked;
const options = () => screen.getAllByRole('checkbox');
/**
 * The positions of the ticked options. An unticked one contributes an empty list, which flatMap
 * drops: unticked, ticked, unticked gives [1].
 */
const ticked = () => options().flatMap((option, at) => (isTicked(option) ? [at] : []));
/**
 * Counts the options of all addresses together. Two addresses with two delivery options each make
 * 4.
 */
const untilQuoted = (count: number) => waitFor(() => expect(options()).toHaveLength(count));

/** After its screen transition the cart checks its lines and refetches the addresses. */
async function untilVisited() {
  await advanceClock(400);
  await settled();
}

/**
 * Returns the catalogue's own offer object, so assigning AvailableQuantity changes the stock that
 * the next response reports.
 */
const stockOf = (id: string) => offerOf(sandbox.state.catalogue.byIds([id])[0]!);

// The messages and the token live outside the page and would carry over from the test before.
// Removing the token makes each test start signed out; openCart signs in a customer if it gets
// one.
beforeEach(async () => {
  snackbars.dismiss();
  await userTokenStore.removeToken();
  await appAccount.handleAuth();
});

describe('rapid presses', () => {
  // The taps are functions because a button has to be looked up at the moment of its tap. In the
  // first case the notebook goes from 1 to 3 and the mouse from 1 to 0, so two lines remain. In
  // the second, the emptied row stays at '0' until the response, so the repeated tap hits it again
  // and not the mouse.
  test.each<[string, (() => Element)[], string[], string[]]>([
    [
      'a second "+" counts from the first',
      [() => more()[0]!, () => more()[0]!, () => less()[1]!],
      ['3', '0', '1'],
      [`${NOTEBOOK} ×3`, `${BACKPACK} ×1`],
    ],
    [
      'a second tap on a trash removes no other line',
      [() => trash()[0]!, () => trash()[0]!, () => trash()[1]!],
      ['0', '0', '1'],
      [`${BACKPACK} ×1`],
    ],
  ])('%s', async (_, taps, shownAtOnce, left) => {
    await openCart([NOTEBOOK, MOUSE, BACKPACK]);
    // A row has no buttons while its product's record is loading.
    await waitFor(() => expect(more()).toHaveLength(3));
    // With the responses held, the quantities below can only come from the taps themselves.
    const updates = sandbox.hold(UPDATE);
    for (const tap of taps) await fireEvent.press(tap());
    expect(quantities()).toEqual(shownAtOnce);
    updates.release();
    await waitFor(() => expect(held()).toEqual(left));
    // The lines are compared once more after everything has finished, to catch a late request that
    // would undo the result.
    await settled();
    expect(held()).toEqual(left);
    expect(quantities()).toHaveLength(left.length);
  });

  test('a failed change is reverted and shows an error', async () => {
    await openCart([MOUSE]);
    await screen.findByText(/Bote/);
    sandbox.fault(UPDATE, { status: 500 });
    // Makes the moment visible in which the screen already shows 2 and the back end hasn't
    // answered. The failure then brings it back to 1.
    const update = sandbox.hold(UPDATE);
    await fireEvent.press(more()[0]!);
    expect(quantities()).toEqual(['2']);
    update.release();
    await waitFor(() => expect(quantities()).toEqual(['1']));
    expect(snackbars.current()?.text).toBe('Aconteceu algo inesperado!');
  });

  // The second case has a stock of 900, well above the 300 in the cart, so that the maximum
  // quantity is what stops the tap.
  test.each([
    ['the stock', 5, 5, /^Apenas 5 unidades do Mouse .* disponíveis!$/],
    ['the maximum quantity', 300, 900, /^Máximo de 300 itens do Mouse .* no carrinho!$/],
  ])('"+" is refused at %s', async (_, quantity, stock, message) => {
    stockOf(MOUSE).AvailableQuantity = stock;
    await openCart([MOUSE], undefined, ({ lines }) => {
      lines[0]!.quantity = quantity;
    });
    await screen.findByText(/Bote/);
    await fireEvent.press(more()[0]!);
    expect(snackbars.current()?.text).toMatch(message);
    // The refusal is decided on the device; no update is sent.
    expect(sandbox.requests(UPDATE)).toEqual([]);
  });
});

// The columns are the button, the number of taps and the milliseconds that pass before them. The
// cart holds 5 when the stock falls to 2: "+" asks for 6, "-" for 4 and two taps on "-" for 3. All
// are more than 2, so each case ends with 2 and the same message.
test.each([
  ['"+"', more, 1, 0],
  ['"-"', less, 1, 0],
  ['a second "-" too', less, 2, 0],
  ['"-" in a cart that is read again', less, 1, 1000],
])(
  '%s leaves the units in stock and names them when they are fewer than asked for',
  async (_, button, taps, age) => {
    stockOf(MOUSE).AvailableQuantity = 9;
    await openCart([MOUSE], undefined, ({ lines }) => {
      lines[0]!.quantity = 5;
    });
    await screen.findByText(/Bote/);
    // The stock falls after the page has loaded, so the page still works with the old figure of 9
    // when the button is tapped.
    stockOf(MOUSE).AvailableQuantity = 2;
    await advanceClock(age);
    for (let tap = 0; tap < taps; tap++) await fireEvent.press(button()[0]!);
    await waitFor(() => expect(quantities()).toEqual(['2']));
    await settled();
    expect(held()).toEqual([`${MOUSE} ×2`]);
    expect(snackbars.current()?.text).toMatch(/^Apenas 2 unidades do Mouse .* disponíveis!$/);
  },
);

test('"-" after a "+" that failed does not take the product out of the cart', async () => {
  await openCart([MOUSE]);
  await screen.findByText(/Bote/);
  // Fails the first update alone. The "+" showed 2 and the "-" asked for 1; if the "-" were
  // counted from the reverted 1 instead, it would give 0 and remove the product.
  sandbox.fault(UPDATE, { status: 500, times: 1 });
  await fireEvent.press(more()[0]!);
  await fireEvent.press(less()[0]!);
  await settled();
  expect([held(), quantities()]).toEqual([[`${MOUSE} ×1`], ['1']]);
});

test('only sold-out lines are removed, and one message names them all', async () => {
  const products = [NOTEBOOK, MOUSE, BACKPACK, '301000'];
  // Two of the four products are sold out before the first load, so their removal needs no tap.
  for (const id of [NOTEBOOK, BACKPACK]) stockOf(id).AvailableQuantity = 0;
  await openCart(products);
  await screen.findByText(/Bote/);
  await settled();
  expect(held()).toEqual([`${MOUSE} ×1`, '301000 ×1']);
  expect(snackbars.current()?.text).toMatch(
    /^Notebook .*, Mochila .* esgotaram e saíram do carrinho\.$/,
  );
});

test('a sold-out line that can’t be removed is tried again, and only then announced', async () => {
  await openCart([NOTEBOOK, MOUSE]);
  await screen.findByText(/Bote/);
  stockOf(MOUSE).AvailableQuantity = 0;
  // The first removal fails and the repeated one succeeds. Announcing it earlier would tell the
  // customer that a product is gone while it is still in the cart.
  sandbox.fault(UPDATE, { status: 503, times: 1 });
  await act(() => updateCart());
  await settled();
  expect(snackbars.current()).toBeFalsy();
  // Lets the time until the repeated attempt pass.
  await advanceClock(2000);
  await waitFor(() => expect(snackbars.current()?.text).toMatch(/esgotou e saiu do carrinho/));
  expect(held()).toEqual([`${NOTEBOOK} ×1`]);
});

/**
 * Goes to the page that is already open with another cart's id, as a link opened during a visit
 * does.
 */
const openLink = (orderFormId: string) =>
  act(async () => navigationRef.dispatch(CommonActions.navigate('carrinho', { orderFormId })));

test('a shared cart that fails to load can be retried, also by its link', async () => {
  const shared = sandbox.state.carts.create();
  shared.lines.push({ uniqueId: 's', sku: '9010001', seller: '1', quantity: 1, attachments: [] });
  await openCart([]);
  await screen.findByText('Carrinho vazio');
  // The two openings of the link use up both failures, so the button's attempt is the one that
  // succeeds.
  sandbox.fault(shared.id, { status: 503, times: 2 });
  await openLink(shared.id);
  await screen.findByText('Não foi possível carregar o carrinho.');
  await openLink(shared.id);
  await settled();
  await fireEvent.press(screen.getByText('Tentar novamente'));
  expect(await screen.findByText(/Alçario/)).toBeVisible();
});

test('a shared cart that failed to load is forgotten once the customer uses his own', async () => {
  await openCart([MOUSE]);
  await screen.findByText(/Bote/);
  sandbox.fault('orderForm/outro', { status: 503 });
  await openLink('outro');
  await waitFor(() =>
    expect(snackbars.current()?.text).toBe('Não foi possível carregar o carrinho.'),
  );
  // Emptying his own cart has to lead to the empty page. If the failed shared cart were still
  // remembered, its error could appear instead.
  await fireEvent.press(trash()[0]!);
  expect(await screen.findByText('Carrinho vazio')).toBeVisible();
});

test('a cart that the platform has deleted is empty', async () => {
  await openCart([MOUSE]);
  await screen.findByText(/Bote/);
  // Lets the checks made on opening finish first, so that the 404 meets the tap on "+" and not one
  // of them.
  await untilVisited();
  sandbox.fault(cart.id, { status: 404 });
  await advanceClock(1000);
  await fireEvent.press(more()[0]!);
  expect(await screen.findByText('Carrinho vazio')).toBeVisible();
});

test('a payment with a discount is removed from the cart once per visit', async () => {
  await openCart([MOUSE], undefined, ({ payments }) => {
    payments.push({ group: 'instantPaymentPaymentGroup' });
  });
  await screen.findByText(/Bote/);
  await waitFor(() => expect(sandbox.requests('paymentData')).not.toEqual([]));
  await settled();
  // Compares the whole list of bodies, so a second removal during the same visit would fail the
  // test too.
  expect(sandbox.requests('paymentData').map(({ body }) => body)).toEqual(['{"payments":[]}']);
  expect(cart.payments).toEqual([]);
});

test.each([
  ['could not be read', { status: 500 }],
  ['arrived as an empty body', { status: 200, body: '' }],
])('a cart that %s is not shown as empty', async (_what, fault) => {
  sandbox.fault('GET /proxy/api/checkout', fault);
  await openCart([MOUSE]);
  const retry = await screen.findByText('Tentar novamente');
  expect(screen.queryByText('Carrinho vazio')).toBeNull();
  // An empty fault replaces the failing one, so the retry gets a normal response.
  sandbox.fault('GET /proxy/api/checkout', {});
  await fireEvent.press(retry);
  expect(await screen.findByText(/Bote/)).toBeVisible();
});

describe('the delivery', () => {
  const { adult, company, minor } = customers;

  /** The delivery option and street that the sandbox holds. */
  const shipped = () => {
    // Gives undefined while the first line has no delivery. The address is read only after that
    // check, since it needn't exist before.
    const [line] = cart.lines;
    return line!.delivery && `${line!.delivery.selectedSla}: ${cart.address!.street}`;
  };

  test('goes to the address under which it was chosen, until that changes', async () => {
    await openCart([MOUSE, BACKPACK], adult);
    await untilQuoted(4);
    // The refetch that belongs to the visit has to be over before an address is added, or its
    // older list could arrive afterwards.
    await untilVisited();
    const beach = { postalCode: '11010000', street: 'Rua da Praia', number: '9', state: 'SP' };
    await act(() => updateAddress({ addressName: 'Praia', userId: adult.record.id, ...beach }));
    await untilQuoted(6);

    // The new address comes first, so its options are 0 and 1, those of Avenida Paulista 2 and 3
    // and those of Rua XV de Novembro 4 and 5. An even position is the economy option and an odd
    // one the express option.
    for (const [at, place] of [
      [2, 'Econômica: Avenida Paulista'],
      [1, 'Expressa: Rua da Praia'],
      [5, 'Expressa: Rua XV de Novembro'],
    ] as const) {
      await fireEvent.press(options()[at]!);
      // Checked before and after the response: the tick appears at once and must survive the
      // answer.
      expect(ticked()).toEqual([at]);
      await settled();
      expect(shipped()).toBe(place);
      expect(ticked()).toEqual([at]);
      // Every line has to go to the address that the cart itself names. A set with one id proves
      // that no line kept an earlier one.
      const sentTo = cart.lines.map(({ delivery }) => delivery!.addressId);
      expect(new Set(sentTo)).toEqual(new Set([cart.address!.addressId]));
    }
    // Once the index has caught up, the refetched list must keep the new address in first place
    // and the tick at 5.
    sandbox.state.searchIndex.catchUp();
    await act(refetchAllAddresses);
    expect(screen.getAllByText(/^CEP/)[0]).toHaveTextContent(/11010000/);
    expect(ticked()).toEqual([5]);

    // With two options per address, option 5 belongs to the address at index 2. Changing its
    // number makes it a different destination, so the choice is dropped.
    const chosen = useLoginSession.getState().allAdresses[2]!;
    await act(() => updateAddress({ ...chosen, number: '300' }));
    expect(ticked()).toEqual([]);
  });

  /** Changes the delivery entries of each response about a cart. */
  const editDelivery = (edit: (entries: any[]) => void) =>
    sandbox.fault('orderForm/', {
      // The function changes the response in place. A cart without shipping data yields an empty
      // list, which is why the callbacks allow for a missing first entry.
      edit(form) {
        edit(form.shippingData?.logisticsInfo ?? []);
        return form;
      },
    });

  test('by pick-up sends the products that no shop hands out, and leads to the payment page', async () => {
    const pickup = { id: 'Loja', name: 'Loja', price: 0, deliveryChannel: 'pickup-in-point' };
    // Only the first line gets the pick-up option, once for each of the two addresses, which
    // raises the options from 4 to 6. The backpack has none, so it is sent by the economy option.
    editDelivery(([mouse]) => mouse?.slas.push(pickup));
    await openCart([MOUSE, BACKPACK], adult);
    await untilQuoted(6);
    await fireEvent.press(screen.getAllByRole('checkbox', { name: /^Loja, R\$/ })[0]!);
    await fireEvent.press(proceed());
    await screen.findByText('Aqui: checkout');
    expect(cart.lines.map(({ delivery }) => delivery!.selectedSla)).toEqual(['Loja', 'Econômica']);
  });

  test('names a product that can’t be sent to the address', async () => {
    // Takes the options from the first line alone. The message must name the mouse and leave out
    // the backpack, which can still be delivered.
    editDelivery(([mouse]) => mouse && (mouse.slas = []));
    await openCart([MOUSE, BACKPACK], adult);
    const [text] = await screen.findAllByText(/^Não entregamos neste endereço: Mouse Gamer/);
    expect(text).not.toHaveTextContent(/Alçario/);
  });

  // The deletion shows either as an error or as a fresh cart under another id. The second is a
  // successful response, so the id has to be noticed.
  test.each([
    ['an error', { status: 404 }],
    ['a new cart', { status: 200, body: { orderFormId: 'new', items: [] } }],
  ])('empties a cart that the platform has deleted, when it responds with %s', async (_, fault) => {
    await openCart([MOUSE], adult);
    await untilQuoted(4);
    sandbox.fault(cart.id, fault);
    await fireEvent.press(options()[0]!);
    expect(await screen.findByText('Carrinho vazio')).toBeVisible();
    expect(snackbars.current()?.text).toMatch(/^Seu carrinho expirou/);
  });

  test.each<[string, (form: OrderForm) => object]>([
    ['a free gift', ({ items }) => ({ items: items!.filter((line) => !line.isGift) })],
    ['the lines', () => ({ items: null })],
  ])('stays chosen, without a message, when its response leaves out %s', async (_, changes) => {
    await openCart(['103006'], adult);
    await untilQuoted(4);
    // Alters only the response to the delivery choice. The page must not take lines missing from
    // it for products that have left the cart.
    sandbox.fault(SHIPPING, { edit: (form) => ({ ...form, ...changes(form) }) });
    await fireEvent.press(options()[0]!);
    await settled();
    expect(snackbars.current()).toBeNull();
    expect(ticked()).toEqual([0]);
  });

  test('shows no login link or missing-address text while the customer is loading', async () => {
    const record = sandbox.hold('dataentities/CL');
    const addresses = sandbox.hold('dataentities/AD');
    await openCart([MOUSE], adult);
    await screen.findByText(/Bote/);
    // Releases the customer's record first and the addresses second, checking just before each
    // release. This covers both waiting states: no record yet, and a record without addresses.
    for (const response of [record, addresses]) {
      await response.arrived;
      await settled();
      expect(screen.queryByText(/^Acesse sua conta|^Sem endereços/)).toBeNull();
      response.release();
    }
    await untilQuoted(4);
  });

  test('offers a retry instead of the missing-address text after a failed load', async () => {
    sandbox.fault('dataentities/AD', { status: 500 });
    await openCart([MOUSE], adult);
    await screen.findByText('Não foi possível carregar seus endereços.');
    await settled();
    // The session and the cart each load the addresses, and the second load may still be running.
    const retry = await screen.findByRole('button', { name: 'Tentar novamente' });
    expect(screen.queryByText(/^Sem endereços/)).toBeNull();
    // Clears the fault before the tap, so the retry loads the addresses.
    sandbox.fault('dataentities/AD', {});
    await fireEvent.press(retry);
    await untilQuoted(4);
  });

  test('is the last one tapped, however slow the responses are', async () => {
    await openCart([MOUSE], adult);
    await untilQuoted(4);
    // Keeps the first choice from being handled while two more are tapped. It is released last,
    // yet option 1 must remain both on the screen and in the cart.
    const first = sandbox.hold(SHIPPING, { at: 'request', times: 1 });
    await fireEvent.press(options()[0]!);
    await first.arrived;
    await fireEvent.press(options()[3]!);
    await fireEvent.press(options()[1]!);
    await settled();
    first.release();
    await settled();
    expect([ticked(), shipped()]).toEqual([[1], 'Expressa: Avenida Paulista']);
  });

  test('must be chosen again when the cart has changed', async () => {
    await openCart([MOUSE], adult);
    await untilQuoted(4);
    expect(proceed()).toBeDisabled();
    await fireEvent.press(options()[0]!);
    expect(proceed()).toBeEnabled();
    await settled();
    // The delivery was quoted for one unit, so a second one makes both the quote and the choice
    // out of date.
    await fireEvent.press(more()[0]!);
    await waitFor(() => expect(proceed()).toBeDisabled());
    await untilQuoted(4);
    expect([ticked(), useCartProducts.getState().shippingAddress]).toEqual([[], '']);
  });

  test('is quoted and chosen again after a change of the warranty plan', async () => {
    // Replaces the copying of a bundled file, which would need the device's file system.
    jest.spyOn(pdf, 'copyBundledPdf').mockResolvedValue('file:///assurant.pdf');
    await openCart([NOTEBOOK], adult);
    // The first round adds a plan and the second replaces it. Each starts with a chosen delivery,
    // so that its loss can be seen.
    for (const plan of [/^\+12 meses de garantia/, /^\+24 meses de garantia/]) {
      await untilQuoted(4);
      await fireEvent.press(options()[0]!);
      await settled();
      expect(ticked()).toEqual([0]);
      await fireEvent.press(await screen.findByText(/Contrate o seguro|Seguro de/));
      await fireEvent.press(await screen.findByText(plan));
      await fireEvent.press(screen.getByText('Adicionar seguro'));
      await settled();
      await untilQuoted(4);
      expect(ticked()).toEqual([]);
      expect(proceed()).toBeDisabled();
    }
  });

  test('is cleared when its post fails, and the payment page does not open', async () => {
    await openCart([MOUSE], adult);
    await untilQuoted(4);
    sandbox.fault(SHIPPING, { status: 500 });
    // Holds the choice so that "Continuar" is pressed while the choice is still being posted. When
    // the post fails, the pending step to the payment page has to be abandoned as well.
    const choice = sandbox.hold(SHIPPING);
    await fireEvent.press(options()[0]!);
    await fireEvent.press(proceed());
    choice.release();
    await waitFor(() => expect(snackbars.current()?.text).toBe('Aconteceu algo inesperado!'));
    await settled();
    expect(ticked()).toEqual([]);
    expect(proceed()).toBeDisabled();
    expect(navigationRef.getCurrentRoute()?.name).toBe('carrinho');
  });

  test('continues to the payment page, with the buyer’s profile on the cart', async () => {
    await openCart([MOUSE], adult);
    await untilQuoted(4);
    await fireEvent.press(options()[0]!);
    await fireEvent.press(proceed());
    await screen.findByText('Aqui: checkout');
    expect(cart.profile).toMatchObject({ email: adult.email });
    expect(shipped()).toBe('Econômica: Avenida Paulista');
  });

  test('is posted again when another browser tab has quoted an address since', async () => {
    await openCart([MOUSE], adult);
    await untilQuoted(4);
    await fireEvent.press(options()[0]!);
    await settled();
    // Removes the delivery behind the page's back: the screen still shows a tick while the cart
    // has none. Continuing has to notice this and post the choice again.
    cart.lines[0]!.delivery = undefined;
    await fireEvent.press(proceed());
    await screen.findByText('Aqui: checkout');
    expect(shipped()).toBe('Econômica: Avenida Paulista');
  });

  test('stays chosen when the buyer’s profile can’t be posted', async () => {
    await openCart([MOUSE], adult);
    await untilQuoted(4);
    await fireEvent.press(options()[0]!);
    // Fails once, so the second press goes through with the same choice, without another tap on an
    // option.
    sandbox.fault('clientProfileData', { status: 503, times: 1 });
    await fireEvent.press(proceed());
    await waitFor(() => expect(snackbars.current()?.text).toBe('Aconteceu algo inesperado!'));
    expect(ticked()).toEqual([0]);
    await fireEvent.press(proceed());
    await screen.findByText('Aqui: checkout');
  });

  test('does not open the payment page after the customer has left the cart', async () => {
    await openCart([MOUSE], adult);
    await untilQuoted(4);
    await fireEvent.press(options()[0]!);
    const profile = sandbox.hold('clientProfileData');
    await fireEvent.press(proceed());
    // Waiting for the request to arrive makes sure that the customer leaves in the middle of it
    // and not before.
    await profile.arrived;
    await act(async () => navigationRef.navigate('user'));
    profile.release();
    await settled();
    expect(navigationRef.getCurrentRoute()?.name).toBe('user');
  });

  test('is in the stored order form even when the reload after the choice fails', async () => {
    await openCart([MOUSE], adult, (filled) => {
      filled.profile = { email: adult.email };
    });
    await untilQuoted(4);
    // Reading the cart fails from here on, so the stored address and option have to come from the
    // response to the choice itself.
    sandbox.fault('GET /proxy/api/checkout', { status: 503 });
    await fireEvent.press(options()[1]!);
    await settled();
    const { address, logisticsInfo } = useCartProducts.getState().cartItems!.shippingData!;
    expect([address?.street, logisticsInfo?.[0]?.selectedSla]).toEqual([
      'Avenida Paulista',
      'Expressa',
    ]);
  });

  test.each([
    ['an error', { status: 500 }],
    ['a captive portal’s page', { status: 200, body: '<html>' }],
  ])('can be quoted again after %s', async (_what, fault) => {
    // Fails the first quote only. The HTML page arrives with status 200, so a successful status
    // alone must not count as a quote.
    sandbox.fault(SHIPPING, { ...fault, times: 1 });
    await openCart([MOUSE], adult);
    await fireEvent.press(await screen.findByText('Tentar novamente'));
    await untilQuoted(4);
  });

  test('of a company is limited to its state of registration, and the payment page does not open', async () => {
    await openCart([MOUSE], company);
    // This customer has a single address, hence two options instead of four.
    await untilQuoted(2);
    await settled();
    await fireEvent.press(options()[0]!);
    await fireEvent.press(proceed());
    expect(await screen.findByText('Aviso importante:')).toBeVisible();
    await fireEvent.press(screen.getByText('Entendi'));

    const [address] = useLoginSession.getState().allAdresses;
    await act(async () => {
      // Drops the earlier choice before the address is moved to another state. The empty tick list
      // at the end then shows that the new tap was refused.
      clearDelivery();
      useLoginSession.setState({ allAdresses: [{ ...address, state: 'PR' }] });
    });
    await fireEvent.press(options()[0]!);
    expect(snackbars.current()?.text).toBe('UF de cadastro diferente da UF de entrega');
    expect(ticked()).toEqual([]);
  });

  test('shows the underage notice to a minor', async () => {
    await openCart([MOUSE], minor);
    await screen.findByText('Entrega e Frete');
    // The customer's name appears once the record has loaded, and the age can't be judged before
    // that.
    await screen.findByText('Pedro Alves');
    await fireEvent.press(proceed());
    expect(await screen.findByText(/menor de idade/)).toBeVisible();
  });
});

test('a warranty selection changes the cart only when it is confirmed', async () => {
  jest.spyOn(pdf, 'copyBundledPdf').mockResolvedValue('file:///assurant.pdf');
  await openCart([NOTEBOOK]);
  // The strip's wording changes once a plan is applied, so the pattern accepts both forms.
  const strip = () => screen.getByText(/Contrate o seguro|Seguro de/);
  const picked = () => screen.getAllByRole('radio').map(isTicked);
  const open = async () => {
    await waitFor(() => strip());
    await fireEvent.press(strip());
  };

  await open();
  expect(picked()).toEqual([true, false, false, false]);
  await fireEvent.press(screen.getByText('+24 meses de garantia'));
  expect(picked()).toEqual([false, true, false, false]);
  // Closing the sheet discards the selection, so the strip still offers the insurance from its
  // lowest price.
  await fireEvent.press(screen.getByLabelText('Fechar'));
  expect(strip()).toHaveTextContent('Contrate o seguro a partir de R$ 215,90');

  await open();
  await fireEvent.press(screen.getByText('Danos Acidentais de 1 ano'));
  await fireEvent.press(screen.getByText('Adicionar seguro'));
  await settled();
  expect(strip()).toHaveTextContent(/Seguro de Danos Acidentais aplicado R\$/);

  await open();
  // Opened again, the sheet starts from the applied plan, at index 2, and not from its first
  // option.
  expect(picked()).toEqual([false, false, true, false]);
  await fireEvent.press(screen.getByText('Continuar sem seguro'));
  await settled();
  // The product itself has to survive the removal of its insurance, with its quantity unchanged.
  expect(held()).toEqual([`${NOTEBOOK} ×1`]);
});
