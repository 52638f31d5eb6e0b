import { useHomeCartConfiguration } from './useHomeCartConfiguration';
import { getPixDiscount } from '@/stores/useCartConfiguration';

test('the shop’s Pix percentage holds once the home has read it, and only then', async () => {
  const { getCartConfig } = useHomeCartConfiguration();
  const prices = [getPixDiscount(100, 5)];
  await getCartConfig();
  prices.push(getPixDiscount(100, 5));
  sandbox.fault('cart-configuration', { status: 500 });
  await getCartConfig();
  prices.push(getPixDiscount(100, 5));
  expect(prices).toEqual([95, 90, 95]);
});
