import { act, renderHook, waitFor } from '@testing-library/react-native';
import { customers } from '../../../sandbox/customers/data/customers.ts';
import { offerOf } from '../../../sandbox/catalogue/data/product.ts';
import { settled } from '../../../test/settled';
import { useLoginSession } from '../Login/loginSession';
import { ShoppingCartProvider } from './ShoppingCartProvider';
import { handleAddProductsInCart } from './addProducts';
import { addToCartStreamshop } from './addToCartStreamshop';
import { addUserData } from './buyerProfile';
import { updateCart } from './currentCart';
import { decreaseItem, excludeItem, increaseItem } from './lines';
import { addQuantityOptionsPayment, updatePaymentMethod } from './payments';
import { cleanCart, updateCartWithOrderId } from './switchCart';
import { insuranceTotals, updateInsurance, updateInsuranceCart } from './warranties';
import { useCartProducts } from './useCartProducts';
import {
  addGiftCardData,
  setActiveInsuranceProd,
  setSelectedType,
  useCartState,
} from './cartState';
import { checkCartAccess } from './guestCart';
import { calls, clearCalls } from '@/analytics/vendors/calls';
import { keyValueStore } from '@/platform/keyValueStore';
import { snackbars } from '@/platform/snackbar';
import type { CatalogProduct } from '@/services/products';
import { userTokenStore } from '@/services/session/userTokenStore';
import { useCart } from '@/stores/useCart';

const NOTEBOOK = '101000';
const MOUSE = '701000';
const BACKPACK = '901000';

const STORED_ID = '@norvZuvido:shoppingCartId';
const UPDATE = '/items/update';

const openApp = () =>
  renderHook(() => useCartProducts((cart) => cart), { wrapper: ShoppingCartProvider });
type App = Awaited<ReturnType<typeof openApp>>;

const products = (...ids: string[]) =>
  sandbox.state.catalogue.byIds(ids) as unknown as CatalogProduct[];

const stock = (id: string, pieces: number) => {
  offerOf(sandbox.state.catalogue.byIds([id])[0]!).AvailableQuantity = pieces;
};

/** What the platform holds: "101000 ×1", a warranty as "101000 insured ×1". */
const held = (id = useCartState.getState().cartId!) =>
  sandbox.state.carts.find(id)!.lines.map(({ sku, quantity, attachments }) => {
    const insured = attachments[0]?.content.dealerItemId;
    return `${(insured ?? sku).slice(0, -1)}${insured ? ' insured' : ''} ×${quantity}`;
  });

/** Answers come in another order than the questions went out. */
const hurryLater = (route: string) => {
  sandbox.fault(route, { delay: 20, times: 2 });
  sandbox.fault(route, { delay: 50, times: 1 });
};

const lineOf = ({ result }: App, productId: string) =>
  result.current.cartItems!.items!.findIndex((line) => line.productId === productId);

async function insure({ result }: App, productId: string, plan = 1): Promise<void> {
  await waitFor(() =>
    expect(result.current.selectedInsurances).toContainEqual(
      expect.objectContaining({ productId, code: 'EW' }),
    ),
  );
  await act(async () => {
    setActiveInsuranceProd(productId);
    updateInsurance(productId, 'EW', plan);
    updateInsuranceCart(() => undefined);
  });
  await settled();
}

async function openCartWith(...ids: string[]): Promise<App> {
  const app = await openApp();
  await act(() => handleAddProductsInCart(products(...ids)));
  return app;
}

beforeEach(async () => {
  useCart.setState(useCart.getInitialState());
  useCartState.setState(useCartState.getInitialState(), true);
  useLoginSession.setState(useLoginSession.getInitialState());
  await keyValueStore.remove(STORED_ID);
  clearCalls();
});

afterEach(() => snackbars.dismiss());

