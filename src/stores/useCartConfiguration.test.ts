import { renderHook, waitFor } from '@testing-library/react-native';
import {
  getPixDiscount,
  readCartConfiguration,
  useCartConfiguration,
  usePixDiscount,
} from './useCartConfiguration';

test.each([
  [null, 5, 950],
  [undefined, '5', 950],
  [{}, 5, 950],
  [{ discount_pix: 10 }, 5, 900],
  [{ discount_pix: 0 }, 5, 1000],
  [null, undefined, NaN],
])(
  'with the configuration %j and the product’s %p%%, R$ 1000 by Pix are %p',
  (record, own, pix) => {
    useCartConfiguration.getState().fetchCartConfig(record);
    expect(getPixDiscount(1000, own)).toBe(pix);
  },
);

test('prices request the shop-wide percentage once and fall back to their own', async () => {
  useCartConfiguration.setState({ cartConfigObj: null });
  const { result } = await renderHook(() => [usePixDiscount(100, 5), usePixDiscount(200, 5)]);
  await waitFor(() => expect(result.current).toEqual([90, 180]));
  expect(sandbox.requests('cart-configuration')).toHaveLength(1);

  sandbox.fault('cart-configuration', { status: 500 });
  await readCartConfiguration();
  await waitFor(() => expect(result.current).toEqual([95, 190]));
});
