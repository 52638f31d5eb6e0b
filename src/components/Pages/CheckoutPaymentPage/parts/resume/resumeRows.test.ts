import { priceEntries, productRows, warrantyMonths } from './resumeRows';
import type { OrderFormItem } from '@/services/checkout/orderForm';

const NO_WARRANTY = { manualPrice: 0, diff: 0 };
const voucher = (balance: number) => [{ 0: { id: 'vale', balance }, redemptionCode: 'VALE' }];

test.each([
  ['nothing taken off', 10_000, 0, [], NO_WARRANTY, { discounts: 0, voucher: 0, total: 10_000 }],
  [
    'a voucher',
    10_000,
    -5000,
    voucher(50),
    NO_WARRANTY,
    { discounts: 5000, voucher: 5000, total: 5000 },
  ],
  ['a voucher with cents', 10_000, 0, voucher(19.99), NO_WARRANTY, { voucher: 1999, total: 8001 }],
  [
    'a voucher worth more than the order',
    10_000,
    0,
    voucher(150),
    NO_WARRANTY,
    { voucher: 10_000, total: 0 },
  ],
  ['a warranty', 10_000, 300, [], { manualPrice: 900, diff: 800 }, { discounts: 500 }],
  ['a warranty alone', 10_000, 800, [], { manualPrice: 900, diff: 800 }, { discounts: 0 }],
])('%s', (_what, value, discounts, giftCard, insurance, entries) => {
  const cart = { value, totalizers: [{ id: 'Discounts', value: discounts }] };
  expect(priceEntries(cart, giftCard, insurance)).toMatchObject(entries);
});

test('a warranty is listed under its product', () => {
  const line = { availability: 'available', seller: '1' } as OrderFormItem;
  const mouse = { ...line, id: '123' };
  const notebook = { ...line, id: '456' };
  const gone = { ...line, id: '789', availability: 'withoutStock' };
  const content = { dealerItemId: 123, periodOfCover: 2, manufacturerWarrantyPeriod: '12' };
  const warranty = {
    ...line,
    id: '757',
    seller: 'assurant',
    attachments: [{ name: 'assurant.insurance', content: content as never }],
  };
  expect(productRows([notebook, warranty, gone, mouse])).toEqual([
    { line: notebook, insurances: [] },
    { line: mouse, insurances: [warranty] },
  ]);
  expect(warrantyMonths(warranty)).toBe(24);
});
