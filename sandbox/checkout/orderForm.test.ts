/*
 * Exercises the order form over HTTP against the running sandbox: stock, delivery, coupons,
 * payment discounts and the gift. The helpers create a fresh cart for each test and return the
 * form that the server computed. Some tests also read or change the sandbox's catalogue directly,
 * so they depend on sharing its state with the server.
 */
import { offerOf } from '../catalogue/data/product';

const BASE = '/proxy/api/checkout/pub/orderForm';
const MOUSE = '7010001';
const BACKPACK = '9010001';

/**
 * An empty path creates a cart, which is how `cartWith` gets its order form id.
 */
async function call(path: string, body: object = {}) {
  const answer = await fetch(sandbox.origin + BASE + path, {
    method: 'POST',
    headers: {
      authorization: `Bearer ${sandbox.state.userPool.signIn().IdToken}`,
      'content-type': 'application/json',
    },
    body: JSON.stringify(body),
  });
  return { status: answer.status, form: await answer.json() };
}

/**
 * Adds the SKUs in one request, so their order gives the line indexes that the tests use later.
 */
async function cartWith(...skus: string[]) {
  const { form } = await call('');
  const path = `/${form.orderFormId}`;
  const orderItems = skus.map((id) => ({ id, quantity: 1, seller: '1' }));
  await call(`${path}/items`, { orderItems });
  return {
    add: (item: object) => call(`${path}/items`, { orderItems: [item] }),
    update: (index: number, quantity: number) =>
      call(`${path}/items/update`, { orderItems: [{ index, quantity }] }),
    // Returns the form without the status, unlike `add` and `update`.
    attach: async (what: string, body: object) =>
      (await call(`${path}/attachments/${what}`, body)).form,
  };
}

/**
 * A totalizer that the form leaves out is a missing key here, which the tests tell apart from
 * zero.
 */
const totals = (form: { totalizers: { id: string; value: number }[] }) =>
  Object.fromEntries(form.totalizers.map(({ id, value }) => [id, value]));

const texts = (form: { messages: { text: string }[] }) => form.messages.map(({ text }) => text);

it('renumbers the lines, refuses an unknown index, and limits quantities to the stock', async () => {
  const cart = await cartWith(MOUSE, BACKPACK);
  // The two lines have indexes 0 and 1, so 2 is the first unknown one.
  expect((await cart.update(2, 1)).status).toBe(400);
  // Quantity 0 removes the mouse, and the backpack moves from index 1 to 0; the updates below rely
  // on that.
  const { form } = await cart.update(0, 0);
  expect(form.items.map(({ id }: { id: string }) => id)).toEqual([BACKPACK]);

  const offer = offerOf(sandbox.state.catalogue.bySku(BACKPACK)!);
  // Changes the live catalogue offer, so the next response must already use the new stock: 5
  // asked, 3 given.
  offer.AvailableQuantity = 3;
  expect((await cart.update(0, 5)).form.items).toMatchObject([{ quantity: 3 }]);
  offer.AvailableQuantity = 0;
  // The sold-out line stays in the cart but adds nothing to the value.
  const soldOut = (await cart.update(0, 2)).form;
  expect(soldOut).toMatchObject({ value: 0, items: [{ availability: 'withoutStock' }] });
});

it('charges the chosen delivery until a quote by postal code clears it', async () => {
  const cart = await cartWith(MOUSE, BACKPACK);
  const quoted = await cart.attach('shippingData', { address: { postalCode: '01310100' } });
  // A postal code alone brings options but no selection, so there is no shipping total yet.
  expect(totals(quoted)).not.toHaveProperty('Shipping');

  const { addressId } = quoted.shippingData.address;
  const chosen = await cart.attach('shippingData', {
    address: { postalCode: '01310100', addressId, street: 'Avenida Paulista' },
    logisticsInfo: [0, 1].map((itemIndex) => ({ itemIndex, addressId, selectedSla: 'Expressa' })),
  });
  // Each line has its own options, so the expected freight is the sum of both lines' express
  // prices.
  const price = quoted.shippingData.logisticsInfo
    .flatMap(({ slas }: { slas: { id: string; price: number }[] }) => slas)
    .filter(({ id }: { id: string }) => id === 'Expressa')
    .reduce((sum: number, sla: { price: number }) => sum + sla.price, 0);
  expect(totals(chosen).Shipping).toBe(price);
  expect(chosen.value).toBe(quoted.value + price);

  // No `logisticsInfo` is posted this time, so the earlier choice must go and the value fall back
  // to the goods alone.
  const again = await cart.attach('shippingData', { address: { postalCode: '80020310' } });
  expect(again.value).toBe(quoted.value);
});

