/*
 * Tests the gateway callback and the order list over HTTP, and the installment rule by a direct
 * call. The helper `purchase` opens a transaction straight in the state, which skips the captcha,
 * the cart checks and the posting of payments, so the first test can concentrate on the cookies
 * and on who sees the order.
 */
import { customers } from '../customers/data/customers';
import { installmentOptions } from '../checkout/data/paymentSystems';
import { orderFormOf } from '../checkout/orderForm';

async function call(
  method: string,
  path: string,
  { token, ...init }: RequestInit & { token?: string } = {},
) {
  // Signs in a user of the pool unless the test brings a token, as it does for the customer's
  // session.
  const authorization = `Bearer ${token ?? sandbox.state.userPool.signIn().IdToken}`;
  const headers = { authorization, 'content-type': 'application/json', ...init.headers };
  // `headers` comes last, or `init.headers` would replace the merged ones and drop the
  // authorization.
  const answer = await fetch(sandbox.origin + path, { method, ...init, headers });
  // An empty or non-JSON body gives undefined instead of failing the test.
  return { status: answer.status, data: await answer.json().catch(() => undefined) };
}

function purchase() {
  const cart = sandbox.state.carts.create();
  cart.lines.push({ uniqueId: 'a', sku: '7010001', seller: '1', quantity: 1, attachments: [] });
  // The order list is matched on this e-mail.
  cart.profile = { email: customers.adult.email };
  const opened = sandbox.state.purchases.open(orderFormOf(cart, sandbox.state), cart.profile);
  const pix = { group: 'instantPaymentPaymentGroup', paymentSystem: '125', installments: 1 };
  // Without a payment the callback would answer 400 even with both cookies.
  opened.payments.push({ id: 'pix', value: opened.form.value, ...pix });
  return opened;
}

it('completes an order only with both of its cookies, and lists it only to its customer', async () => {
  const { orderGroup, cookies } = purchase();
  const end = (cookie: string) =>
    call('POST', `/proxy/api/checkout/pub/gatewayCallback/${orderGroup}`, { headers: { cookie } });
  expect((await end(cookies[0])).status).toBe(400);
  // Imitates two set-cookie headers joined into one. The second cookie then ends up inside the
  // value of `path`, so it does not count as received.
  expect((await end(cookies.join('; path=/, '))).status).toBe(400);
  expect((await end(cookies.join('; '))).status).toBe(200);

  const list = (email: string) => {
    const token = sandbox.state.sessions.start(email);
    return call('GET', `/admin/orders/${customers.adult.email}?page=1`, { token });
  };
  const orderId = `${orderGroup}-01`;
  // The order is placed, but the search index has not caught up, so the list still leaves it out.
  expect((await list(customers.adult.email)).data.list).toEqual([]);
  sandbox.state.searchIndex.catchUp();
  expect((await list(customers.adult.email)).data).toMatchObject({
    list: [{ orderId, status: 'payment-pending' }],
    paging: { pages: 1 },
  });
  expect((await list(customers.minor.email)).status).toBe(401);
  const { data } = await call('GET', `/proxy/api/oms/pvt/orders/${orderId}`);
  expect(data).toMatchObject({ orderId, items: [{ productId: '701000' }] });
});

it('gives a card 24 installments only when every product has them', () => {
  const [dear] = sandbox.state.catalogue.products.filter((each) => each.productClusters[533]);
  const [cheap] = sandbox.state.catalogue.byIds(['701000']);
  // Maps each payment system to its number of installment options. The callback returns the same
  // 120000 each time, so just the products differ.
  const counts = (...products: (typeof dear)[]) =>
    Object.fromEntries(
      installmentOptions(
        products.map((each) => each!),
        () => 120_000,
      ).map((option) => [option.paymentSystem, option.installments.length]),
    );
  expect(counts(dear)).toMatchObject({ 2: 24, 125: 1 });
  // One product without the 24 brings the whole cart down to 12.
  expect(counts(dear, cheap)).toMatchObject({ 2: 12, 125: 1 });
});
