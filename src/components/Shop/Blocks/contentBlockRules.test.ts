/*
 * Checks the rules behind the content blocks as plain functions: picture heights, title sizes,
 * coupon validity, review ages and HTML clean-up. Before each test the clock is set to the evening
 * of 5 March 2030, and the date rules are judged against that moment. The late hour matters,
 * because it separates rules that compare days from rules that compare exact times.
 */
import { getCustomHeaderHeight, getSingleImageHeight, getVideoHeight } from './blockHeights';
import { reviewAge } from './ClientReview/reviewAge';
import { formatDate, isCouponValid } from './Coupons/couponValidity';
import { currentCoupons } from './ExclusiveCoupons/exclusiveCouponRules';
import { fitTitle } from './fitTitle';
import { prepareHtml } from './HtmlText/prepareHtml';
import { clock } from '@/utils/clock';

/**
 * A date and time without a zone is parsed as local time, so the results are the same in every
 * time zone. Only `clock.now` is replaced; code that asks `Date` directly would see the real time.
 */
const setLocalTime = (time: string) => jest.spyOn(clock, 'now').mockReturnValue(Date.parse(time));

beforeEach(() => void setLocalTime('2030-03-05T20:00'));
afterEach(() => jest.restoreAllMocks());

test('block heights are rounded up', () => {
  // 393 × 740 / 1080 is 269.3 and becomes 270; 1080 × 9 / 16 is 607.5 and becomes 608.
  expect([getCustomHeaderHeight(393), getVideoHeight(1080), getSingleImageHeight(1080)]).toEqual([
    270, 608, 1142,
  ]);
});

// The second title has 18 letters: 270 / (18 × 0.55) is 27.3, rounded down to 27. The first would
// allow 49 but stops at `size`, and the last would need 14 but stops at `minSize`.
test.each([
  ['Acessórios', 1, 32],
  ['Acessórios de mesa', 1, 27],
  ['Acessórios de mesa', 1.2, 22],
  ['Acessórios para trabalhar em casa', 1, 22],
])('the title %p, enlarged by %p, has the size %p', (title, fontScale, size) => {
  const room = { width: 270, size: 32, minSize: 22 };
  expect(fitTitle(title, room, { fontScale }).fontSize).toBe(size);
});

// A blank validity never expires. 08:00 on the same day still counts at 20:00, because the coupon
// lasts through its day. Dates with slashes are refused in either order.
test.each([
  ['   ', true],
  ['2030-03-05', true],
  ['2030-03-05T08:00', true],
  ['2030-03-04T23:59:59', false],
  ['31/12/2030', false],
  ['12/31/2030', false],
])('a coupon valid until %p is shown on the evening of 5 March: %p', (validity, isShown) => {
  expect(isCouponValid(validity)).toBe(isShown);
});

test('a date alone is shown as that local day', () => {
  expect(formatDate('2030-03-05')).toBe('Válido até 05/03');
});

// An explicit `undefined` overrides the default start in the spread below, so the first case
// really has no start. On its last day a coupon is shown through 23:59:00 and is gone one second
// later.
test.each([
  [{ startDate: undefined }, undefined, '20:00', 0],
  [{ startDate: '2030-03-07' }, undefined, '20:00', 0],
  [{ endDate: '2030-03-04' }, undefined, '20:00', 0],
  [{ endDate: 'amanhã' }, undefined, '20:00', 0],
  [{}, '2030-03-05', '23:59:00', 1],
  [{}, '2030-03-05', '23:59:01', 0],
  [{}, '2030-04-01T10:00', '20:00', 0],
])('exclusive coupons in %j, valid until %p, at %s: %p', (period, validity, time, count) => {
  setLocalTime(`2030-03-05T${time}`);
  expect(
    currentCoupons({ startDate: '2030-01-01', ...period, items: [{ validity }] }),
  ).toHaveLength(count);
});

test.each([
  ['2030-03-09T10:00', 'hoje'],
  ['2030-03-04T23:30', 'há 1 dia'],
  ['2030-02-21', 'há 12 dias'],
  ['ontem', ''],
])('a review of %s is dated %p', (date, text) => {
  expect(reviewAge(date)).toBe(text);
});

// Only line breaks at the end of the bold text go. A paragraph becomes a section title when its
// bold text starts with a number, a point and a space; one with an `id` keeps its markup.
test.each([
  ['<p><b>a<br><BR /> </b></p>', '<p><b>a</b></p>'],
  ['<p>a<br>b</p>', '<p>a<br>b</p>'],
  [
    '<p onclick="x()"><strong>1. A<br></strong></p><p> <strong>2. B</strong></p>',
    '<p class="html-section-title-first"><strong>1. A</strong></p><p class="html-section-title"><strong>2. B</strong></p>',
  ],
  ['<p id="a"><strong>1. A</strong></p>', '<p id="a"><strong>1. A</strong></p>'],
  ['<p><strong>1.A</strong></p>', '<p><strong>1.A</strong></p>'],
])('%s is prepared as %s', (html, prepared) => {
  expect(prepareHtml(html)).toBe(prepared);
});
