import { postCreateCart, postOrderFormCoupon, postOrderFormItems } from './orderForm';

const sent = () =>
  sandbox.requests('marketingData').map(({ body }) => JSON.parse(body) as Record<string, unknown>);

test('applying and removing a coupon keeps the other marketing data', async () => {
  const { orderFormId = '' } = await postCreateCart();
  await postOrderFormItems([{ id: '7010001', quantity: 1, seller: '1' }], orderFormId);
  sandbox.state.carts.find(orderFormId)!.marketingData.utmSource = 'jornal';

  const applied = await postOrderFormCoupon(orderFormId, 'MOUSE10', { utmSource: 'velho' });
  expect(applied!.data.marketingData).toEqual({ coupon: 'MOUSE10', utmSource: 'jornal' });

  sandbox.fault('GET /proxy/api/checkout', { status: 500, times: 1 });
  await postOrderFormCoupon(orderFormId, 'null', applied!.data.marketingData);
  sandbox.fault('GET /proxy/api/checkout', { status: 200, body: { marketingData: null } });
  await postOrderFormCoupon(orderFormId, 'null');
  expect(sent()).toEqual([
    { coupon: 'MOUSE10', utmSource: 'jornal' },
    { coupon: 'null', utmSource: 'jornal' },
    { coupon: 'null' },
  ]);

  expect(await postOrderFormCoupon(orderFormId, 'TELA8', null, () => false)).toBeUndefined();
  expect(sent()).toHaveLength(3);
});
