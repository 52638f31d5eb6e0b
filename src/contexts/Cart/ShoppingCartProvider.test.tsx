/*
 * Runs the cart functions against the sandbox's HTTP back end and compares up to three views of
 * the outcome: the lines that the sandbox holds, the state in `useCartProducts` and the requests
 * that were sent. `openCartWith` renders the provider and adds products through the same function
 * that the tests examine. `sandbox.hold` decides the order of responses, `sandbox.fault` makes
 * requests fail, and direct changes to `sandbox.state` stand for what happens outside the app.
 * Work that is not awaited by its caller needs `settled` before anything is asserted.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { customers } from '../../../sandbox/customers/data/customers.ts';
import type { Faults } from '../../../sandbox/http/control.ts';
import { offerOf } from '../../../sandbox/catalogue/data/product.ts';
import { advanceClock } from '../../../test/advanceClock';
import { settled } from '../../../test/settled';
import { useLoginSession } from '../Login/loginSession';
import { ShoppingCartProvider } from './ShoppingCartProvider';
import { handleAddProductsInCart } from './addProducts';
import { addToCartStreamshop } from './addToCartStreamshop';
import { addUserData } from './buyerProfile';
import { openCart, resolveDoubt, updateCart } from './currentCart';
import { decreaseItem, excludeItem, increaseItem } from './lines';
import { setSelectedType, updatePaymentMethod } from './payments';
import { cleanCart, updateCartWithOrderId } from './switchCart';
import { insuranceTotals, updateInsurance, updateInsuranceCart } from './warranties';
import { addGiftCardData, setActiveInsuranceProd, useCartProducts } from './useCartProducts';
import { checkCartAccess } from './guestCart';
import { calls, clearCalls } from '@/analytics/vendors/calls';
import { keyValueStore } from '@/platform/keyValueStore';
import { snackbars } from '@/platform/snackbar';
import { orderedCarts } from '@/services/checkout/orderedCarts';
import { withOrderFormLock } from '@/services/checkout/orderFormLock';
import type { CatalogProduct } from '@/services/catalogue/products';
import { sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { userTokenStore } from '@/services/session/userTokenStore';
import { forgetCustomer } from '@/services/session/currentCustomer';

/**
 * Product ids. The sku of a product here is its id followed by 1, so '701000' is sold as
 * '7010001'.
 */
const NOTEBOOK = '101000';
const MOUSE = '701000';
const BACKPACK = '901000';

const STORED_ID = '@norvZuvido:shoppingCartId';
/**
 * A part of a route, by which the sandbox picks the requests to hold, to fail or to list.
 */
const UPDATE = '/items/update';
const READ = 'GET /proxy/api/checkout';
const DESKTOP = '301000';

const openApp = () =>
  renderHook(() => useCartProducts((cart) => cart), { wrapper: ShoppingCartProvider });
type App = Awaited<ReturnType<typeof openApp>>;

const products = (...ids: string[]) =>
  sandbox.state.catalogue.byIds(ids) as unknown as CatalogProduct[];

/**
 * Changes the catalogue behind the app's back; the app can learn of it only from a later response.
 */
const stock = (id: string, pieces: number) => {
  offerOf(sandbox.state.catalogue.byIds([id])[0]!).AvailableQuantity = pieces;
};

/** The sandbox's lines as "101000 ×1", a warranty as "101000 insured ×1". */
const held = (id = useCartProducts.getState().cartId!) =>
  sandbox.state.carts.find(id)!.lines.map(({ sku, quantity, attachments }) => {
    // A warranty line names the insured sku in its first attachment. Other lines have no such
    // entry and show their own sku.
    const insured = attachments[0]?.content.dealerItemId;
    // Cuts the last digit to get from the sku to the product id: '1010001' with 2 units becomes
    // '101000 ×2'.
    return `${(insured ?? sku).slice(0, -1)}${insured ? ' insured' : ''} ×${quantity}`;
  });

/** Holds the first response until every other request has had the chance to overtake it. */
async function withSlowFirstResponse<Result>(route: string, work: () => Promise<Result>) {
  const first = sandbox.hold(route, { times: 1 });
  // Not awaited yet, because the work can finish only after the release below.
  const result = work();
  await first.arrived;
  await settled();
  first.release();
  return act(() => result);
}

/** Does what a browser does when a connection breaks: the platform gets the next request twice. */
async function withResend(route: string, work: () => Promise<unknown>): Promise<void> {
  const original = sandbox.hold(route, { at: 'request', times: 1 });
  const result = work();
  await original.arrived;
  // The newest request in the list is the one being held. Its route reads "METHOD /path", so the
  // part after the space is the path for the copy.
  const { route: sent, headers, body } = sandbox.requests(route).at(-1)!;
  const { authorization = '' } = headers;
  // The copy is awaited before the original is released, so the original meets a cart that the
  // same change has already altered.
  await fetch(sandbox.origin + sent.split(' ')[1], {
    method: 'POST',
    headers: { authorization },
    body,
  });
  original.release();
  await act(() => result);
  await settled();
}

/** Lets the next `passing` requests through and fails the one after them. */
function failAfter(route: string, passing: number): void {
  // The fault set last applies first, until its `times` are used up. With `passing` 2, two
  // requests meet the empty fault and pass, and the third gets the 500.
  sandbox.fault(route, { status: 500, times: 1 });
  sandbox.fault(route, { times: passing });
}

/**
 * Fractions work too: 23.9 hours lies just inside a day.
 */
