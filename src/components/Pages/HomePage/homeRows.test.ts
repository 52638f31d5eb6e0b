import { homeRows } from './homeRows';
import type { ContentBlock } from '@/services/home';

const guest = { isLoggedIn: false, hasHistory: false, hasCartOrWishes: false };
const customer = { isLoggedIn: true, hasHistory: true, hasCartOrWishes: true };

const types = (...args: Parameters<typeof homeRows>) => homeRows(...args).map(({ type }) => type);

const categories = { type: 'explore_category' };
const images = { type: 'image_p' };
const showcase = { type: 'showcase', title: 'Mouses', productsId: ['1'], import: { id: '7' } };
const bar = (fields: object) => ({ type: 'hello_bar', ...fields });
const past = '2020-01-01T00:00:00Z';

test.each<[string, ContentBlock[], typeof guest, string[]]>([
  ['an empty home', [], guest, []],
  ['AI by cart, for who has none', [{ type: 'ai_showcase' }, images], guest, ['image_p']],
  ['AI by cart, for who has one', [{ type: 'ai_showcase' }], customer, ['ai_showcase']],
  [
    'AI by choice, for anyone',
    [{ type: 'ai_showcase', import: { typeImport: 'based_on_your_choice' } }],
    guest,
    ['ai_showcase'],
  ],
  ['a history for who has none', [{ type: 'navigation_history' }], guest, []],
  ['a history', [{ type: 'navigation_history' }], customer, ['navigation_history']],
  ['no products in the showcase', [{ ...showcase, productsId: '' }], guest, ['showcase']],
  [
    'a showcase makes a countdown below the categories',
    [showcase, categories, images, categories],
    guest,
    ['showcase', 'explore_category', 'showcase_countdown', 'image_p', 'explore_category'],
  ],
  [
    'or at the end',
    [{ ...showcase, productsId: [] }, images],
    guest,
    ['showcase', 'image_p', 'showcase_countdown'],
  ],
  [
    'but not where an editor has set one',
    [showcase, categories, { type: 'timed_showcase' }, images],
    guest,
    ['showcase', 'explore_category', 'showcase_countdown', 'image_p'],
  ],
])('%s', (_, blocks, shopper, rows) => {
  expect(types(blocks, shopper)).toEqual(['coupons', ...rows]);
});

test('a countdown takes over what its showcase says', () => {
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
])('of several notices the first that is meant for this shopper shows', (bars, shown) => {
  expect(homeRows(bars, guest).slice(1)).toEqual([expect.objectContaining({ componentId: shown })]);
});
