/*
 * Pins down the rules for ordering and filtering reviews, the recommendation share, the packing of
 * chips and the mapping of both services' data. The ordering and filtering cases join the ids into
 * one string, so the expected text shows both which reviews remain and their order.
 */
import { packTagRows } from './packTagRows';
import { fullReviewToReviewCardData } from './reviewCardData';
import {
  filterReviewsByRating,
  filterReviewsByRecommend,
  selectPdpReviews,
  sortReviewsByOrder,
} from './reviewOrder';
import { recommendShare } from './Summary/recommendShare';
import { buildVozClienteReviews, getTagReviews } from './vozClienteReviews';
import { getVozCliente } from '@/services/ai/vozCliente';

const QUESTION = 'Você recomendaria esse produto a um amigo?';
/**
 * The gaps are deliberate inputs: `a` has no date and `e` an unreadable one, so both count as time
 * 0, and the null rating of `c` counts as score 0.
 */
const reviews = [
  { id: 'a', rating: 5, date: null },
  { id: 'b', rating: 4.5, date: '2025-03-01' },
  { id: 'c', rating: null, date: '2025-04-01' },
  { id: 'd', rating: 5, date: '2025-01-01' },
  { id: 'e', rating: 4.4, date: 'ontem' },
];
const ids = (list: { id: string }[]) => list.map(({ id }) => id).join('');

// Undated reviews come last in both date orders and keep their input order, because the sort is
// stable. In order 3, `d` precedes `a` at equal stars because only `d` has a date. The unknown
// code 9 behaves like 1.
test.each([
  ['1', 'cbdae'],
  ['9', 'cbdae'],
  ['2', 'dbcae'],
  ['3', 'dabec'],
  ['4', 'cebda'],
])('order %s gives %s', (order, expected) => {
  expect(ids(sortReviewsByOrder(reviews, order))).toBe(expected);
});

test('the product page shows the three best reviews, newest first', () => {
  // The scores pick `d`, `a` and `b`; sorting those by date then gives `b`, `d`, `a`.
  expect(ids(selectPdpReviews(reviews))).toBe('bda');
});

test('the star filter of AI reviews rounds halves up', () => {
  // 4.5 rounds to 5 and is kept, while 4.4 rounds to 4 and drops out.
  expect(ids(filterReviewsByRating(reviews, 5))).toBe('abd');
});

const filterWith = (yes: number, no: number) => [
  {
    Name: QUESTION,
    FilterValues: [
      { FilterValueId: 77, Name: 'Sim', Count: yes },
      { FilterValueId: 78, Name: 'Não', Count: no },
    ],
  },
];

test('an answer matches exactly in `recommends` and loosely in a custom field', () => {
  const answered = [
    { id: 'a', recommends: 'Sim' },
    { id: 'b', recommends: 'sim' },
    { id: 'c', customFields: [{ name: QUESTION.toUpperCase(), values: ['sim '] }] },
    { id: 'd', customFields: [{ name: 'É leve?', values: ['Sim'] }] },
  ];
  // `b` fails on the lower-case `recommends`, `c` passes once case and spaces are ignored, and `d`
  // answers a different question.
  expect(ids(filterReviewsByRecommend(answered, 77, filterWith(1, 1)))).toBe('ac');
  expect(ids(filterReviewsByRecommend(answered, 1, filterWith(1, 1)))).toBe('abcd');
});

// 5 of 8 is 62.5, rounded to 63, and the AI answer is ignored because the filter has counts. With
// zero counts the answers decide: 2 of 3 gives 67, and the null is left out of the total.
test.each([
  [5, 3, ['Não'], 63],
  [0, 0, ['Sim', 'Sim', 'Não', null], 67],
  [0, 0, [], undefined],
])('counts %i and %i with AI answers %j give the share %s', (yes, no, answers, share) => {
  expect(
    recommendShare(
      filterWith(yes, no),
      answers.map((recommends) => ({ recommends })),
    ),
  ).toBe(share);
});

// In the first case 200 takes 50, but 60 more would need 326. Then 120 takes 60 and 90, which need
// 286. The last case stops at three chips although a fourth would fit.
test.each([
  [
    [200, 120, 90, 60, 50],
    [
      [50, 200],
      [60, 90, 120],
    ],
  ],
  [
    [280, 250, 40],
    [[40, 250], [280]],
  ],
  [
    [10, 10, 10, 10],
    [[10, 10, 10], [10]],
  ],
])('chips %j in 300 points form the rows %j', (widths, rows) => {
  expect(packTagRows(widths, 300).map((row) => row.map((at) => widths[at]))).toEqual(rows);
});

test("another question's answer is not shown as the recommendation", () => {
  const other = { Name: 'Como é o teclado?', Values: ['Macio'] };
  const both = [other, { Name: QUESTION, Values: ['Não'] }];
  expect(fullReviewToReviewCardData({ CustomFields: both }).recommends).toBe('Não');
  expect(fullReviewToReviewCardData({ CustomFields: [other], Score: 4 })).toMatchObject({
    recommends: null,
    rating: 4,
    authorName: 'Cliente',
  });
});

test('a null entry in an AI list does not move a review to another author', async () => {
  // The defaults in `buildVozClienteReviews` replace undefined only, so the null list and the null
  // `likes` have to be handled by `getVozCliente` before it.
  const data = {
    reviews_list: ['um', 'dois'],
    reviews_media: null,
    reviews_meta: [null, { reviewer_name: 'Ana', likes: null }],
  };
  sandbox.fault('vozcliente', { status: 200, body: { data } });
  const built = buildVozClienteReviews(await getVozCliente('101000'));
  expect(built).toMatchObject([
    { texto: 'um', reviewer_name: 'Cliente', review_id: null, photos: [] },
    { texto: 'dois', reviewer_name: 'Ana', likes: 0 },
  ]);
  // Positions 9 and -1 name no review and are skipped.
  expect(getTagReviews(built, { nome: 'Som', reviews: [1, 9, -1] })).toEqual([built[1]]);
});