const setLastAccess = (hoursAgo: number) =>
  keyValueStore.set('last_cart_access', new Date(Date.now() - hoursAgo * 3_600_000).toISOString());

/**
 * The cart exists only in the sandbox until a test stores its id or opens it as a link.
 */
function createSharedCart(): string {
  const cart = sandbox.state.carts.create();
  cart.lines.push({
    uniqueId: 'shared',
    sku: `${BACKPACK}1`,
    seller: '1',
    quantity: 1,
    attachments: [],
  });
  return cart.id;
}

/**
 * Throws when there is no cart or no list of lines, so tests that expect none read `cartItems`
 * directly.
 */
const shownProducts = ({ result }: App) =>
  result.current.cartItems!.items!.map(({ productId }) => productId);

/**
 * Takes the first 'EW' entry of whichever product, so it suits tests that insure one product. Plan
 * 0 means no warranty.
 */
const selectedPlan = ({ result }: App) =>
  result.current.selectedInsurances.find(({ code }) => code === 'EW')?.selected;

/**
 * The cart functions address a line by its index, which shifts when an earlier line goes, so look
 * it up right before the tap. A product that is not shown gives -1.
 */
const lineOf = ({ result }: App, productId: string) =>
  result.current.cartItems!.items!.findIndex((line) => line.productId === productId);

async function postPlan(productId: string, plan: number): Promise<void> {
  // `updateInsuranceCart` receives no product, so the product and its plan must be set first. What
  // it starts is not awaited here; callers follow up with `settled`.
  setActiveInsuranceProd(productId);
  updateInsurance(productId, 'EW', plan);
  updateInsuranceCart(() => undefined);
}

async function insure({ result }: App, productId: string, plan = 1): Promise<void> {
  // The entry for the product appears only once its offers have loaded, and a plan can't be chosen
  // before that.
  await waitFor(() =>
    expect(result.current.selectedInsurances).toContainEqual(
      expect.objectContaining({ productId, code: 'EW' }),
    ),
  );
  await act(() => postPlan(productId, plan));
  await settled();
}

/**
 * All products go into one add, and their lines keep the order of the ids.
 */
async function openCartWith(...ids: string[]): Promise<App> {
  const app = await openApp();
  await act(() => handleAddProductsInCart(products(...ids)));
  return app;
}

// A token or a stored cart id from the previous test would change how the app starts.
beforeEach(async () => {
  await userTokenStore.removeToken();
  await keyValueStore.remove(STORED_ID);
  clearCalls();
});

// A message left over would otherwise be the one that the next test reads.
afterEach(() => snackbars.dismiss());

describe('rapid presses', () => {
  // The taps of a row are made in one go, so the later ones come before the first response. In the
  // last row the notebook goes from 1 to 2 and back to 1, and its warranty must follow, while the
  // mouse goes from 1 to 0 and disappears. The second argument of `decreaseItem` is the quantity
  // that the customer sees.
  test.each<[string, (at: (id: string) => number) => Promise<unknown>[], string[]]>([
    [
      'tap twice on a trash',
      (at) => [excludeItem(at(NOTEBOOK)), excludeItem(at(NOTEBOOK))],
      ['701000 ×1', '901000 ×1'],
    ],
    [
      'tap on one trash and then on another',
      (at) => [excludeItem(at(NOTEBOOK)), excludeItem(at(MOUSE))],
      ['901000 ×1'],
    ],
    [
      'tap twice on "+", seeing the first tap',
      (at) => [increaseItem(at(NOTEBOOK)), increaseItem(at(NOTEBOOK))],
      ['101000 ×3', '701000 ×1', '901000 ×1', '101000 insured ×3'],
    ],
    [
      'press "+", "-", trash on another',
      (at) => [
        increaseItem(at(NOTEBOOK)),
        decreaseItem(at(NOTEBOOK), 2),
        decreaseItem(at(MOUSE), 1),
      ],
      ['101000 ×1', '901000 ×1', '101000 insured ×1'],
    ],
  ])('%s', async (_, tap, left) => {
    const app = await openCartWith(NOTEBOOK);
    await insure(app, NOTEBOOK);
    await act(() => handleAddProductsInCart(products(MOUSE, BACKPACK)));
    expect(held()).toEqual(['101000 ×1', '101000 insured ×1', '701000 ×1', '901000 ×1']);

    await withSlowFirstResponse(UPDATE, () => Promise.all(tap((id) => lineOf(app, id))));
    await settled();
    // Sorted, because a changed quantity can replace the warranty by a new line at the end.
    expect(held().sort()).toEqual(left.sort());
    // The shown cart counts warranty lines too, so both lengths must agree.
    expect(app.result.current.cartItems!.items).toHaveLength(left.length);
  });
});

test('adding a kit with one member in the cart, one new and one sold out', async () => {
  const app = await openCartWith(NOTEBOOK);
  stock(BACKPACK, 0);

  const kit = products(NOTEBOOK, MOUSE, BACKPACK);
  // The add rejects because of the backpack alone. The other two members stay in the cart: the
  // notebook rises from 1 to 2 and the mouse gets a line.
  await act(() =>
    expect(handleAddProductsInCart(kit)).rejects.toThrow(
      'Produto indisponível, não foi possível adicionar!',
    ),
  );
  // The cart screen also removes sold-out lines.
  await act(() => excludeItem(lineOf(app, BACKPACK)));
  await settled();
  expect(held()).toEqual(['101000 ×2', '701000 ×1']);
  const updates = sandbox.requests(UPDATE).map(({ body }) => JSON.parse(body).orderItems);
  expect(updates).toEqual([[{ quantity: 2, index: 0 }], [{ quantity: 0, index: 2 }]]);
  expect(app.result.current.isLoadingCart).toBe(false);
});