// The mouse costs 18,900 cents, so 10% is 1,890. A known coupon that fits no line stays on the
// cart; an unknown one is stored as null. Without a discount the totalizer is missing, hence
// undefined.
it.each([
  ['MOUSE10', 'MOUSE10', -1890, 'Desconto do cupom aplicado'],
  ['TELA8', 'TELA8', undefined, 'O cupom TELA8 não vale para estes itens'],
  ['INVENTADO', null, undefined, 'O cupom INVENTADO é inválido'],
])('responds to the coupon %s', async (code, coupon, discount, text) => {
  const cart = await cartWith(MOUSE);
  const form = await cart.attach('marketingData', { coupon: code, utmSource: 'a' });
  expect(form.marketingData).toEqual({ coupon, utmSource: 'a' });
  expect([totals(form).Discounts, texts(form)]).toEqual([discount, [text]]);
});

it('applies the payment method’s discount and never returns card data', async () => {
  const cart = await cartWith(MOUSE);
  const pix = { group: 'instantPaymentPaymentGroup', paymentSystem: 125 };
  const form = await cart.attach('paymentData', { payments: [pix] });
  expect(totals(form).Discounts).toBe(-1890);
  expect(form.ratesAndBenefitsData.rateAndBenefitsIdentifiers).toMatchObject([
    { name: 'Desconto Pix' },
  ]);

  const card = { group: 'creditCardPaymentGroup', paymentSystem: 4 };
  const fields = { cardNumber: '5555666677778884', validationCode: '123' };
  // No installment count is posted, which counts as a single payment and earns the discount.
  const answer = await cart.attach('paymentData', { payments: [{ ...card, fields }] });
  expect(answer.paymentData.payments).toMatchObject([card]);
  expect(totals(answer).Discounts).toBe(-1890);
  // Searches the whole serialized form, so the number may not turn up in any field.
  expect(JSON.stringify(answer)).not.toContain('5555666677778884');

  const inTwo = await cart.attach('paymentData', { payments: [{ ...card, installments: 2 }] });
  expect(totals(inTwo)).not.toHaveProperty('Discounts');
  const { installments } = inTwo.paymentData.installmentOptions.find(
    ({ paymentSystem }: { paymentSystem: string }) => paymentSystem === '4',
  );
  // One installment costs 18,900 - 1,890 = 17,010 cents; two cost the full 18,900.
  expect(installments.slice(0, 2)).toMatchObject([{ total: 17_010 }, { total: 18_900 }]);
});

it('adds the gift of eligible products until the shopper removes it', async () => {
  const cart = await cartWith(MOUSE);
  // Needs stock as well as the cluster, because a sold-out line earns no gift.
  const giver = sandbox.state.catalogue.products.find(
    (product) => 2007 in product.productClusters && offerOf(product).AvailableQuantity,
  )!;
  const { form } = await cart.add({ id: giver.items[0]!.itemId, quantity: 1, seller: '1' });
  expect(form.items[2]).toMatchObject({ isGift: true, priceTags: [{ value: 100 }] });
  const quoted = await cart.attach('shippingData', { address: { postalCode: '01310100' } });
  expect(quoted.shippingData.logisticsInfo[2].slas).toMatchObject([{ price: 0 }, { price: 0 }]);
  // Index 2 is the gift, which comes after the two stored lines. Setting it to 0 must refuse the
  // gift and keep both lines.
  expect((await cart.update(2, 0)).form.items).toHaveLength(2);
});
