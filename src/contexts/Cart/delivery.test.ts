import { customers } from '../../../sandbox/customers/data/customers.ts';
import { handleAddProductsInCart } from './addProducts';
import { addUserData } from './buyerProfile';
import { chooseDelivery } from './delivery';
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
