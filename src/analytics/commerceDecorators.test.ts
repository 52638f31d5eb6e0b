import {
  addedToCart,
  addInWishListLog,
  beginCheckout,
  filterCart,
  paymentInfo,
  purchased,
  searched,
  shareEvent,
  shippingInfo,
  viewCart,
  viewedContent,
} from './commerceDecorators';
import { calls, clearCalls } from './vendors/calls';
import { commerceEvents } from './vendors/commerceEvents';

const phone = {
  id: '10',
  name: 'Celular',
  skuName: 'Celular Preto',
  price: 990,
  quantity: 2,
  brandName: 'Norv',
};
const bare = { itemId: 11, name: 'Capa' };
const phoneItem = {
  item_id: '10',
  item_name: 'Celular Preto',
  price: 9.9,
  quantity: 2,
  item_brand: 'Norv',
};
const bareItem = { item_id: '11', item_name: 'Capa', price: 0 };
const content = { contentType: 'product', currency: 'BRL' };

const cart = {
  value: 123456,
  items: [phone, bare],
  totalizers: [
    { id: 'Items', value: 100 },
    { id: 'Shipping', value: 1590 },
  ],
};
const cartItems = [phoneItem, bareItem];
const attachment = '/api/checkout/pub/orderForm/1/attachments';
const search = 'catalog/search?ft=celular';
const order = 'api/checkout/pub/orders';

type Work = (...args: unknown[]) => Promise<unknown>;
type Case = [decorate: (work: Work) => Work, args: unknown[], answer: unknown, ...calls: unknown[]];

beforeEach(clearCalls);

test.each<Case>([
  [
    viewedContent,
    ['/yourviews?productIds=7'],
    { data: [{ productId: '7', items: [{ ...phone, ean: '789' }] }] },
    ['appEvents.viewedContent', { ...content, contentId: '789', valueToSum: 9.9 }],
    ['commerceEvents.log', 'view_item', { currency: 'BRL', value: 9.9, items: [phoneItem] }],
  ],
  [
    viewedContent,
    ['/yourviews?productIds=7'],
    { data: [{ productId: '7', items: [phone, bare] }] },
    ['appEvents.viewedContent', { ...content, contentId: '7', valueToSum: 0 }],
    ['commerceEvents.log', 'view_item', { currency: 'BRL', value: 0, items: cartItems }],
  ],
  [viewedContent, ['/yourviews?productIds=7,8'], { data: [{ items: [] }, { items: [] }] }],
  [viewedContent, ['/yourviews?fq=7'], { data: [{ productId: '7', items: [phone] }] }],
  [
    searched,
    [search],
    { data: [] },
    ['appEvents.searched', { contentType: 'product', searchString: 'celular', success: 0 }],
    ['commerceEvents.log', 'search', { search_term: 'celular' }],
  ],
  [searched, ['catalog/search?_from=0&ft=celular'], { data: [] }],
  [
    beginCheckout,
    [`${attachment}/clientProfileData`, {}],
    { data: cart },
    ['commerceEvents.log', 'begin_checkout', { currency: 'BRL', value: 1234.56, items: cartItems }],
  ],
  [
    paymentInfo,
    [`${attachment}/paymentData`, { payments: [{ paymentSystem: 2, value: 5000 }] }],
    { data: cart },
    [
      'commerceEvents.log',
      'add_payment_info',
      { currency: 'BRL', payment_type: '2', value: 50, items: cartItems },
    ],
  ],
  // A caller may accept every status: it gets the error body, and no event is logged.
  [
    paymentInfo,
    [`${attachment}/paymentData`, { payments: [{ paymentSystem: 2, value: 5000 }] }],
    { status: 500, data: { error: 'x' } },
  ],
  [
    shippingInfo,
    [`${attachment}/shippingData`, { logisticsInfo: [{ selectedSla: 'Expressa' }] }],
    { data: cart },
    [
      'commerceEvents.log',
      'add_shipping_info',
      { currency: 'BRL', shipping_tier: 'Expressa', value: 15.9, items: cartItems },
    ],
  ],
  [shippingInfo, [`${attachment}/shippingData`, {}], { data: { ...cart, totalizers: [] } }],
  [
    purchased,
    [order, { items: [phone, bare], totalizers: [{ value: 1000 }, { value: 250 }] }],
    { data: { transactionData: { merchantTransactions: [{ transactionId: 'T1' }] } } },
    [
      'appEvents.purchased',
      12.5,
      'BRL',
      { contentType: 'product', numItems: 2, content: '[{"id":"10","quantity":2},{}]' },
    ],
    [
      'commerceEvents.log',
      'purchase',
      { currency: 'BRL', value: 10, shipping: 2.5, transaction_id: 'T1', items: cartItems },
    ],
  ],
  [
    addedToCart,
    [[{ items: [{ itemId: '10' }] }, { items: [{ itemId: '11' }] }]],
    cart,
    ['appEvents.addedToCart', { ...content, contentId: '10', valueToSum: 9.9 }],
    ['commerceEvents.log', 'add_to_cart', { currency: 'BRL', value: 9.9, items: cartItems }],
  ],
  [
    viewCart,
    [],
    cart,
    ['commerceEvents.log', 'view_cart', { currency: 'BRL', value: 1234.56, items: cartItems }],
  ],
  [viewCart, [], undefined],
  [
    shareEvent,
    [],
    { productId: '7' },
    ['commerceEvents.log', 'share', { method: 'email', content_type: 'product', item_id: '7' }],
  ],
  [shareEvent, [], undefined],
  [
    addInWishListLog,
    [{ id: '7', data: 'Celular' }],
    undefined,
    [
      'commerceEvents.log',
      'add_to_wishlist',
      { currency: 'BRL', value: 0, items: [{ item_id: '7', item_name: 'Celular', quantity: 1 }] },
    ],
  ],
])('%p of %j answered %j', async (decorate, args, answer, ...expected) => {
  const work = jest.fn(async (..._args: unknown[]) => answer);

  expect(await decorate(work)(...args)).toBe(answer);
  expect(work.mock.calls).toEqual([args]);
  expect(calls()).toEqual(expected);
});

