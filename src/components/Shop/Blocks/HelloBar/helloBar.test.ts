/*
 * Checks the bar's rules without rendering it: normalising a block, resolving palettes, keeping a
 * single bar, remembering a dismissal and following links. Two tables feed raw blocks to
 * normalizeHelloBar, one comparing the whole action and the other only selected fields. The module
 * behind the redirects is mocked, so links are recorded instead of followed.
 */
import { isDismissed, storeDismissal } from './dismissal';
import { withSingleHelloBarFirst } from './helloBarRules';
import type { HelloBarBlock } from './helloBarTypes';
import { hasHelloBarContent, normalizeHelloBar } from './normalizeHelloBar';
import { resolvePalette } from './palettes';
import { runHelloBarRedirect } from './runHelloBarRedirect';
import { redirectBlock } from '@/contexts/ContentRedirect/redirectBlock';
import { keyValueStore } from '@/platform/keyValueStore';
import { clock } from '@/utils/clock';

// Jest hoists this call above the imports, so runHelloBarRedirect already receives the mock.
jest.mock('@/contexts/ContentRedirect/redirectBlock');
afterEach(() => jest.restoreAllMocks());

const redirect = { type: 'category', value: 12 };

// Each row pairs a block with its expected action. With both buttons switched on, the redirect
// button wins over the coupon. Labels and codes are trimmed, so ' Ver ' becomes 'Ver', and a blank
// coupon leaves just the default label. An empty value drops the category redirect, yet
// 'brand_content' is kept without any value. In the last row nothing switches a button on, so
// there is no action.
test.each<[HelloBarBlock, object | undefined]>([
  [
    { showCtaButton: true, showCouponButton: true, redirect },
    { label: 'Eu quero', redirect },
  ],
  [
    { showRedirectButton: true, textCtaButton: ' Ver ', redirect: { type: 'brand_content' } },
    { label: 'Ver', redirect: { type: 'brand_content' } },
  ],
  [{ showCtaButton: true, redirect: { type: 'category', value: '' } }, { label: 'Eu quero' }],
  [
    { showCouponButton: true, coupon: ' A ', couponText: 'B', redirect },
    { label: 'B', coupon: 'A' },
  ],
  [{ showCouponButton: true, coupon: ' ' }, { label: 'Resgatar' }],
  [
    { showCtaButton: true, hasCoupon: true, couponText: 'B' },
    { label: 'B', coupon: 'B' },
  ],
  [
    { typeBar: 'coupon', couponText: 'B', redirect },
    { label: 'B', redirect },
  ],
  [{ couponText: 'B', redirect }, undefined],
])('the action of %j', (block, action) => {
  // toEqual treats an undefined property like an absent one, so a row may leave out a redirect or
  // coupon that isn't set.
  expect(normalizeHelloBar(block).action).toEqual(action);
});

// Some rows pin down precedence. A known `appearance` beats `tone`, whatever its case, accents or
// outer spaces. 'purple' turns into 'dark' unless the block names its layout, as the ninth row
// does. An unreadable endTimer yields no countdown even though endTime is readable. An offset is
// converted to UTC, so 09:00-03:00 becomes 12:00Z.
test.each<[HelloBarBlock, object]>([
  [
    { appearance: ' Verde-Nórv ', tone: 'info' },
    { tone: 'norv_green', componentId: 'hello_bar' },
  ],
  [
    { tone: 'purple', dismissible: false },
    { tone: 'dark', dismissible: false },
  ],
  [
    { textMessage: 'A', title: 'B', subtitle: ' A' },
    { title: 'A', subtitle: undefined },
  ],
  [
    { bgImageUrl: 'x', redirect },
    { layout: 'banner', imageAlt: 'Banner promocional', redirect },
  ],
  [
    { bgImageUrl: 'x', hasCoupon: true },
    { layout: 'message', icon: { kind: 'coupon' } },
  ],
  [{ showTimer: true, endTimer: 'soon', endTime: '2030-01-01' }, { layout: 'message' }],
  [
    { typeBar: 'timer', endTime: '2030-01-01T09:00-03:00', endDate: 5 },
    { layout: 'countdown', endsAt: '2030-01-01T12:00:00.000Z' },
  ],
  [
    { showIconEmoji: true, iconEmoji: { value: 'LOCAL_OFFER' } },
    { icon: { kind: 'icon', name: 'local-offer' } },
  ],
  [
    { layout: 'message', tone: 'purple', textColor: 'red', colors: { close: 'blue' } },
    { tone: 'purple', colors: { title: 'red', subtitle: 'red', close: 'blue' } },
  ],
  [{ layout: 'countdown', imageUrl: 'x', showBgImage: false }, { imageUrl: undefined }],
])('%j is normalised', (block, item) => {
  // Compares just the listed fields; one listed as undefined still fails the row if it holds a
  // value.
  expect(normalizeHelloBar(block)).toMatchObject(item);
});

test('a bar with its picture and message switched off has no content', () => {
  // Picture and message both have data, so only the two switches can leave the bar empty.
  const block = { bgImageUrl: 'x', showBgImage: false, textMessage: 'A', showTextMessage: false };
  expect(hasHelloBarContent(normalizeHelloBar(block))).toBe(false);
});

test('an unknown tone takes the dark palette, under the overrides', () => {
  const palette = resolvePalette('purple', { title: 'black' });
  expect(palette).toEqual({ ...resolvePalette('dark'), title: 'black' });
});

test('a mistyped colour does not leave the text on a white page', () => {
  // '1c226' has five digits and no hash, so it is no valid colour. The expected result is the
  // plain light palette, which means the valid white title is dropped along with it.
  const overrides = { background: '1c226', title: 'white' };
  expect(resolvePalette('light', overrides)).toEqual(resolvePalette('light'));
});

test('the first bar moves to the front and later ones are dropped', () => {
  const a = { type: 'hello_bar', title: 'A' } as const;
  const [b, c] = [{ type: 'timer' }, { type: 'hello_bar' }] as const;
  // The bar `a` overtakes `b`, which is kept, while `c` is a second bar and disappears.
  expect(withSingleHelloBarFirst([b, a, c])).toEqual([a, b]);
});

test('a bar closed at 23:30 stays hidden until local midnight', async () => {
  // Month 2 is March, as months count from 0. Building the time from local parts keeps the test
  // independent of the machine's time zone.
  const now = jest.spyOn(clock, 'now').mockReturnValue(new Date(2030, 2, 1, 23, 30).getTime());
  await storeDismissal('a');
  expect(await keyValueStore.get('hellobar:dismissed:a')).toBe('2030-03-01');
  // No record was stored for 'b', so it reads as not dismissed.
  expect([await isDismissed('a'), await isDismissed('b')]).toEqual([true, false]);
  // Exactly midnight already counts as the next day, because isDismissed compares with a strict
  // less-than.
  now.mockReturnValue(new Date(2030, 2, 2).getTime());
  expect(await isDismissed('a')).toBe(false);
});

// The second entry lists the expected calls of redirectBlock, and an empty list means that the
// link is ignored.
test.each([
  [{ type: 'norvclub_page' }, [['norv_club', {}, undefined, undefined]]],
  [{ type: 'external_link', value: { link: 'x' } }, [['external_link', {}, '', undefined]]],
  [{ type: 'banner', value: 1 }, []],
])('the link %j', (link, calls) => {
  // Empties the record first, so that the comparison sees only the calls of the current row.
  jest.mocked(redirectBlock).mockClear();
  runHelloBarRedirect(link);
  expect(jest.mocked(redirectBlock).mock.calls).toEqual(calls);
});
