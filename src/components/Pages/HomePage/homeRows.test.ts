import { homeRows } from './homeRows';
import type { BlockOf, ContentBlock } from '@/services/content/contentBlocks';

const guest = { isLoggedIn: false, hasHistory: false, hasCartOrWishes: false };
const customer = { isLoggedIn: true, hasHistory: true, hasCartOrWishes: true };

const types = (...args: Parameters<typeof homeRows>) => homeRows(...args).map(({ type }) => type);

const categories = { type: 'explore_category' } as const;
const images = { type: 'image_p' } as const;
const showcase: BlockOf<'showcase'> = {
  type: 'showcase',
  title: 'Mouses',
  productsId: ['1'],
  import: { id: '7' },
};
const bar = (fields: object) => ({ type: 'hello_bar', ...fields }) as const;
const past = '2020-01-01T00:00:00Z';

test.each<[string, ContentBlock[], typeof guest, string[]]>([
  ['an empty home', [], guest, []],
  [
    'a cart-based AI showcase without a cart',
    [{ type: 'ai_showcase' }, images],
    guest,
    ['image_p'],
  ],
  ['a cart-based AI showcase with a cart', [{ type: 'ai_showcase' }], customer, ['ai_showcase']],
  [
    'a choice-based AI showcase is always kept',
    [{ type: 'ai_showcase', import: { typeImport: 'based_on_your_choice' } }],
    guest,
    ['ai_showcase'],
  ],
  ['a history block without a history', [{ type: 'navigation_history' }], guest, []],
  ['a history', [{ type: 'navigation_history' }], customer, ['navigation_history']],
  ['no products in the showcase', [{ ...showcase, productsId: '' }], guest, ['showcase']],
  [
    'a showcase makes a countdown below the categories',
    [showcase, categories, images, categories],
    guest,
    ['showcase', 'explore_category', 'showcase_countdown', 'image_p', 'explore_category'],
  ],
  [
    'without categories the countdown is last',
    [{ ...showcase, productsId: [] }, images],
    guest,
    ['showcase', 'image_p', 'showcase_countdown'],
  ],
  [
    'a timed showcase prevents the extra countdown',
    [showcase, categories, { type: 'timed_showcase' }, images],
    guest,
    ['showcase', 'explore_category', 'showcase_countdown', 'image_p'],
  ],
])('%s', (_, blocks, shopper, rows) => {
  expect(types(blocks, shopper)).toEqual(['coupons', ...rows]);
});

test('a countdown inherits the fields of its showcase', () => {
  expect(homeRows([{ ...showcase, title: '', hasTimer: false }], guest).at(-1)).toEqual({
    type: 'showcase_countdown',
    title: 'Oferta relampago',
    subtitle: undefined,
    productsId: ['1'],
    showcaseType: 'horizontal',
    hasTimer: false,
    hasSeeAll: true,
    startTime: null,
    endTime: null,
    redirect: { id: '7' },
  });
});

test.each([
  [[bar({ componentId: 'a' }), bar({ componentId: 'b' })], 'a'],
  [[bar({ componentId: 'a', endDate: past }), bar({ componentId: 'b', startDate: past })], 'b'],
  [[bar({ componentId: 'a', audience: 'LOGGED' }), bar({ componentId: 'b' })], 'b'],
  [[bar({ componentId: 'a', screens: ['family'] }), bar({ componentId: 'b', screens: [] })], 'b'],
])('only the first hello bar that is visible to this shopper is kept', (bars, shown) => {
  expect(homeRows(bars, guest).slice(1)).toEqual([expect.objectContaining({ componentId: shown })]);
});
