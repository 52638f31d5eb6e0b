import { act, renderHook, waitFor } from '@testing-library/react-native';
import { settled } from '../../../../test/settled';
import { cashbackPercent } from './cashbackPercent';
import { getBlockedButtonMetrics } from './parts/blockedButtonMetrics';
import { stampText } from './parts/Stamps';
import { overviewKind } from './overviewKind';
import { carouselMetrics } from './parts/related/carouselMetrics';
import { productTitle } from './productTitle';
import { useProductPrice } from './useProductPrice';
import { useRatingStars } from './useRatingStars';
import { maskPostalCode, useShippingEstimate } from './useShippingEstimate';
import type { CatalogProduct, CommertialOffer } from '@/services/catalogue/products';
import { estimateShipping } from '@/services/checkout/shippingEstimate';
import { useCartConfiguration } from '@/stores/useCartConfiguration';
import { advertisedInstallments, type ProductClusters } from '@/utils/prices';

const record = (fields: object) => fields as CatalogProduct;

test.each([
  ['Notebook Zelo ZL15', 'ZL15', { title: 'Notebook Zelo ', model: 'ZL15' }],
  ['Notebook ZL15 Prata', 'ZL15', { title: 'Notebook ', model: 'ZL15' }],
  ['ZL15', 'ZL15', { title: 'ZL15', model: 'ZL15' }],
  ['ZL15 Prata', 'ZL15', { title: 'Zelo', model: 'M1' }],
  ['Notebook Zelo', undefined, { title: 'Notebook Zelo', model: 'M1' }],
  [undefined, 'ZL15', { title: 'Zelo', model: 'ZL15' }],
])('splits the SKU name %p with the model %p', (name, complementName, expected) => {
  const product = { productName: 'Zelo', Modelo: ['M1'], items: [{ name, complementName }] };
  expect(productTitle(record(product))).toEqual(expected);
});

describe('the price block', () => {
  const card = (count: number, Value: number, total = 1000) => ({
    PaymentSystemGroupName: 'creditCardPaymentGroup',
    NumberOfInstallments: count,
    Value,
    TotalValuePlusInterestRate: total,
  });
  const price = async (offer: CommertialOffer, productClusters: ProductClusters = {}) => {
    const items = [{ sellers: [{ commertialOffer: offer }] }];
    const { result } = await renderHook(() => useProductPrice(record({ items, productClusters })));
    return result.current;
  };
  const PIX = { 222: 'pix5' };

  beforeEach(() => useCartConfiguration.setState({ cartConfigObj: null }));

  test('strikes the list price only when it is higher, and saves only by Pix', async () => {
    const plain = { listPrice: undefined, price: 1000, saving: 0 };
    expect(await price({ Price: 1000, ListPrice: 1000 })).toMatchObject(plain);
    const byPix = { listPrice: 1200, price: 950, saving: 50, pixPercent: 5 };
    expect(await price({ Price: 1000, ListPrice: 1200 }, PIX)).toMatchObject(byPix);
    expect(await price({ Price: 1000 }, PIX)).toMatchObject({ price: 950, saving: 0 });
  });

  test('applies the shop-wide Pix discount but shows the product’s percentage', async () => {
    useCartConfiguration.setState({ cartConfigObj: { discount_pix: 10 } });
    const shown = await price({ Price: 1000, ListPrice: 1000 }, PIX);
    expect(shown).toMatchObject({ price: 900, saving: 100, pixPercent: 5 });
  });

  test('shows the first card option’s value and the last one’s instalment count', async () => {
    const Installments = [card(1, 1000), card(10, 100), card(12, 90, 1080)];
    expect(await price({ Price: 1000, Installments })).toMatchObject({
      cardPrice: 1000,
      installments: { count: 12, value: 90 },
    });
    expect(await price({ Price: 1000, Installments }, { 533: 'Até 24x' })).toMatchObject({
      installments: { count: 24, value: 45 },
    });
    expect((await price({ Price: 1000 })).installments).toBeUndefined();
  });

  test('gives the same result for the reduced record of a listing', async () => {
    const Installments = [card(1, 1000), card(2, 500), card(10, 100)];
    const kept = { Price: 1000, Installments: advertisedInstallments(Installments) };
    expect(await price(kept)).toEqual(await price({ Price: 1000, Installments }));
  });
});

