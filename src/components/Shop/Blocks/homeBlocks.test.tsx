/*
 * Renders home blocks through `BlockRow` and the real `homeBlocks` table, then checks what is
 * visible, what a press passes on and what happens as time runs. The flash offer is tested both as
 * a component and through its hook, with the sandbox holding, delaying or failing the reply.
 * `redirectBlock` is mocked, so a press leaves a recorded call instead of a navigation. Times are
 * given relative to the clock, which `advanceClock` moves on.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { SWRConfig } from 'swr';
import { advanceClock } from '../../../../test/advanceClock';
import { settled } from '../../../../test/settled';
import { BlockRow } from './BlockRow';
import { homeBlocks } from './homeBlocks';
import { LightningOffer, useFlashOffer } from './LightningOffer';
import { isInTimeWindow } from './ShowcaseCountdown/isInTimeWindow';
import { redirectBlock } from '@/contexts/ContentRedirect/redirectBlock';
import { keyValueStore } from '@/platform/keyValueStore';
import type { ContentBlock } from '@/services/content/contentBlocks';
import { loadFlashOffer } from '@/stores/useLastFlashOffer';
import { clock } from '@/utils/clock';
import { PAGE_CONTENT_ENUM } from '@/utils/pageContent';

jest.mock('@/contexts/ContentRedirect/redirectBlock');
afterEach(() => jest.restoreAllMocks());

const DAY = 86_400_000;
/**
 * Relative to the moment of the call. The `test.each` tables are built while the tests are being
 * collected, so their times count from then and not from the start of the test that uses them.
 */
const inMs = (ms: number) => new Date(clock.now() + ms).toJSON();

/**
 * The new SWR cache for each render keeps replies of one test out of the next. The blocks need the
 * navigation container for their links.
 */
async function show(content: ReactElement) {
  await render(
    <SWRConfig value={{ provider: () => new Map() }}>
      <NavigationContainer>{content}</NavigationContainer>
    </SWRConfig>,
  );
  await settled();
}
const showBlock = (block: ContentBlock) =>
  show(<BlockRow table={homeBlocks} section="Home" block={block} theme="light" />);
const timer = () => screen.getByRole('timer');

test('the home has a row for every block type but those of content pages', () => {
  // A type added to the enum without a row in the table appears here and fails the test until it
  // gets a row or is listed below.
  const missing = Object.values(PAGE_CONTENT_ENUM).filter((type) => !homeBlocks[type]);
  // `homeRows` turns a timed showcase into a countdown showcase.
  expect(missing).toEqual([
    'banner',
    'html_text',
    'content_cards',
    'content_box',
    'timed_showcase',
  ]);
});

// A blank start counts as none, so with `hasTimer: false` the block is open without dates; an end
// without a start still closes it. An empty product list closes it too. The title shows the case's
// index because the times differ on each run.
test.each([
  [{ startTime: inMs(-DAY), endTime: inMs(DAY) }, true],
  [{ hasTimer: false, startTime: ' ' }, true],
  [{}, false],
  [{ hasTimer: false, productsId: [] }, false],
  [{ hasTimer: false, endTime: inMs(DAY) }, false],
  [{ startTime: inMs(DAY), endTime: inMs(2 * DAY) }, false],
  [{ startTime: 'ontem', endTime: inMs(DAY) }, false],
])('time window %#', (block, isOpen) => {
  expect(isInTimeWindow({ productsId: '1', ...block })).toBe(isOpen);
});

/**
 * A function, so the two minutes start when a test asks for them and not when the table is built.
 */
const period = () => ({ title: 'Gamer', startTime: inMs(-DAY), endTime: inMs(120_000) });

test.each([
  [{ type: 'showcase_countdown', productsId: ['101000', ''] }, 'disappears'],
  [{ type: 'timer' }, 'stays'],
  [{ type: 'hello_bar', showTimer: true }, 'stays'],
  [{ type: 'hello_bar', layout: 'countdown', onExpire: 'hide' }, 'disappears'],
])('the countdown of %j re-renders only itself, and the block %s at zero', async (block, end) => {
  await showBlock({ ...block, ...period(), endsAt: inMs(120_000) } as ContentBlock);
  // The style is a new array whenever the title renders.
  const { style } = (await screen.findByText('Gamer')).props;
  // The label holds the remaining time, so a change in it proves that the countdown ran while the
  // title stayed untouched.
  const before = timer().props['aria-label'];
  await advanceClock(3000);
  expect(timer().props['aria-label']).not.toBe(before);
  expect(screen.getByText('Gamer').props.style).toBe(style);

  // With the 3 seconds above, this goes 3 seconds past the end of the 120-second period.
  await advanceClock(120_000);
  await settled(400);
  // `\D+` skips the unit names, so the four numbers must all be 00 and not negative.
  if (end === 'stays') expect(timer()).toHaveTextContent(/^00\D+00\D+00\D+00SEG$/);
  else expect(screen.queryByText('Gamer')).toBeNull();
});