test('raising two insured products together leaves one warranty each', async () => {
  const app = await openCartWith(NOTEBOOK, DESKTOP);
  await insure(app, NOTEBOOK);
  await insure(app, DESKTOP, 2);
  // Both taps are under way together, so correcting one warranty moves lines while the other is
  // still being handled. Each product must end with one warranty line of 2 units, not with an old
  // and a new one.
  await withSlowFirstResponse(UPDATE, () =>
    Promise.all([NOTEBOOK, DESKTOP].map((id) => increaseItem(lineOf(app, id)))),
  );
  await settled();
  expect(held().sort()).toEqual(
    ['101000 ×2', '301000 ×2', '101000 insured ×2', '301000 insured ×2'].sort(),
  );
});

test('after a failed warranty add or removal the selection matches the cart', async () => {
  const app = await openCartWith(NOTEBOOK);
  // A function, because `result.current` changes with each render.
  const shown = () => selectedPlan(app);

  // The warranty never reaches the cart, so the chosen plan 2 must fall back to 0.
  sandbox.fault('/items', { status: 500, times: 1 });
  await insure(app, NOTEBOOK, 2);
  expect(shown()).toBe(0);
  expect(snackbars.current()?.text).toBe('Aconteceu algo inesperado!');

  await insure(app, NOTEBOOK, 2);
  expect([shown(), held()]).toEqual([2, ['101000 ×1', '101000 insured ×1']]);
  expect(insuranceTotals()).toMatchObject({ manualPrice: 35090 });

  // No new offers arrive either, so the strip depends on the selections that are already there.
  sandbox.fault('/insurances/', { status: 500 });
  // The removal fails once, so the warranty is still in the cart and the selection must return
  // from 0 to 2.
  sandbox.fault(UPDATE, { status: 500, times: 1 });
  await insure(app, NOTEBOOK, 0);
  expect([shown(), held()]).toEqual([2, ['101000 ×1', '101000 insured ×1']]);
  expect(app.result.current.isLoadingInsurance).toBe(false);
});

test('"+" says that the warranty is gone when its new line cannot be added', async () => {
  const app = await openCartWith(NOTEBOOK);
  await insure(app, NOTEBOOK);
  // Two matching requests pass and the third fails. At the end the notebook has its second unit,
  // but the warranty is neither in the cart nor selected, which the customer has to be told.
  failAfter('/items', 2);
  await act(() => increaseItem(0));
  await settled();
  expect([held(), selectedPlan(app)]).toEqual([['101000 ×2'], 0]);
  expect(snackbars.current()?.text).toMatch(/^O seguro de Notebook .* saiu do carrinho/);
});

test('removing a warranty on purpose shows no message', async () => {
  const app = await openCartWith(NOTEBOOK);
  await insure(app, NOTEBOOK);
  await insure(app, NOTEBOOK, 0);
  expect([held(), selectedPlan(app)]).toEqual([['101000 ×1'], 0]);
  // The message is for a warranty that got lost, not for one that the customer has deselected.
  expect(snackbars.current()).toBeFalsy();
});

/**
 * The platform sells one unit of a product at its kit price and the others in a line of their own. It
 * splits and joins such lines by itself.
 */
test.each<[string, number[], (items: any[]) => any[]]>([
  [
    'splits',
    [2],
    ([first, ...others]) => [
      { ...first, quantity: 1 },
      { ...first, quantity: 1, uniqueId: 'other' },
      ...others,
    ],
  ],
  ['joins', [1, 1], ([first, , ...others]) => [{ ...first, quantity: 2 }, ...others]],
])('"+" adds one unit when the platform %s earlier lines', async (_what, units, change) => {
  // Enough pieces that the stock does not limit the "+".
  stock(BACKPACK, 9);
  const app = await openCartWith(NOTEBOOK, BACKPACK);
  const cart = sandbox.state.carts.find(app.result.current.cartId!)!;
  const [notebook, backpack] = cart.lines;
  // 'splits' starts with one notebook line of 2 units and 'joins' with two lines of 1, each
  // followed by the backpack.
  cart.lines = [
    ...units.map((quantity, at) => ({ ...notebook!, quantity, uniqueId: `notebook-${at}` })),
    backpack!,
  ];
  // Lets the app see these lines before the tap, so that the only surprise is in the response to
  // it.
  await act(() => updateCart());
  // The response moves the backpack: from index 1 to 2 when the platform splits, and from 2 to 1
  // when it joins. Whoever checks the result by the old index would look at a notebook line.
  sandbox.fault(UPDATE, { edit: ({ items, ...form }) => ({ ...form, items: change(items) }) });
  const limit = await act(() => increaseItem(lineOf(app, BACKPACK)));
  expect(held().at(-1)).toBe('901000 ×2');
  // One request shows that the moved line was not taken for a failed change and raised again.
  expect(sandbox.requests(UPDATE)).toHaveLength(1);
  expect(limit).toBeUndefined();
});

