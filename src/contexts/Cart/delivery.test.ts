import { customers } from '../../../sandbox/customers/data/customers.ts';
import { handleAddProductsInCart } from './addProducts';
import { addUserData } from './buyerProfile';
import { deliveryAddress } from './buyerRules';
import { chooseDelivery } from './delivery';
import { deliveryAttachment } from './deliveryAttachment';
import { quoteDelivery } from './deliveryQuote';
import { updateCart } from './currentCart';
import { useCartProducts } from './useCartProducts';
import type { CatalogProduct } from '@/services/catalogue/products';
import type { AddressRecord } from '@/services/customers/masterData';
import { forgetCustomer, setCurrentCustomer } from '@/services/session/currentCustomer';

const { adult: maria, manyOrders: bruno } = customers;

test('who lives with the former buyer orders to his own address, not to hers', async () => {
  const [notebook] = sandbox.state.catalogue.byIds(['101000']) as unknown as CatalogProduct[];
  setCurrentCustomer(maria.email);
  await handleAddProductsInCart([notebook!] as never);
  await addUserData({ ...maria.record, email: maria.email });
  await updateCart();
  const hers: AddressRecord = sandbox.state.records.AD.find(
    ({ userId }) => userId === maria.record.id,
  )!;
  expect(useCartProducts.getState().cartItems?.shippingData?.availableAddresses).toContainEqual(
    expect.objectContaining({ addressId: hers.id }),
  );
  const quoted = await quoteDelivery(hers.postalCode!, () => true);
  await chooseDelivery(hers, quoted!.options[0]!);

  await forgetCustomer();
  setCurrentCustomer(bruno.email);
  const his = { ...hers, id: 'do-bruno', userId: bruno.record.id, receiverName: null };
  const [option] = (await quoteDelivery(his.postalCode!, () => true))!.options;
  await chooseDelivery(his, option!);
  const sent = sandbox.requests('attachments/shippingData').slice(-2);
  expect(sent.map(({ body }) => JSON.parse(body).address.addressId)).toEqual([undefined, his.id]);
  expect(sent[1]!.body).not.toContain(hers.receiverName);
});

test('an address that the platform masks does not fill in what the chosen one lacks', async () => {
  const [notebook] = sandbox.state.catalogue.byIds(['101000']) as unknown as CatalogProduct[];
  setCurrentCustomer(maria.email);
  await handleAddProductsInCart([notebook!]);
  const hers: AddressRecord = { ...sandbox.state.records.AD[0]!, receiverName: null };
  const masked = { ...hers, addressId: hers.id, addressType: 'residencial', receiverName: 'Ma***' };
  sandbox.fault('orderForm', {
    edit: ({ shippingData, ...form }) => ({
      ...form,
      shippingData: { ...shippingData, availableAddresses: [masked] },
    }),
  });
  const [option] = (await quoteDelivery(hers.postalCode!, () => true))!.options;
  await chooseDelivery(hers, option!);
  expect(sandbox.requests('attachments/shippingData').at(-1)!.body).not.toContain('***');
});

test('a logout while the cart is read for a chosen delivery sends no address', async () => {
  const [notebook] = sandbox.state.catalogue.byIds(['101000']) as unknown as CatalogProduct[];
  setCurrentCustomer(maria.email);
  await handleAddProductsInCart([notebook!]);
  const [hers] = sandbox.state.records.AD as AddressRecord[];
  const [option] = (await quoteDelivery(hers!.postalCode!, () => true))!.options;
  const read = sandbox.hold('GET /proxy/api/checkout', { times: 1 });
  const before = sandbox.requests('attachments/shippingData').length;
  const choosing = chooseDelivery(hers!, option!);
  await read.arrived;
  await forgetCustomer();
  read.release();
  await choosing;
  expect(sandbox.requests('attachments/shippingData')).toHaveLength(before);
  expect(useCartProducts.getState().selectedAddress).toEqual({});
});

test('after a logout no profile is posted, and one on its way counts as the former customer’s', async () => {
  const [notebook] = sandbox.state.catalogue.byIds(['101000']) as unknown as CatalogProduct[];
  setCurrentCustomer(maria.email);
  await handleAddProductsInCart([notebook!]);
  const profile = sandbox.hold('clientProfileData');
  const posts = [addUserData(maria.record), addUserData(maria.record)];
  await profile.arrived;
  await forgetCustomer();
  profile.release();
  expect(await Promise.all(posts)).toEqual([true, false]);
  expect(sandbox.requests('clientProfileData')).toHaveLength(1);
  const { cartId, leftCartId } = useCartProducts.getState();
  expect(leftCartId).toBe(cartId);
});

describe('an order that is picked up in a shop', () => {
  const place = { postalCode: '01310-100', number: '1500' };
  const home = { ...place, addressId: 'home', street: 'Avenida', complement: '82' };
  const shop = { ...place, addressId: 'shop', street: 'Rua XV', complement: null };
  const customer = { ...home, receiverName: 'Maria' };

  const posted = (ways: [addressId: string, channel: string][], shopPlace = {}) => {
    const logisticsInfo = ways.map(([addressId, selectedDeliveryChannel], itemIndex) => ({
      itemIndex,
      addressId,
      selectedDeliveryChannel,
      selectedSla: 'sla',
    }));
    const shippingData = { logisticsInfo, selectedAddresses: [{ ...shop, ...shopPlace }, home] };
    return deliveryAttachment(logisticsInfo, deliveryAddress({ shippingData }), customer)?.address;
  };

  test('in part names the customer’s address', () => {
    const ways: [string, string][] = [
      ['shop', 'pickup-in-point'],
      ['home', 'delivery'],
    ];
    expect(posted(ways)).toMatchObject(customer);
  });

  test.each([
    ['elsewhere', { postalCode: '80020-310' }],
    ['in his street', { number: '1400' }],
  ])('as a whole names the shop %s without the customer’s flat', (_, shopPlace) => {
    const address = posted([['shop', 'pickup-in-point']], shopPlace);
    expect(address).toMatchObject({ street: 'Rua XV', receiverName: 'Maria' });
    expect(address).not.toHaveProperty('complement');
  });
});
