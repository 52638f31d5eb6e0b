import type { Locator } from '@playwright/test';
import type { Probes } from './probes.ts';
import { type Phone, tap } from './slowPhone.ts';

declare const probes: Probes;

/** Long enough for the last image of the first screen and for the prefetched code. */
const FIRST_LOOK_MS = 7000;
const LOOK_MS = 1500;

/** Reads the measurements collected since the page opened. */
async function readProbes({ page, devTools }: Phone) {
  const noted = await page.evaluate(() => {
    const { largest, shifts, taps, frames, cardsPassed, blankTime } = probes;
    const scripts = performance
      .getEntriesByType('resource')
      .filter(({ name, responseEnd }: any) => name.endsWith('.js') && responseEnd < largest);
    return {
      firstContent: performance.getEntriesByName('first-contentful-paint')[0]!.startTime,
      largestContent: largest,
      scripts: scripts.reduce((sum, { encodedBodySize }: any) => sum + encodedBodySize, 0),
      shifts,
      slowestTap: Math.max(0, ...Object.values(taps)),
      slowFramePercent: (100 * frames.slow) / frames.all,
      cardsPassed,
      blankTime,
    };
  });
  // Collect garbage only after reading: it blocks the page for most of a second and would count as
  // a long frame.
  await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  return { ...noted, memory: usedSize, shift: worstShift(noted.shifts) };
}

/**
 * Cumulative layout shift: the worst window of at most 5 s whose shifts are less than 1 s apart.
 */
function worstShift(shifts: Probes['shifts']): number {
  let [worst, sum, began, last] = [0, 0, -Infinity, -Infinity];
  for (const { at, size } of shifts) {
    if (at - last > 1000 || at - began > 5000) [sum, began] = [0, at];
    [sum, last] = [sum + size, at];
    worst = Math.max(worst, sum);
  }
  return worst;
}

/** Measures every step twice: the first time, and again with warm caches. */
export async function visitShop(phone: Phone) {
  const { page } = phone;
  const button = (name: string) => page.getByRole('button', { name, exact: true });

  async function step(tapped: Locator, shown: string): Promise<number> {
    const time = page.evaluate((text) => probes.untilShown(text), shown);
    await tap(tapped);
    const result = await time;
    await page.waitForTimeout(LOOK_MS);
    return result;
  }

  async function walk() {
    const away = await step(button('Favoritos'), 'favoritos está vazia');
    const home = await step(button('Início'), 'Mais vendidos');
    const listing = await step(button('Notebooks'), 'resultados');
    const product = await step(page.getByRole('link').filter({ hasText: 'R$' }).first(), 'Modelo:');
    await step(button('Voltar'), 'resultados');
    await step(button('Início'), 'Mais vendidos');
    return { tab: Math.max(away, home), listing, product };
  }

  await page.waitForTimeout(FIRST_LOOK_MS);
  const start = await readProbes(phone);
  const first = await walk();
  const again = await walk();
  const { slowestTap, shift } = await readProbes(phone);
  return { start, first, again, slowestTap, shift };
}

export async function visitEmptyApp(phone: Phone) {
  const { page } = phone;
  await page.waitForTimeout(FIRST_LOOK_MS);
  const start = await readProbes(phone);
  await tap(page.getByRole('tab'));
  await page.waitForTimeout(LOOK_MS);
  return { start, slowestTap: (await readProbes(phone)).slowestTap };
}

/** Pixels per second: about five screens. */
const SCROLL_SPEED = 3500;
const CARDS = 1000;
/** On a busy machine the run stops after this time, with fewer cards. */
const LONGEST_SCROLL_MS = 240_000;

export async function scrollListing(phone: Phone) {
  const { page } = phone;
  await tap(page.getByRole('button', { name: 'Notebooks', exact: true }));
  await page.getByText('resultados').waitFor();
  await page.waitForTimeout(LOOK_MS);
  await page.evaluate(() => {
    probes.countFrames();
    probes.watchList();
  });
  const end = Date.now() + LONGEST_SCROLL_MS;
  while (Date.now() < end && (await page.evaluate(() => probes.cardsPassed)) < CARDS) {
    await scrollDown(phone, SCROLL_SPEED);
  }
  return readProbes(phone);
}

/** Pixels per second: about two screens, so that blocks have time to load as they come near. */
const HOME_SCROLL_SPEED = 1400;

/** Scrolls the home until it has stopped growing and its end is reached. */
export async function scrollHome(phone: Phone) {
  const { page } = phone;
  await page.waitForTimeout(FIRST_LOOK_MS);
  const list = await page
    .getByText('Mais vendidos')
    .first()
    .evaluateHandle((title) => {
      let parent: Element = title;
      while (getComputedStyle(parent).overflowY !== 'auto') parent = parent.parentElement!;
      return parent;
    });
  const isAtEnd = () =>
    list.evaluate(({ scrollTop, clientHeight, scrollHeight }) => {
      return scrollTop + clientHeight >= scrollHeight - 1;
    });

  await page.evaluate(() => probes.countFrames());
  const end = Date.now() + LONGEST_SCROLL_MS;
  while (!(await isAtEnd())) {
    if (Date.now() > end) throw new Error('The end of the home was not reached.');
    await scrollDown(phone, HOME_SCROLL_SPEED);
    if (await isAtEnd()) await page.waitForTimeout(LOOK_MS);
  }
  return readProbes(phone);
}

/** Scrolls for one second. */
const scrollDown = ({ devTools }: Phone, speed: number) =>
  devTools.send('Input.synthesizeScrollGesture', {
    x: 180,
    y: 500,
    yDistance: -speed,
    speed,
    // Headless Chromium ignores synthesized touch scrolling, so use the wheel.
    gestureSourceType: 'mouse',
    preventFling: true,
  });
