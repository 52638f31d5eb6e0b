/*
 * Drives the marketing bridge against a recorded SDK and a sandboxed backend. Successful work is
 * checked through the recorded SDK calls, in order, and failures through the records posted to the
 * remote error log. Messages are tested by taking the callback that the bridge gave to init and
 * calling it as the SDK would, then looking at the navigation it causes.
 */
import { waitFor } from '@testing-library/react-native';
import { advanceClock } from '../../test/advanceClock';
import { settled } from '../../test/settled';
import * as bridge from './marketingBridge';
import { calls, clearCalls } from './vendors/calls';
import { marketingAutomation, type Callback } from './vendors/marketingAutomation';

beforeEach(() => {
  clearCalls();
  // Accept every log request, so that none is repeated after the app account's sign-in.
  sandbox.fault('/superapp-logs', { status: 201 });
  // Collection 2004 can be found and "gone" cannot, which gives the message tests both outcomes of
  // the lookup.
  sandbox.fault('/catalog/pvt/collection/2004', { status: 200, body: { Id: 2004 } });
  sandbox.fault('/catalog/pvt/collection/gone', { status: 404 });
});
afterEach(() => jest.restoreAllMocks());

/**
 * Drops the module prefix from the call names, so user.login and itemAddedToCart can be compared
 * as they are.
 */
const recorded = () =>
  calls().map(([call, ...args]) => [call.replace('marketingAutomation.', ''), ...args]);

/** The failures that reach the remote error log. */
const expectLogged = (...records: object[]) =>
  waitFor(() =>
    expect(
      sandbox.requests('POST /admin/super-app/superapp-logs').map(({ body }) => JSON.parse(body)),
    ).toEqual(records.map(expect.objectContaining)),
  );

/**
 * Has an id but no userId, so the logins below also cover the fallback from one to the other.
 */
const ana = { email: 'ana@exemplo.com.br', id: 'CL-1', firstName: 'Ana', phone: '+5511987654321' };
/**
 * The categories are written as '2' before '1' on purpose: JavaScript lists integer-like keys in
 * ascending order, so the taxonomy still comes out as Eletrônicos, Celulares.
 */
const item = {
  productId: '7',
  name: 'Celular',
  productCategories: { '2': 'Celulares', '1': 'Eletrônicos' },
  priceDefinition: { total: 990 },
};
/**
 * What the item above must become: 990 cents turn into 9.9, and the missing image into an empty
 * text.
 */
const product = {
  id: '7',
  name: 'Celular',
  taxonomy: ['Eletrônicos', 'Celulares'],
  imageUrl: '',
  price: 9.9,
  currency: 'BRL',
};

test('an SDK that never answers does not hold up a logout', async () => {
  // A promise that stays pending leaves the bridge's own time limit of 5000 ms as the one way out,
  // and the clock is advanced by just that much.
  jest.spyOn(marketingAutomation, 'getCurrentUser').mockReturnValue(new Promise(() => {}));
  const logout = bridge.logoutUserInsider();
  await advanceClock(5000);
  expect(await logout).toBeNull();
  // The error log's requests must not run into the next test.
  await settled();
});

test('logs the customer in, then sets the attributes', async () => {
  // 31 February does not exist, so no birthday may appear among the attributes. The single consent
  // flag switches on four channels, but location stays off.
  await bridge.loginAndSetUserInsider({ ...ana, birthDate: '2001-02-31', isLGPDOptIn: true });
  expect(recorded()).toEqual([
    ['user.login', { email: ana.email, userId: 'CL-1', phone: ana.phone }],
    [
      'user.setAttributes',
      {
        name: 'Ana',
        surname: '',
        emailOptIn: true,
        smsOptIn: true,
        pushOptIn: true,
        whatsAppOptIn: true,
        locationOptIn: false,
        language: 'PT',
        locale: 'pt_BR',
        phone: ana.phone,
      },
    ],
  ]);
});

test('a record without an id is skipped silently, except by loginUserInsider', async () => {
  // The combined function returns early without an error, while the plain login throws inside its
  // wrapper; that is why exactly one record is expected.
  await bridge.loginAndSetUserInsider({ email: ana.email });
  await bridge.loginUserInsider({ email: ana.email });
  expect(recorded()).toEqual([]);
  await expectLogged({
    tag: 'insider_login_user',
    message: 'Email and userId are required for login',
  });
});