test.each([
  ['after a pause', () => advanceClock(2000)],
  ['at the next stored form', () => act(() => updateCart())],
])('a failed warranty correction is retried %s, not in a loop', async (_when, next) => {
  const app = await openCartWith(NOTEBOOK, MOUSE);
  await insure(app, NOTEBOOK);
  // The fault set last applies first, so removing the notebook passes, and the next two updates,
  // which are for its orphaned warranty, fail.
  sandbox.fault(UPDATE, { status: 500, times: 2 });
  sandbox.fault(UPDATE, { times: 1 });
  await act(() => expect(excludeItem(0)).rejects.toThrow());
  await settled();
  expect(held()).toEqual(['701000 ×1', '101000 insured ×1']);
  // Exactly three: as long as the correction fails, it must not repeat itself without a pause.
  expect(sandbox.requests(UPDATE)).toHaveLength(3);

  await next();
  await settled();
  expect(held()).toEqual(['701000 ×1']);
});

describe('after a lost response', () => {
  test('the cart is read at once, and a change that was applied counts as done', async () => {
    const app = await openCartWith(NOTEBOOK, MOUSE, BACKPACK);
    // The platform applies the removal, but the app never gets the response. `excludeItem` still
    // resolves, because the cart read afterwards no longer has the line.
    sandbox.fault(UPDATE, { loseAnswer: true, times: 1 });
    await act(() => excludeItem(0));
    expect(shownProducts(app)).toEqual([MOUSE, BACKPACK]);
  });

  test.each<[string, (app: App) => Promise<unknown>, string[]]>([
    ['by itself', () => advanceClock(2000), [MOUSE, BACKPACK]],
    ['before the next change', (app) => act(() => excludeItem(lineOf(app, MOUSE))), [BACKPACK]],
  ])('a cart that could not be read is read again %s', async (_, next, left) => {
    const app = await openCartWith(NOTEBOOK, MOUSE, BACKPACK);
    sandbox.fault(UPDATE, { loseAnswer: true, times: 1 });
    // The read that would settle the matter fails too, so `excludeItem` rejects although the
    // notebook is gone from the platform's cart.
    sandbox.fault(READ, { status: 503, times: 1 });
    await act(() => expect(excludeItem(0)).rejects.toThrow());
    // In the second row the mouse is at index 1 of a cart that still shows three lines, while the
    // platform has the backpack there. Without a read first, the tap would remove the wrong
    // product.
    await next(app);
    await settled();
    expect(shownProducts(app)).toEqual(left);
  });

  // The second copy of the removal hits whatever has moved up. With the mouse first, index 0 is
  // then the notebook, which returns behind its warranty. With the notebook first, index 1 is then
  // the warranty, which returns behind the notebook.
  test.each([
    ['another product', [MOUSE, NOTEBOOK], ['101000 insured ×2', '101000 ×2']],
    ['the warranty of another product', [NOTEBOOK, MOUSE], ['101000 ×2', '101000 insured ×2']],
  ])('a resent removal that hits %s puts it back', async (_, ids, left) => {
    const app = await openCartWith(...ids);
    await act(() => increaseItem(lineOf(app, NOTEBOOK)));
    await insure(app, NOTEBOOK, 2);
    await withResend(UPDATE, () => excludeItem(lineOf(app, MOUSE)));
    expect([held(), selectedPlan(app)]).toEqual([left, 2]);
    // The plan costs 35090 per unit, and the notebook has 2 units.
    expect(insuranceTotals().manualPrice).toBe(2 * 35090);
    expect(snackbars.current()).toBeFalsy();
  });

  test('a product that cannot be put back is named', async () => {
    await openCartWith(MOUSE, BACKPACK);
    // Both copies of the removal go to index 0: the first takes the mouse and the second the
    // backpack that moved up. The request that would put the backpack back is the third, and it
    // fails.
    failAfter('/items', 2);
    await withResend(UPDATE, () => excludeItem(0));
    expect(held()).toEqual([]);
    expect(snackbars.current()?.text).toMatch(/Alçario.* saiu do carrinho/);
  });

  test('a resent add leaves one unit and one warranty', async () => {
    await openCartWith(MOUSE);
    // The platform receives the add twice, so a surplus has to be noticed and taken out again. The
    // same goes for the warranty on the next line.
    await withResend('/items', () => handleAddProductsInCart(products(NOTEBOOK)));
    await withResend('/items', () => postPlan(NOTEBOOK, 1));
    expect(held()).toEqual(['701000 ×1', '101000 ×1', '101000 insured ×1']);
  });
});

describe('a tap after the cart was changed elsewhere', () => {
  // Returns the sandbox's own array, so changing it changes the cart without a request from the
  // app.
  const linesOf = (app: App) => sandbox.state.carts.find(app.result.current.cartId!)!.lines;
  const removeFirst = (app: App) => void linesOf(app).shift();
  const removeMouse = (app: App) => void linesOf(app).splice(1, 1);
  const raiseMouse = (app: App) => void (linesOf(app)[1]!.quantity = 4);

  // Each tap is meant for the mouse, shown at index 1. After the first line is gone it is at index
  // 0, and after its own line is gone index 1 holds the backpack, which must stay at 1 unit. The
  // fourth entry is the result after a pause, the optional fifth the one without.
  test.each<[string, (app: App) => void, (index: number) => Promise<unknown>, string[], string[]?]>(
    [
      ['"+" with moved lines', removeFirst, increaseItem, ['701000 ×2', '901000 ×1']],
      ['"-" with moved lines', removeFirst, (at) => decreaseItem(at, 1), ['901000 ×1']],
      ['the trash with moved lines', removeFirst, excludeItem, ['901000 ×1']],
      ['"+" on a removed line', removeMouse, increaseItem, ['101000 ×1', '901000 ×1']],
      [
        '"+" on a raised line',
        raiseMouse,
        increaseItem,
        ['101000 ×1', '701000 ×5', '901000 ×1'],
        // Nothing in the response tells that it had been raised.
        ['101000 ×1', '701000 ×2', '901000 ×1'],
      ],
    ],
  )('%s', async (_, changeElsewhere, tap, left, leftAtOnce = left) => {
    stock(BACKPACK, 9);
    // After 3000 ms the app has to find out about the other change before it acts: the raised
    // mouse goes from 4 to 5. Tapped at once, it counts on from the 1 it knows and sends 2.
    for (const [pause, expected] of [
      [3000, left],
      [0, leftAtOnce],
    ] as const) {
      const app = await openCartWith(NOTEBOOK, MOUSE, BACKPACK);
      changeElsewhere(app);
      await advanceClock(pause);
      await act(() => tap(1));
      await settled();
      expect(held()).toEqual(expected);
      expect(app.result.current.cartItems!.items).toHaveLength(expected.length);
      // The second round needs a cart and an app of its own.
      await act(() => cleanCart());
      await app.unmount();
    }
  });
});