test('a timer without a start shows zeros, and one without a link value is no link', async () => {
  // The end is a day ahead, so the table's check for a finished timer lets the block through, and
  // the zeros come from the missing start alone.
  await showBlock({ type: 'timer', endTime: inMs(DAY), redirect: { type: 'collection' } });
  expect(timer()).toHaveTextContent('00DIAS00HORAS00MIN00SEG');
  expect(screen.queryByRole('link')).toBeNull();
});

test('an image block passes a link value that is a record on unchanged', async () => {
  const value = { id: '290' };
  await showBlock({ type: 'image_p', content: { redirect: { type: 'collection', value } } });
  await fireEvent.press(screen.getByRole('link'));
  expect(redirectBlock).toHaveBeenLastCalledWith('collection', {}, value, expect.anything());
});

test('an advantage card is left out after its last day', async () => {
  // Text and validity are the same, so the rendered text names the cards that are left. The first
  // date is past. The second is not in the year-first form and does not count as expired, and the
  // third lies ahead although its month and day have one digit.
  const items = ['2020-03-10', '10/03/2020', '2999-1-1'].map((text) => ({ text, validity: text }));
  await showBlock({ type: 'advantage_cards', items });
  expect(screen.root).toHaveTextContent('10/03/20202999-1-1');
});

test('a hello bar whose dismissal record cannot be read is hidden', async () => {
  // Without the record it is unknown whether the bar was dismissed, and hiding it is the chosen
  // result.
  jest.spyOn(keyValueStore, 'get').mockRejectedValue(new Error('Refused'));
  await showBlock({ type: 'hello_bar', title: 'Aviso' });
  expect(screen.queryByText('Aviso')).toBeNull();
});

describe('the flash offer', () => {
  // The second image has no settings at all, so the offer must cope with bare entries. `settings`
  // come last and can override the end date or the display flag.
  const offer = (settings: object) => (
    <LightningOffer
      offer={{ images: [{ endDate: inMs(60_000), displayOnAllPage: true, ...settings }, {}] }}
    />
  );
  const slide = () => screen.queryByLabelText('Oferta relâmpago, imagem 1');

  test.each([{ displayOnAllPage: false }, { endDate: inMs(-1) }])(
    'is hidden by %j',
    async (why) => {
      await show(offer(why));
      expect(slide()).toBeNull();
    },
  );

  test('follows its link without a product list, counts down and ends', async () => {
    await show(offer({ counterShow: true, typeBanner: 'norv_club' }));
    // Fails here if the slide is absent, so the checks below always concern a visible offer.
    await fireEvent.press(slide()!);
    expect(jest.mocked(redirectBlock).mock.lastCall?.[0]).toBe('norv_club');
    // 59 of the 60 seconds are left, so days, hours and minutes are 00 and only the seconds vary.
    await advanceClock(1000);
    expect(screen.getByText('Termina em 00 dias')).toBeTruthy();
    expect(screen.getByText(/00h00m\d\ds/)).toBeTruthy();
    await advanceClock(60_000);
    expect(slide()).toBeNull();
  });

  test('is awaited for a moment, and one that arrives later moves no visible list', async () => {
    // Holds the reply until `release`, so the wait below ends by time and not by an answer.
    const response = sandbox.hold('/home/active');
    const offer = await renderHook(useFlashOffer, { initialProps: false });
    await offer.rerender(true);
    expect(offer.result.current.isPending).toBe(true);
    // After half a second the list may appear without the offer.
    await advanceClock(500);
    expect(offer.result.current.isPending).toBe(false);
    response.release();
    await act(settled);
    // The reply has arrived by now, but this hook keeps its decision, since adding the offer would
    // push the visible rows down.
    expect(offer.result.current.offer).toBeUndefined();
    // A hook mounted afterwards gets the offer that arrived too late for the first one.
    const next = await renderHook(useFlashOffer, { initialProps: true });
    expect(next.result.current.offer?.images).toHaveLength(3);
  });

  test.each([{ delay: 100 }, { status: 500 }])(
    'stays in a list whose own request gives %j',
    async (fault) => {
      // Puts an offer in the store before the fault is set, so the hook has an earlier result to
      // fall back on when its own request is slow or fails.
      await loadFlashOffer();
      sandbox.fault('/home/active', fault);
      const offer = await renderHook(useFlashOffer, { initialProps: false });
      await advanceClock(500);
      await settled();
      await offer.rerender(true);
      expect(offer.result.current.offer?.images).toHaveLength(3);
    },
  );
});