describe('quick fingers', () => {
  test.each<[string, (at: (id: string) => number) => Promise<void>[], string[]]>([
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
      (at) => [increaseItem(at(NOTEBOOK), 1), increaseItem(at(NOTEBOOK), 2)],
      ['101000 ×3', '701000 ×1', '901000 ×1', '101000 insured ×3'],
    ],
    [
      'change their mind: "+", "-", trash on another',
      (at) => [
        increaseItem(at(NOTEBOOK), 1),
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

    hurryLater(UPDATE);
    await act(() => Promise.all(tap((id) => lineOf(app, id))));
    await settled();
    expect(held().sort()).toEqual(left.sort());
    expect(app.result.current.cartItems!.items).toHaveLength(left.length);
  });
});

test('a kit with one piece in the cart, one new and one sold out', async () => {
  const app = await openCartWith(NOTEBOOK);
  stock(BACKPACK, 0);
  hurryLater(UPDATE);

  const kit = products(NOTEBOOK, MOUSE, BACKPACK);
  await act(() =>
    expect(handleAddProductsInCart(kit)).rejects.toThrow(
      'Produto indisponível, não foi possível adicionar!',
    ),
  );
  // The cart's screen removes what can't be sold as well.
  await act(() => excludeItem(lineOf(app, BACKPACK)));
  await settled();
  expect(held()).toEqual(['101000 ×2', '701000 ×1']);
  const updates = sandbox.requests(UPDATE).map(({ body }) => JSON.parse(body).orderItems);
  expect(updates).toEqual([[{ quantity: 2, index: 0 }], [{ quantity: 0, index: 2 }]]);
  expect(app.result.current.isLoadingCart).toBe(false);
});

test('the warranties of two products that are raised together stay one each', async () => {
  const app = await openCartWith(NOTEBOOK, '301000');
  await insure(app, NOTEBOOK);
  await insure(app, '301000', 2);
  hurryLater(UPDATE);
  await act(() => Promise.all([NOTEBOOK, '301000'].map((id) => increaseItem(lineOf(app, id), 1))));
  await settled();
  expect(held().sort()).toEqual(
    ['101000 ×2', '301000 ×2', '101000 insured ×2', '301000 insured ×2'].sort(),
  );
});

test('a warranty that could not be added, or removed, is shown as it is', async () => {
  const app = await openCartWith(NOTEBOOK);
  const shown = () =>
    app.result.current.selectedInsurances.find(({ code }) => code === 'EW')!.selected;

  sandbox.fault('/items', { status: 500, times: 1 });
  await insure(app, NOTEBOOK, 2);
  expect(shown()).toBe(0);
  expect(snackbars.current()?.text).toBe('Aconteceu algo inesperado!');

  await insure(app, NOTEBOOK, 2);
  expect([shown(), held()]).toEqual([2, ['101000 ×1', '101000 insured ×1']]);
  expect(insuranceTotals()).toMatchObject({ manualPrice: 35090 });

  sandbox.fault(UPDATE, { status: 500, times: 1 });
  await insure(app, NOTEBOOK, 0);
  expect([shown(), held()]).toEqual([2, ['101000 ×1', '101000 insured ×1']]);
  expect(app.result.current.isLoadingInsurance).toBe(false);
});

test('a change whose answer got lost moves no other line', async () => {
  const app = await openCartWith(NOTEBOOK, MOUSE, BACKPACK);
  sandbox.fault(UPDATE, { loseAnswer: true, times: 1 });
  await act(() => expect(excludeItem(0)).rejects.toThrow());
  await act(() => excludeItem(lineOf(app, MOUSE)));
  expect(held()).toEqual(['901000 ×1']);
});

test('a warranty that could not go with its product is tried once more, not for ever', async () => {
  const app = await openCartWith(NOTEBOOK, MOUSE);
  await insure(app, NOTEBOOK);
  sandbox.fault(UPDATE, { status: 500 });
  sandbox.fault(UPDATE, { times: 1 });
  await act(() => expect(excludeItem(0)).rejects.toThrow());
  await settled();
  expect(held()).toEqual(['701000 ×1', '101000 insured ×1']);
  expect(sandbox.requests(UPDATE)).toHaveLength(3);
});

test.each([
  ['an answer without any line', { orderFormId: 'x', items: [] }],
  ['an answer that is no cart', '<html>'],
])('%s fails an add', async (_, body) => {
  const app = await openApp();
  sandbox.fault('/items', { status: 200, body, times: 1 });
  await act(() =>
    expect(handleAddProductsInCart(products(MOUSE))).rejects.toThrow(
      'Ocorreu um erro ao adicionar o produto no carrinho',
    ),
  );
  expect(calls('itemAddedToCart')).toEqual([]);
  expect(app.result.current.isLoadingCart).toBe(false);
});

test('a minor buys nothing', async () => {
  const { record } = customers.minor;
  useLoginSession.setState({ userData: record });
  await openApp();
  await expect(handleAddProductsInCart(products(MOUSE))).rejects.toThrow(
    'Menores de idade não podem realizar compras na plataforma.',
  );
  expect(sandbox.requests()).toEqual([]);
});

describe('the cart of this phone', () => {
  test('is there again after a restart, and an add waits for it', async () => {
    const { unmount } = await openCartWith(NOTEBOOK);
    await unmount();
    useCart.setState(useCart.getInitialState());
    useCartState.setState(useCartState.getInitialState(), true);
    await openCartWith(NOTEBOOK);
    expect(held()).toEqual(['101000 ×2']);
  });

  test('is a new one when the platform has thrown the old one away', async () => {
    await keyValueStore.set(STORED_ID, JSON.stringify({ shoppingCartId: 'gone' }));
    await openCartWith(MOUSE);
    expect(held()).toEqual(['701000 ×1']);
    const stored = JSON.parse((await keyValueStore.get(STORED_ID))!);
    expect(stored).toEqual({ shoppingCartId: useCartState.getState().cartId });
  });

  test('makes room for a shared one only when that has come', async () => {
    await openCartWith(MOUSE);
    const { cartId } = useCartState.getState();
    await act(() => cleanCart());

    const app = await openCartWith(NOTEBOOK);
    await insure(app, NOTEBOOK);
    const own = useCartState.getState().cartId!;
    const silence = jest.spyOn(console, 'error').mockImplementation();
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
    expect(app.result.current.selectedInsurances).toEqual([]);
    expect(await keyValueStore.get(STORED_ID)).toContain(cartId);
  });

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
    const lastAccess = new Date(Date.now() - hours * 3_600_000).toISOString();
    await keyValueStore.set('last_cart_access', lastAccess);

    await act(checkCartAccess);
    await userTokenStore.removeToken();
    expect(held()).toEqual(left);
    const renewed = Date.parse((await keyValueStore.get('last_cart_access'))!);
    expect(Date.now() - renewed).toBeLessThan(5000);
  });
});