describe('another browser tab', () => {
  // Browser tabs share this storage, so writing to it stands for the other tab.
  const storeCart = (cartId: string) =>
    keyValueStore.set(STORED_ID, JSON.stringify({ shoppingCartId: cartId }));

  test('has created a cart: the first product of this one joins it', async () => {
    // The app starts without a cart, so it has to look at the storage again when the first product
    // is added.
    await openApp();
    const shared = createSharedCart();
    await storeCart(shared);
    await act(() => handleAddProductsInCart(products(MOUSE)));
    expect(held(shared)).toEqual(['901000 ×1', '701000 ×1']);
  });

  test('has ordered the cart: the next product starts a new one, and a tap says so', async () => {
    const app = await openCartWith(NOTEBOOK);
    const ordered = app.result.current.cartId!;
    // An order made elsewhere leaves two traces: the id among the ordered carts and no stored id
    // any more.
    await orderedCarts.add(ordered);
    await keyValueStore.remove(STORED_ID);
    await advanceClock(3000);
    await act(() => increaseItem(0));
    expect(snackbars.current()?.text).toMatch('já foi comprado');
    expect(app.result.current.cartItems).toBeUndefined();

    await act(() => handleAddProductsInCart(products(MOUSE)));
    // The ordered cart must stay as it was bought, and the mouse must have a cart of its own.
    expect([held(ordered), held()]).toEqual([['101000 ×1'], ['701000 ×1']]);
  });

  test('orders the cart while a product is being added: it goes into a new one', async () => {
    const app = await openCartWith(NOTEBOOK);
    const ordered = app.result.current.cartId!;
    const placement = Promise.withResolvers<void>();
    // Keeps the lock until `placement` resolves, like an order that is still being placed.
    const placing = withOrderFormLock(() => placement.promise);
    // Not awaited, because it has to queue behind the lock. By its turn the cart is marked as
    // ordered, so the cart that was current at the tap is no longer the right one.
    const adding = handleAddProductsInCart(products(MOUSE));
    await settled();
    await orderedCarts.add(ordered);
    placement.resolve();
    await act(() => Promise.all([placing, adding]));
    expect([held(ordered), held()]).toEqual([['101000 ×1'], ['701000 ×1']]);
  });

  // `change` gets the id of a shared cart, which the second row ignores. There, undefined means
  // that no cart is shown.
  test.each([
    ['started a cart', (id: string) => storeCart(id), [BACKPACK]],
    ['ordered the cart', () => orderedCarts.add(useCartProducts.getState().cartId!), undefined],
  ])('has %s: the next visit to the cart shows it', async (_, change, shown) => {
    const app = await openCartWith(NOTEBOOK);
    await change(createSharedCart());
    await act(resolveDoubt);
    const { cartItems } = app.result.current;
    expect(cartItems?.items?.map(({ productId }) => productId)).toEqual(shown);
  });

  test('has a new cart, which cleaning the ordered one here does not lose', async () => {
    await openCartWith(NOTEBOOK);
    await storeCart(createSharedCart());
    // The stored id already belongs to the other tab's cart, so cleaning must leave it there, and
    // the next add joins that cart.
    await act(() => cleanCart());
    await act(() => handleAddProductsInCart(products(MOUSE)));
    expect(held()).toEqual(['901000 ×1', '701000 ×1']);
  });
});

test('adding a product that is in the cart and has sold out fails', async () => {
  await openCartWith(MOUSE);
  stock(MOUSE, 0);
  await act(() =>
    expect(handleAddProductsInCart(products(MOUSE))).rejects.toThrow(
      'Produto indisponível, não foi possível adicionar!',
    ),
  );
  await settled();
  // The line that was there before goes as well, since none of it can be bought now.
  expect(held()).toEqual([]);
});

test('adding a product of which the cart holds the whole stock fails and keeps it', async () => {
  // Set before the cart is opened, so its one unit is the whole stock. Unlike with a sold-out
  // product, the line stays.
  stock(MOUSE, 1);
  await openCartWith(MOUSE);
  await act(() =>
    expect(handleAddProductsInCart(products(MOUSE))).rejects.toThrow(/^Apenas 1 unidades do .+!$/),
  );
  expect(held()).toEqual(['701000 ×1']);
});