test('a catalogue record takes its taxonomy from its deepest category path', () => {
  // The paths run from deepest to shallowest, so only the first is read. An empty category object
  // must lead to it just as a missing one does.
  const record = { productId: '1', name: 'x', categories: ['/Notebooks/Gamer/', '/Notebooks/'] };
  for (const productCategories of [undefined, {}]) {
    const { taxonomy } = bridge.createNewProductInsider({ ...record, productCategories })!;
    expect(taxonomy).toEqual(['Notebooks', 'Gamer']);
  }
});

test('a cart visit reports every product, a purchase only the first', async () => {
  await bridge.productAddCartInsider(bridge.createNewProductInsider(item));
  // Neither the null product nor the empty cart further down may leave a call, hence four records
  // from six calls.
  await bridge.productAddCartInsider(null);
  await bridge.productRemoveCartInsider('7');
  await bridge.visitCartPageInsider({ items: [item] });
  await bridge.visitCartPageInsider({ items: [] });
  await bridge.productPurchasedInsider('form', [item, { ...item, productId: '8' }]);
  expect(recorded()).toEqual([
    ['itemAddedToCart', product],
    ['itemRemovedFromCart', '7'],
    ['visitCartPage', [product]],
    ['itemPurchased', 'form', product],
  ]);
});

test.each([
  [
    () => bridge.createNewProductInsider({ name: 'x' }),
    'insider_create_product',
    'ProductId and name are required',
  ],
  [() => bridge.productRemoveCartInsider(), 'insider_remove_cart', 'ProductId is required'],
  [
    () => bridge.productPurchasedInsider('form', []),
    'insider_product_purchased',
    'OrderFormId and orderItems are required',
  ],
  [() => bridge.setUserInfosInsider(ana), 'insider_set_user_info', 'Failed to get current user'],
  [() => bridge.startInsiderGeofence(), 'insider_geofence', 'SDK'],
])('%s logs its failure and does not reject', async (work, tag, message) => {
  // Without a user, setUserInfosInsider fails on its lookup. The product and order cases fail on
  // their own arguments before any SDK call, and the geofence case on the rejection below.
  jest.spyOn(marketingAutomation, 'getCurrentUser').mockResolvedValue(null);
  jest.spyOn(marketingAutomation, 'startTrackingGeofence').mockRejectedValue(new Error('SDK'));
  // createNewProductInsider returns its null directly and the others through a promise; await
  // accepts both.
  expect((await work()) ?? null).toBeNull();
  await expectLogged({ tag, message });
});

describe('an in-app message', () => {
  const navigate = jest.fn();
  beforeEach(() => navigate.mockClear());
  const press = async (type: number, data: unknown) => {
    await bridge.initInsider(navigate);
    // A recorded call holds its name, the partner name, the app group and then the callback, so
    // the callback is the fourth element.
    const [[, , , callback]] = calls('init') as [[string, string, string, Callback]];
    callback(type, { data });
  };
  const source = 'insider_template';
  const inHome = (screen: string, params: object) => [
    'homepage',
    { screen: 'home', params: { screen, params } },
  ];
  const toProduct = inHome('ProductDetailsPage', { productId: '7', source });
  const toCollection = inHome('CollectionsProducts', { id: '2004', source });

  // Types 1 and 4 lead somewhere, 0 and 2 do not. A product wins over a collection when both are
  // given. The object with a toString text would make String() throw, so it has to be refused as
  // an id before any conversion.
  test.each([
    [1, { productId: '7', collectionId: '2004' }, [toProduct]],
    [4, { collectionId: '2004' }, [toCollection]],
    [0, { productId: '7' }, []],
    [2, { productId: '7' }, []],
    [1, { productId: { toString: 'x' } }, []],
    [1, undefined, []],
  ])('of type %i with %j leads to %j', async (type, data, expected) => {
    await press(type, data);
    await waitFor(() => expect(navigate.mock.calls).toEqual(expected));
  });

  test('leads nowhere when its collection is not found', async () => {
    await press(1, { collectionId: 'gone' });
    // Waiting for the log record first ensures that the lookup has already failed when navigate is
    // checked.
    await expectLogged({ tag: 'insider_collection_validation' });
    expect(navigate).not.toHaveBeenCalled();
  });
});
