import { lostGiftsMessage } from './goods';
import type { OrderFormItem } from '@/services/checkout/orderForm';

const line = (id: string, changes?: Partial<OrderFormItem>) =>
  ({
    id,
    name: id,
    quantity: 1,
    seller: '1',
    availability: 'available',
    ...changes,
  }) as OrderFormItem;
const gift = (id: string) => line(id, { priceTags: [{ isPercentual: true, value: 100 }] });

const SOLD_OUT = { availability: 'withoutStock' };
const BEFORE = [line('notebook'), line('mouse'), gift('mousepad'), gift('mouse')];

test.each<[string, OrderFormItem[], RegExp | undefined, OrderFormItem[]?]>([
  ['none while they are there, in any order', BEFORE.toReversed(), undefined],
  ['one that is also in the cart as a product', BEFORE.slice(0, 3), /^mouse não está/],
  ['several', BEFORE.slice(0, 2), /^mousepad, mouse não estão/],
  ['none that went with a removed product', [line('mouse')], undefined],
  [
    'none that went with a sold-out product',
    [line('notebook', SOLD_OUT), line('mouse')],
    undefined,
  ],
  [
    'none that went when a sold-out product was removed',
    [line('mouse')],
    undefined,
    [line('notebook', SOLD_OUT), line('mouse'), gift('mousepad')],
  ],
])('the message about lost gifts names %s', (_which, items, text, before = BEFORE) => {
  const message = lostGiftsMessage({ items: before }, { items });
  if (text) expect(message).toMatch(text);
  else expect(message).toBeUndefined();
});