test('a product that is in the cart as a free gift can be bought too', async () => {
  await openCartWith('103000');
  const MOUSEPAD = '1101000';
  const gift = { productId: MOUSEPAD, isGift: true, quantity: 1 };
  // The empty object accepts any first line; what counts is that the mousepad is already there as
  // a gift.
  expect(useCartProducts.getState().cartItems!.items).toMatchObject([{}, gift]);
  await act(() => handleAddProductsInCart(products(MOUSEPAD)));
  // The purchase adds a mousepad line of 1 unit instead of counting the gift as the product's
  // line.
  expect(held()).toEqual(['103000 ×1', '1101000 ×1']);
});

test('a free gift can be refused, also when the response is lost', async () => {
  const app = await openCartWith('103000');
  sandbox.fault(UPDATE, { loseAnswer: true, times: 1 });
  // Index 1 is the gift that came with the first product.
  await act(() => excludeItem(1));
  expect(shownProducts(app)).toEqual(['103000']);
});

test.each([
  ['a response without lines', { orderFormId: 'x', items: [] }],
  ['a response that is not a cart', '<html>'],
])('%s fails an add', async (_, body) => {
  const app = await openApp();
  // A status of 200 is not enough: the add counts only if the response is a cart with lines.
  // Otherwise no analytics event may be sent either.
  sandbox.fault('/items', { status: 200, body, times: 1 });
  await act(() =>
    expect(handleAddProductsInCart(products(MOUSE))).rejects.toThrow(
      'Ocorreu um erro ao adicionar o produto no carrinho',
    ),
  );
  expect(calls('itemAddedToCart')).toEqual([]);
  expect(app.result.current.isLoadingCart).toBe(false);
});

test('a minor cannot add a product', async () => {
  const { record } = customers.minor;
  useLoginSession.setState({ userData: record });
  await openApp();
  await expect(handleAddProductsInCart(products(MOUSE))).rejects.toThrow(
    'Menores de idade não podem realizar compras na plataforma.',
  );
  // The age is checked on the device, before the first request.
  expect(sandbox.requests()).toEqual([]);
});

