/*
 * Compares the built shop with a nearly empty app on the same throttled phone, so that what the
 * frameworks cost by themselves can be told apart from what the shop adds. It runs from top to
 * bottom: two sandboxes and one browser start, the visits run one at a time, everything closes,
 * and only then are the figures computed from the collected notes and the bundles on disk. Both
 * apps must already be built into the folders named below.
 */
import { globSync, statSync, writeFileSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { createSandbox } from '../sandbox/createSandbox.ts';
import { startSize } from '../scripts/webApp.mjs';
import { openOnSlowPhone, type Phone } from './slowPhone.ts';
import { type Figure, judge, table } from './table.ts';
import { scrollHome, scrollListing, visitEmptyApp, visitShop } from './visit.ts';

const SHOP = 'dist';
const EMPTY_APP = '.cache/emptyApp';
const ANDROID = 'dist-android';
const EMPTY_ANDROID = '.cache/emptyAndroidApp';
const REPORT = '.cache/bench.json';
/** Each visit starts with an empty cache; the median of each figure is reported. */
const VISITS = 3;
const MEGABYTE = 1024 ** 2;

const shop = await createSandbox({ products: 5000, app: SHOP });
const emptyApp = await createSandbox({ app: EMPTY_APP });
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });

/**
 * Opens a fresh browser context for each call, so no cache or storage carries over, and closes it
 * only after `look` has read its figures from the page.
 */
async function visit<Notes>(origin: string, look: (phone: Phone) => Promise<Notes>) {
  const phone = await openOnSlowPhone(browser, origin);
  const notes = await look(phone);
  await phone.page.context().close();
  return notes;
}

const shopVisits: Awaited<ReturnType<typeof visitShop>>[] = [];
const emptyVisits: Awaited<ReturnType<typeof visitEmptyApp>>[] = [];
// The two apps take turns, so a slow spell of the machine affects both, and two pages never
// compete for the processor.
for (let turn = 1; turn <= VISITS; turn += 1) {
  console.log(`  … visit ${turn} of ${VISITS}`);
  emptyVisits.push(await visit(emptyApp.origin, visitEmptyApp));
  shopVisits.push(await visit(shop.origin, visitShop));
}
console.log('  … scrolling 1000 cards');
const listing = await visit(shop.origin, scrollListing);
console.log('  … scrolling the home');
const home = await visit(shop.origin, scrollHome);
await Promise.all([browser.close(), shop.close(), emptyApp.close()]);

/**
 * Sorts the copy that `map` makes, so the visits keep their order. With three visits it takes
 * index 1: 900, 1200 and 1000 give 1000.
 */
function median<Visit>(visits: Visit[], read: (visit: Visit) => number): number {
  return visits.map(read).sort((a, b) => a - b)[Math.floor(visits.length / 2)]!;
}
const ours = (read: (visit: (typeof shopVisits)[0]) => number) => median(shopVisits, read);
/**
 * Fills the shop and empty-app columns of a `Figure`, so `read` may use only what both kinds of
 * visit return.
 */
const both = (read: (visit: (typeof emptyVisits)[0]) => number): [shop: number, empty: number] => [
  median(shopVisits, read),
  median(emptyVisits, read),
];

const worstShift = Math.max(
  listing.shift,
  home.shift,
  ours((visit) => visit.shift),
);

/**
 * Adds up the Hermes bundles in a folder. A folder without any gives 0, for which `judge` computes
 * no ratio.
 */
const androidSize = (folder: string) =>
  globSync(`${folder}/**/*.hbc`).reduce((sum, file) => sum + statSync(file).size, 0) / MEGABYTE;

// The empty app has nothing to navigate to, so every step is compared with its one tap.
const emptyTap = median(emptyVisits, ({ slowestTap }) => slowestTap);

/**
 * The position in a row decides its meaning: a limit must come fifth, which is why the layout
 * shift has an explicit `undefined` before its 0.05. Rows without a limit are reported but not
 * judged.
 */
const figures: Figure[] = [
  ['JavaScript at start, gzip', 'KB', startSize(SHOP), startSize(EMPTY_APP), 300],
  ['  sent until the largest content', 'KB', ...both(({ start }) => start.scripts / 1024)],
  ['First content', 'ms', ...both(({ start }) => start.firstContent)],
  ['Largest content', 'ms', ...both(({ start }) => start.largestContent), { timesEmptyApp: 1.5 }],
  ['Slowest tap', 'ms', ours(({ slowestTap }) => slowestTap), emptyTap, { timesEmptyApp: 2.4 }],
  ['Change of tab', 'ms', ours(({ again }) => again.tab), emptyTap, { timesEmptyApp: 2.5 }],
  ['  to a new one', 'ms', ours(({ first }) => first.tab), emptyTap],
  [
    'Opening a product seen before',
    'ms',
    ours(({ again }) => again.product),
    emptyTap,
    { timesEmptyApp: 4 },
  ],
  ['  a new one', 'ms', ours(({ first }) => first.product), emptyTap],
  ['Opening a listing seen before', 'ms', ours(({ again }) => again.listing), emptyTap],
  ['  a new one', 'ms', ours(({ first }) => first.listing), emptyTap],
  [`Frames over 50 ms, ${listing.cardsPassed} cards`, '%', listing.slowFramePercent],
  ['  blank time', 'ms', listing.blankTime],
  ['Frames over 50 ms, the whole home', '%', home.slowFramePercent],
  ['Memory at start', 'MB', ...both(({ start }) => start.memory / MEGABYTE)],
  ['  after the cards', 'MB', listing.memory / MEGABYTE],
  ['Layout shift', '', worstShift, undefined, 0.05],
  ['Android bundle', 'MB', androidSize(ANDROID), androidSize(EMPTY_ANDROID)],
];

const judged = figures.map(judge);
writeFileSync(REPORT, JSON.stringify(judged, null, 2));
console.log(`\n${table(judged)}\n\nAlso written to ${REPORT}.`);
