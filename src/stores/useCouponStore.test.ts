import { useCouponStore } from './useCouponStore';
import { Coupon } from '@/services/catalogue/coupons';

const NOW = Date.parse('2026-03-10T12:00:00Z');

const coupon = (name: string, collection: number | string, startDate: string, endDate: string) =>
  new Coupon({ id: name, name, collection: { id: collection }, startDate, endDate });

const find = (...ids: number[]) =>
  useCouponStore.getState().findFirstActiveByCollectionIds(ids)?.name;

afterEach(() => jest.restoreAllMocks());

test('finds the first active coupon in the back end’s order', () => {
  jest.spyOn(Date, 'now').mockReturnValue(NOW);
  const today = ['2026-03-10T00:00:00Z', '2026-03-11T00:00:00Z'] as const;
  useCouponStore.setState({
    coupons: [
      coupon('PASSOU', 1, '2026-03-01T00:00:00Z', '2026-03-10T11:59:59Z'),
      coupon('ILEGÍVEL', 1, 'hoje', 'amanhã'),
      coupon('TEXTO', '1', ...today),
      coupon('DEPOIS', 2, ...today),
      coupon('INSTANTE', 3, '2026-03-10T12:00:00Z', '2026-03-10T12:00:00Z'),
    ],
  });
  expect([find(2, 1), find(2), find(3), find(4), find()]).toEqual([
    'TEXTO',
    'DEPOIS',
    'INSTANTE',
    undefined,
    undefined,
  ]);
  jest.mocked(Date.now).mockReturnValue(Date.parse(today[1]) + 1);
  expect(find(1)).toBeUndefined();
});

test('a failed load clears the coupons', async () => {
  jest.spyOn(console, 'error').mockReturnValue();
  const loaded = () => new Promise((resolve) => useCouponStore.subscribe(resolve));
  let change = loaded();
  useCouponStore.getState().fetchCoupons();
  await change;
  expect(find(2011)).toBe('MOUSE10');

  sandbox.fault('superapp-coupons', { status: 500 });
  change = loaded();
  useCouponStore.getState().fetchCoupons();
  await change;
  expect(find(2011)).toBeUndefined();
});