describe('the stored cart', () => {
  test('is loaded after a restart, and an add waits for it', async () => {
    const { unmount } = await openCartWith(NOTEBOOK);
    await unmount();
    // The `true` replaces the whole state instead of merging into it, so only the storage still
    // knows the cart, as after a restart.
    useCartProducts.setState(useCartProducts.getInitialState(), true);
    await openCartWith(NOTEBOOK);
    // The stored unit plus the new one. An add that did not wait would have started a cart with 1.
    expect(held()).toEqual(['101000 ×2']);
  });

  // All of these mean that the stored cart no longer exists, including a 200 that carries another
  // id.
  test.each<[string, Faults]>([
    ['404', { status: 404 }],
    ['400', { status: 400 }],
    ['403', { status: 403 }],
    ['401', { status: 401 }],
    ['422', { status: 422 }],
    ['a new cart', { status: 200, body: { orderFormId: 'new', items: [] } }],
  ])('is replaced when the platform has deleted it and responds with %s', async (_, response) => {
    sandbox.fault('orderForm/gone', response);
    await keyValueStore.set(STORED_ID, JSON.stringify({ shoppingCartId: 'gone' }));
    await openCartWith(MOUSE);
    expect(held()).toEqual(['701000 ×1']);
    const stored = JSON.parse((await keyValueStore.get(STORED_ID))!);
    expect(stored).toEqual({ shoppingCartId: useCartProducts.getState().cartId });
  });

  // These responses do not show that the cart is gone, so reading and opening fail, but the stored
  // id must survive.
  test.each<[string, Faults]>([
    ['an error', { status: 500 }],
    ['a response without an id', { status: 200, body: {} }],
    ['a response whose lines are no list', { edit: (form) => ({ ...form, items: 'texto' }) }],
  ])('is kept after %s', async (_, response) => {
    await openCartWith(MOUSE);
    const { cartId } = useCartProducts.getState();
    sandbox.fault(`orderForm/${cartId}`, response);
    await expect(updateCart()).rejects.toThrow();
    await expect(openCart()).rejects.toThrow();
    expect(await keyValueStore.get(STORED_ID)).toContain(cartId);
  });

  test('is empty when its lines are null', async () => {
    sandbox.fault(READ, { edit: (form) => ({ ...form, items: null }) });
    const { result } = await openCartWith(MOUSE);
    await act(updateCart);
    expect(result.current.cartItems).toMatchObject({ orderFormId: expect.any(String) });
    // Null lines are left out of the state, while the order form itself remains.
    expect(result.current.cartItems?.items).toBeUndefined();
  });

  test('is read again by itself when the start could not read it', async () => {
    const { unmount } = await openCartWith(MOUSE);
    await unmount();
    useCartProducts.setState(useCartProducts.getInitialState(), true);
    // The read at the start and the first repeat after 2000 ms fail. The next one follows 4000 ms
    // later and succeeds.
    sandbox.fault(READ, { status: 500, times: 2 });
    const app = await openApp();
    for (const pause of [2000, 4000]) {
      await settled();
      expect(app.result.current.cartItems).toBeUndefined();
      await advanceClock(pause);
    }
    await waitFor(() => expect(shownProducts(app)).toEqual([MOUSE]));
  });

  test('stays the current one on a device whose storage is full', async () => {
    await openCartWith(MOUSE);
    const full = [
      jest.spyOn(keyValueStore, 'set').mockRejectedValue(new Error('Sem espaço')),
      jest.spyOn(keyValueStore, 'remove').mockRejectedValue(new Error('Sem espaço')),
    ];
    // Neither saving nor removing works now, so the current cart has to be remembered without the
    // storage. Both later adds must end up in the same new cart.
    await act(cleanCart);
    await act(() => handleAddProductsInCart(products(NOTEBOOK)));
    await advanceClock(1000);
    await act(() => handleAddProductsInCart(products(BACKPACK)));
    // Restored before the assertion, so that a failure does not leave the storage broken for later
    // tests.
    full.forEach((spy) => spy.mockRestore());
    expect(held()).toEqual(['101000 ×1', '901000 ×1']);
  });

  test('is kept after a gateway has refused every request for a while', async () => {
    await openCartWith(MOUSE);
    const { cartId } = useCartProducts.getState();
    // A 403 for one cart counts as deleted above, but here every order form is refused, which says
    // nothing about this one.
    sandbox.fault('checkout/pub/orderForm', { status: 403 });
    await expect(openCart()).rejects.toThrow();
    sandbox.fault('checkout/pub/orderForm', {});
    // The first answer is another 403, so `openCart` has to ask again before it may replace the
    // cart.
    sandbox.fault(`orderForm/${cartId}`, { status: 403, times: 1 });
    expect(await openCart()).toMatchObject({ orderFormId: cartId, items: [{ quantity: 1 }] });
  });

  test('is replaced by a shared cart only after that has loaded', async () => {
    await openCartWith(MOUSE);
    const { cartId } = useCartProducts.getState();
    // Leaves the first cart in the sandbox as the target of the link, so the next add starts a
    // separate one.
    await act(() => cleanCart());

    const app = await openCartWith(NOTEBOOK);
    await insure(app, NOTEBOOK);
    const own = useCartProducts.getState().cartId!;
    const silence = jest.spyOn(console, 'error').mockImplementation();
    // 'gone' has no cart, and the other ids would change the path of the request. None of them may
    // replace the customer's own cart.
    for (const id of ['gone', '../../login', 'a%2Fb', '..']) {
      await act(() => updateCartWithOrderId(id));
    }
    silence.mockRestore();
    expect(sandbox.requests('login')).toEqual([]);
    expect(app.result.current.cartItems!.orderFormId).toBe(own);
    expect(await keyValueStore.get(STORED_ID)).toContain(own);

    await act(() => updateCartWithOrderId(cartId!));
    expect(sandbox.requests(`GET /proxy/api/checkout/pub/orderForm/${cartId}`)).toHaveLength(1);
    expect(app.result.current.cartItems!.items).toMatchObject([{ productId: MOUSE }]);
    // The warranty chosen for the former cart must not carry over to this one.
    expect(app.result.current.selectedInsurances).toEqual([]);
    expect(await keyValueStore.get(STORED_ID)).toContain(cartId);
  });

  // Exactly 24 hours empties a guest's cart and 23.9 does not. A customer keeps his even after 99
  // hours, although the failing check can't confirm the session.
  test.each([
    ['a guest after a day', 24, false, []],
    ['a guest within a day', 23.9, false, ['101000 ×1', '101000 insured ×1', '701000 ×1']],
    ['a customer whose session check fails', 99, true, ['101000 ×1', '701000 ×1']],
  ])('%s', async (_, hours, isCustomer, left) => {
    const app = await openCartWith(NOTEBOOK);
    if (!isCustomer) await insure(app, NOTEBOOK);
    await act(() => handleAddProductsInCart(products(MOUSE)));
    if (isCustomer) await userTokenStore.saveToken('maria');
    sandbox.fault('authenticated/user', { status: 500 });
    await setLastAccess(hours);

    await act(checkCartAccess);
    expect(held()).toEqual(left);
    // The visit renews the time of access whether or not the cart was emptied.
    const renewed = Date.parse((await keyValueStore.get('last_cart_access'))!);
    expect(Date.now() - renewed).toBeLessThan(3_600_000);
  });

  test.each([
    ['an add', () => handleAddProductsInCart(products(BACKPACK))],
    ['a shared link', () => updateCartWithOrderId(createSharedCart())],
  ])('does not expire during the visit that follows %s', async (_, change) => {
    await openApp();
    await setLastAccess(25);
    // The last access is 25 hours old, but the change happens while the check runs, so the check
    // must not empty what was just put in.
    await act(() => Promise.all([change(), checkCartAccess()]));
    expect(held()).toEqual(['901000 ×1']);
  });

  test('does not expire while the customer’s session is being renewed', async () => {
    await openCartWith(MOUSE);
    await setLastAccess(25);
    await userTokenStore.saveToken('expired');
    sandbox.fault('authenticated/user', { status: 500 });
    const sessionCheck = sandbox.hold('authenticated/user');
    const check = checkCartAccess();
    await sessionCheck.arrived;
    // Another request starts the renewal, which removes the token.
    sessionExpiryBus.emitSessionExpired();
    // With no token and a last access 25 hours ago, the customer looks like a guest whose cart has
    // expired. The check has to wait for the renewal before it decides.
    await userTokenStore.removeToken();
    sessionCheck.release();
    await settled();
    // The new token must be in place before the renewal is announced, since the check goes on from
    // there.
    await userTokenStore.saveToken(sandbox.state.sessions.start(customers.adult.email));
    sessionExpiryBus.emitSessionRenewed();
    await act(() => check);
    expect(held()).toEqual(['701000 ×1']);
  });

  test('is reported as emptied once the customer is known, when a shared link starts the app', async () => {
    const { email, record } = customers.adult;
    await keyValueStore.set(STORED_ID, JSON.stringify({ shoppingCartId: 'former' }));
    await userTokenStore.saveToken(sandbox.state.sessions.start(email));
    // The link replaces the stored cart while the customer's email is still unknown, so the event
    // for the former cart has to wait.
    await updateCartWithOrderId(createSharedCart());
    await settled();
    useLoginSession.setState({ userData: { ...record, email }, userLogin: email });
    useLoginSession.setState({ isLoading: false });
    await settled();
    const events = sandbox.requests('/v1/abandoned-carts').map(({ body }) => JSON.parse(body));
    expect(events).toMatchObject([{ email, orderFormId: 'former', rclastcart: '' }]);
  });
});

