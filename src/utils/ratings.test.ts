import {
  calculateRatingFromHistogram,
  getCatalogProductRating,
  getCatalogTotalRatings,
  getProductReviewId,
  normalizeProductRating,
  resolveProductRating,
} from './ratings';

test('the mean rating ignores rows without votes', () => {
  const rows = [
    { Rate: 5, Total: 2 },
    { Rate: 4, Total: 0 },
    { Rate: '3', Total: '2' },
    { Rate: 'x', Total: 9 },
  ];
  expect(calculateRatingFromHistogram(rows)).toBe(4);
  const nobody = [{ Rate: 5, Total: 0 }];
  expect(calculateRatingFromHistogram(nobody)).toBeNull();
  expect(resolveProductRating(90, nobody)).toBe(4.5);
  expect(resolveProductRating(90, rows)).toBe(4);
});

test.each([
  [5, 5],
  [5.5, 2.75],
  [10, 5],
  [90, 4.5],
  [101, 5],
  ['4.2', 4.2],
  [-1, 0],
  ['abc', 0],
  [undefined, 0],
])('a rating of %p is %p of 5', (value, rating) => {
  expect(normalizeProductRating(value)).toBe(rating);
});

test('the capitalised rating field takes precedence, even when it is 0', () => {
  expect(getCatalogProductRating({ Rating: 0, rating: 4 })).toBe(0);
  expect(getCatalogProductRating({ rating: 80 })).toBe(4);
  expect(getCatalogTotalRatings({ TotalRatings: '12' })).toBe(12);
  expect(getCatalogTotalRatings({ totalRatings: -3 })).toBe(0);
  expect(getProductReviewId({ productID: '', productId: 123 })).toBeUndefined();
  expect(getProductReviewId({ productID: 0, productId: 123 })).toBe('0');
  expect(getProductReviewId({ productId: 123 })).toBe('123');
});
