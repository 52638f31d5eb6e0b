import { omnichatService } from './abandonedCart';

const warranty = { id: '757', quantity: 1, seller: 'assurant' };
const form = {
  orderFormId: 'ab12',
  value: 123456,
  items: [{ id: 'A', quantity: 1, seller: '1' }, warranty],
} as never;
const customer = { email: 'ana@exemplo.com.br', firstName: 'Ana', homePhone: '11900000000' };

const received = (path: string) => sandbox.requests(path).map(({ body }) => JSON.parse(body));

test('both receivers get the event, each with its own field names', async () => {
  await omnichatService.sendAbandonedCart(form, customer);
  const [event] = received('/v1/abandoned-carts?');
  expect(event).toMatchObject({
    rclastcart: 'add?sku=A&quantity=1&seller=1&sku=757&quantity=1&seller=assurant&sc=1',
    rclastcartvalue: 1234.56,
    homePhone: '11900000000',
    cartStep: 'DEFAULT',
    paymentMethod: null,
  });
  expect(event).not.toHaveProperty('document');
  expect(event.createdIn).toMatch(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d$/);
  const { homePhone, firstName, lastName, createdIn, updatedIn, orderFormId, ...rest } = event;
  const { paymentMethod, isOrder, cartStep, ...same } = rest;
  expect(received('/abandoned-cart?')).toEqual([
    {
      ...same,
      home_phone: homePhone,
      first_name: firstName,
      last_name: lastName,
      created_in: createdIn,
      updated_in: updatedIn,
      order_form_id: orderFormId,
      payment_method: paymentMethod,
      is_order: isOrder,
      cart_step: cartStep,
    },
  ]);
});

test('a failing receiver does not affect the other, and its log holds no customer data', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation();
  sandbox.fault('/v1/abandoned-carts', { status: 503 });
  await omnichatService.sendAbandonedCart({ orderFormId: 'ab12', items: [] }, customer);
  const told = log.mock.calls;
  log.mockRestore();
  expect(told).toEqual([['Error sending Omnichat event:', 'ERR_BAD_RESPONSE', 503]]);
  expect(received('/abandoned-cart?')).toMatchObject([{ rclastcart: '', rclastcartvalue: 0 }]);
});