test.each([
  [{ RatingHistogram: { RatingList: [{ Rate: 4, Total: 3 }] }, TotalRatings: 3 }, [4, 3]],
  [{ Rating: 90, TotalRatings: '7' }, [4.5, 7]],
  [{ Rating: 0, TotalRatings: 0 }, [3, 12]],
  [undefined, [3, 12]],
])('merges 12 catalogue ratings with the review summary %j', async (Element, [rating, total]) => {
  sandbox.fault('fullreview', { status: 200, body: { Element } });
  const product = record({ productId: '1', Rating: 3, TotalRatings: 12 });
  const { result } = await renderHook(() => useRatingStars(product));
  await waitFor(() => expect(sandbox.requests('fullreview')).toHaveLength(1));
  await settled();
  expect(result.current).toEqual({ rating, totalRatings: total });
});

test('a shipping estimate that arrives after a reset is dropped', async () => {
  const { result } = await renderHook(() => useShippingEstimate('1010001'));
  await act(async () => result.current.setPostalCode('01001000'));
  const response = sandbox.hold('simulation');
  await act(async () => result.current.search());
  await waitFor(() => expect(sandbox.requests('simulation')).toHaveLength(1));
  await act(async () => result.current.reset());
  response.release();
  await settled();
  expect(result.current).toMatchObject({ options: undefined, isSearching: false });
});

test('a gateway page in place of a shipping estimate gives a message in Portuguese', async () => {
  sandbox.fault('simulation', { status: 200, body: '<html>Gateway</html>' });
  await expect(estimateShipping('1010001', '01001-000')).rejects.toThrow(
    'Ocorreu um erro ao buscar o CEP',
  );
});

test.each(['price', 'transitTime'])('offers a delivery option without its %s', async (field) => {
  const names = async () =>
    (await estimateShipping('1010001', '01001-000')).map((option) => option.name);
  const offered = await names();
  sandbox.fault('simulation', {
    edit({ logisticsInfo, ...body }) {
      const slas = logisticsInfo[0].slas.map((sla: object) => ({ ...sla, [field]: undefined }));
      return { ...body, logisticsInfo: [{ slas }] };
    },
  });
  expect(offered).not.toEqual([]);
  expect(await names()).toEqual(offered);
});

test('the wallet’s cashback is read from the name of a collection', () => {
  expect(cashbackPercent({ 1: 'pix5', 234: 'ame5' })).toBe(5);
  expect(cashbackPercent({ 234: 'ame10' })).toBe(0);
  expect(cashbackPercent({ 234: 'name' })).toBe(0);
  expect(cashbackPercent()).toBe(0);
});

test('a stamp shows 40 characters at most', () => {
  expect(stampText(` ${'a'.repeat(40)} `)).toBe('a'.repeat(40));
  expect(stampText('a'.repeat(41))).toBe(`${'a'.repeat(39)}…`);
});

test('a postal code is masked as it is typed', () => {
  expect(['01a001', '010010', '01001-0009'].map(maskPostalCode)).toEqual([
    '01001',
    '01001-0',
    '01001-000',
  ]);
});

test.each([
  [300, { width: 84, height: 41, paddingHorizontal: 10, lineHeight: 17, fontSize: 11 }],
  [360, { width: 99, height: 48, paddingHorizontal: 12, lineHeight: 20, fontSize: 12 }],
  [411, { width: 113, height: 55, paddingHorizontal: 14, lineHeight: 23, fontSize: 14 }],
  [500, { width: 124, height: 60, paddingHorizontal: 15, lineHeight: 25, fontSize: 15 }],
])('sizes the blocked button for a window %p wide', (width, metrics) => {
  expect(getBlockedButtonMetrics(width)).toEqual(metrics);
});

test.each([
  ['https://youtu.example/abc.jpg', 'video'],
  ['https://i.example/a.jpg', 'image'],
  ['https://i.example/a.JPG', 'html'],
  ['https://i.example/a.jpg?v=1', 'html'],
])('the overview %s is drawn as %s', (value, kind) => {
  expect(overviewKind(value)).toBe(kind);
});

test.each([
  [360, 4, 300, 149],
  [411, 4, 349, 158],
  [480, 4, 376, 170],
  [360, 1, 328, 149],
])(
  'sizes related cards for a window of %i with %i products',
  (width, count, cardWidth, imageHeight) => {
    expect(carouselMetrics(width, count)).toMatchObject({ cardWidth, imageHeight });
  },
);