test('cleanCart drops the cart and its warranties, and ignores late responses', async () => {
  const app = await openCartWith(NOTEBOOK);
  await insure(app, NOTEBOOK);
  const { result } = app;
  // This read starts before the cleaning and ends after it; its response must not bring the cart
  // back.
  const late = updateCart();
  await act(() => cleanCart());
  await act(() => late);
  expect(result.current.cartItems).toBeUndefined();
  expect(result.current.selectedInsurances).toEqual([]);
  expect(await keyValueStore.get(STORED_ID)).toBeNull();
});

test('card fields are kept within a payment group and cleared at logout', async () => {
  const { adult } = customers;
  useLoginSession.setState({ userData: { email: adult.email }, userLogin: adult.email });
  const { result } = await openCartWith(MOUSE);
  const pay = (group: string, paymentSystem: string) =>
    act(async () => setSelectedType({ group, paymentSystem }));

  await pay('creditCardPaymentGroup', '4');
  const fields = { cardNumber: '5555' };
  await act(async () => updatePaymentMethod(0, { fields, installments: 3 }));
  // Another system in the same group: the card fields stay, but the installments go from 3 back to
  // 1.
  await pay('creditCardPaymentGroup', '2');
  const { value } = result.current.cartItems!;
  expect(result.current.paymentMethods).toMatchObject([{ fields, installments: 1, value }]);
  await act(async () => addGiftCardData([{ id: '1' }] as never));

  // Another group, so the card fields must be gone.
  await pay('instantPaymentPaymentGroup', '125');
  expect(result.current.paymentMethods).toEqual([
    expect.not.objectContaining({ fields: expect.anything() }),
  ]);
  await act(async () => forgetCustomer());
  expect(result.current).toMatchObject({ paymentMethods: [], selectedType: {}, giftCard: [] });
});

test('a customer’s profile is posted, and cart changes send their events without waiting', async () => {
  const { email, record } = customers.adult;
  useLoginSession.setState({ userData: { ...record, email } });
  // No event gets a response until the release below, so the test would hang if a cart change
  // waited for one.
  const events = sandbox.hold('/v1/abandoned-carts');
  await openCartWith(MOUSE);
  await act(() => addUserData({ ...record, email }));
  await act(() => excludeItem(0));
  events.release();
  await settled();

  const { profile } = sandbox.state.carts.find(useCartProducts.getState().cartId!)!;
  expect(profile).toMatchObject({ email, document: record.document, documentType: 'cpf' });
  const carts = sandbox.requests('/v1/abandoned-carts').map(({ body }) => JSON.parse(body));
  // One event after the add and one after the removal, each describing the cart as it was then:
  // first one mouse, then nothing.
  expect(carts).toMatchObject([
    { email, rclastcart: 'add?sku=7010001&quantity=1&seller=1&sc=1', rclastcartvalue: 189 },
    { email, rclastcart: '', rclastcartvalue: 0 },
  ]);
  expect(calls('attribution.trackEvent')).toMatchObject([
    ['attribution.trackEvent', { callbackParameters: [['productId', '7010001']] }],
  ]);
  expect(calls('marketingAutomation.item').map(([call]) => call)).toEqual([
    'marketingAutomation.itemAddedToCart',
    'marketingAutomation.itemRemovedFromCart',
  ]);
});

test('the cart is read after the profile is posted, whose response has no order form', async () => {
  const { result } = await openCartWith(MOUSE);
  // The cart learns that the mouse is sold out only by being read again, because the response to
  // the profile can't tell.
  stock(MOUSE, 0);
  await act(() => addUserData(customers.adult.record));
  expect(result.current.cartItems!.items).toMatchObject([{ availability: 'withoutStock' }]);

  stock(MOUSE, 5);
  // The profile has been saved, so a failed read afterwards still counts as success.
  sandbox.fault(READ, { status: 500, times: 1 });
  expect(await act(() => addUserData(customers.adult.record))).toBe(true);

  const read = sandbox.hold(READ);
  const posting = addUserData(customers.adult.record);
  await read.arrived;
  // The read never ends on its own here; after 5000 ms at the latest the result must be there
  // without it.
  await advanceClock(5000);
  expect(await posting).toBe(true);
  read.release();
});

test('a live-video product is found by any of its ids', async () => {
  await openApp();
  const tap = async (video: object) => {
    await act(() => addToCartStreamshop(video));
    return snackbars.current()?.text;
  };
  const added = 'Produto adicionado ao carrinho com sucesso!';
  // 'video-1' is no product of the catalogue, so the next id has to be tried.
  expect(await tap({ productId: 'video-1', id: MOUSE })).toBe(added);
  expect(await tap({ productId: '', sku: '9010001' })).toBe(added);
  expect(held()).toEqual(['701000 ×1', '901000 ×1']);
  // No other id is left to try, so the customer gets the error message and nothing is added.
  expect(await tap({ id: 'video-1' })).toBe('Não foi possível adicionar este produto ao carrinho.');
});
