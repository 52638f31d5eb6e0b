import { getPixDiscount, useCartConfiguration } from './useCartConfiguration';

test.each([
  [null, 5, 950],
  [undefined, '5', 950],
  [{}, 5, 950],
  [{ discount_pix: 10 }, 5, 900],
  [{ discount_pix: '7.5' }, 5, 925],
  [{ discount_pix: 0 }, 5, 1000],
  [null, undefined, NaN],
])(
  'with the configuration %j and the product’s %p%%, R$ 1000 by Pix are %p',
  (record, own, pix) => {
    useCartConfiguration.getState().fetchCartConfig(record);
    expect(getPixDiscount(1000, own)).toBe(pix);
  },
);