test('a cart that was bought is forgotten with its warranties, also by late answers', async () => {
  const app = await openCartWith(NOTEBOOK);
  await insure(app, NOTEBOOK);
  const { result } = app;
  const late = updateCart();
  await act(() => cleanCart());
  await act(() => late);
  expect(result.current.cartItems).toBeUndefined();
  expect(result.current.selectedInsurances).toEqual([]);
  expect(await keyValueStore.get(STORED_ID)).toBeNull();
});

test('a card stays while its group does, and goes with its customer', async () => {
  const { adult } = customers;
  useLoginSession.setState({ userData: { email: adult.email } });
  const { result } = await openCartWith(MOUSE);
  const pay = (group: string, paymentSystem: string) =>
    act(async () => {
      setSelectedType({ group, paymentSystem });
      addQuantityOptionsPayment(1);
    });

  await pay('creditCardPaymentGroup', '4');
  const fields = { cardNumber: '5555' };
  await act(async () => updatePaymentMethod(0, { fields, installments: 3 }));
  await pay('creditCardPaymentGroup', '2');
  const { value } = result.current.cartItems!;
  expect(result.current.paymentMethods).toMatchObject([{ fields, installments: 1, value }]);
  await act(async () => addGiftCardData([{ id: '1' }] as never));

  await pay('instantPaymentPaymentGroup', '125');
  expect(result.current.paymentMethods).toEqual([
    expect.not.objectContaining({ fields: expect.anything() }),
  ]);
  await act(async () => useLoginSession.setState({ userData: '' }));
  expect(result.current).toMatchObject({ paymentMethods: [], selectedType: {}, giftCard: [] });
});

test('a customer’s cart is his on the platform, and his changes are reported', async () => {
  const { email, record } = customers.adult;
  useLoginSession.setState({ userData: { ...record, email } });
  await openCartWith(MOUSE);
  await act(() => addUserData({ ...record, email }));
  await act(() => excludeItem(0));

  const { profile } = sandbox.state.carts.find(useCartState.getState().cartId!)!;
  expect(profile).toMatchObject({ email, document: record.document, documentType: 'cpf' });
  const carts = sandbox.requests('/v1/abandoned-carts').map(({ body }) => JSON.parse(body));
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

test('a product of a live video is found by whichever id leads to it', async () => {
  await openApp();
  const tap = async (video: object) => {
    await act(() => addToCartStreamshop(video));
    return snackbars.current()?.text;
  };
  const added = 'Produto adicionado ao carrinho com sucesso!';
  expect(await tap({ productId: 'video-1', id: MOUSE })).toBe(added);
  expect(await tap({ productId: '', sku: '9010001' })).toBe(added);
  expect(held()).toEqual(['701000 ×1', '901000 ×1']);
  expect(await tap({ id: 'video-1' })).toBe('Não foi possível adicionar este produto ao carrinho.');
});