test('a failed call rejects unchanged and logs no event; a failed event does not fail the call', async () => {
  const failure = new Error('409');
  await expect(addedToCart(async () => Promise.reject(failure))()).rejects.toBe(failure);
  expect(calls()).toEqual([]);

  const failing = jest.spyOn(commerceEvents, 'log').mockRejectedValue(new Error('SDK'));
  expect(await viewCart(async () => cart)()).toBe(cart);
  failing.mockRestore();
});

test('an order is sent with only the fields that the platform accepts', async () => {
  const put = jest.fn(async (..._args: unknown[]) => 'placed');
  const sla = { id: 'Normal', price: 900 };
  await filterCart(put)(
    order,
    {
      items: [{ id: '10', seller: '1', quantity: 1, price: 990, ean: '789' }],
      clientProfileData: { email: 'ana@exemplo.com.br' },
      marketingData: { utmSource: 'x' },
      shippingData: {
        address: { addressId: 'a', city: 'Recife' },
        logisticsInfo: [{ itemIndex: 0, itemId: '10', selectedSla: 'Normal', slas: [sla] }],
      },
      paymentData: { payments: [{ value: 990, merchantSellerPayments: [] }], giftCards: [] },
    },
    { timeout: 1 },
  );

  expect(put.mock.calls).toEqual([
    [
      order,
      {
        items: [{ id: '10', seller: '1', quantity: 1, price: 990 }],
        clientProfileData: { email: 'ana@exemplo.com.br', documentType: 'cpf' },
        shippingData: {
          id: 'shippingData',
          address: { city: 'Recife' },
          logisticsInfo: [{ itemIndex: 0, selectedSla: 'Normal', price: 900 }],
        },
        paymentData: { id: 'paymentData', payments: [{ value: 990 }] },
      },
    ],
  ]);
});
