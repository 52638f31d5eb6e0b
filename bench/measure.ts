import { globSync, statSync, writeFileSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { createSandbox } from '../sandbox/createSandbox.ts';
import { startSize } from '../scripts/webApp.mjs';
import { openOnSlowPhone, type Phone } from './slowPhone.ts';
import { type Figure, judge, table } from './table.ts';
import { scrollListing, visitEmptyApp, visitShop } from './visit.ts';

const SHOP = 'dist';
const EMPTY_APP = '.cache/emptyApp';
const REPORT = '.cache/bench.json';
/** Each visit starts with an empty cache; the median of each figure is reported. */
const VISITS = 3;
const MEGABYTE = 1024 ** 2;

const shop = await createSandbox({ products: 5000, app: SHOP });
const emptyApp = await createSandbox({ app: EMPTY_APP });
const browser = await chromium.launch({ executablePath: process.env.CHROMIUM });

async function visit<Notes>(origin: string, look: (phone: Phone) => Promise<Notes>) {
  const phone = await openOnSlowPhone(browser, origin);
  const notes = await look(phone);
  await phone.page.context().close();
  return notes;
}

const shopVisits: Awaited<ReturnType<typeof visitShop>>[] = [];
const emptyVisits: Awaited<ReturnType<typeof visitEmptyApp>>[] = [];
for (let turn = 1; turn <= VISITS; turn += 1) {
  console.log(`  … visit ${turn} of ${VISITS}`);
  emptyVisits.push(await visit(emptyApp.origin, visitEmptyApp));
  shopVisits.push(await visit(shop.origin, visitShop));
}
console.log('  … scrolling 1000 cards');
const { cardsPassed, longestFrame, blankTime, memory, shift } = await visit(
  shop.origin,
  scrollListing,
);
await Promise.all([browser.close(), shop.close(), emptyApp.close()]);

function middle<Visit>(visits: Visit[], read: (visit: Visit) => number): number {
  return visits.map(read).sort((a, b) => a - b)[Math.floor(visits.length / 2)]!;
}
const ours = (read: (visit: (typeof shopVisits)[0]) => number) => middle(shopVisits, read);
const both = (read: (visit: (typeof emptyVisits)[0]) => number): [shop: number, empty: number] => [
  middle(shopVisits, read),
  middle(emptyVisits, read),
];

const worstShift = Math.max(
  shift,
  ours((visit) => visit.shift),
);

const androidSize = (folder: string) =>
  globSync(`${folder}/**/*.hbc`).reduce((sum, file) => sum + statSync(file).size, 0) / MEGABYTE;

const figures: Figure[] = [
  ['JavaScript at start, gzip', 'KB', startSize(SHOP), startSize(EMPTY_APP), 350],
  ['  sent until the largest content', 'KB', ...both(({ start }) => start.scripts / 1024)],
  ['First content', 'ms', ...both(({ start }) => start.firstContent)],
  ['Largest content', 'ms', ...both(({ start }) => start.largestContent), { timesEmptyApp: 1.6 }],
  ['Slowest answer to a tap', 'ms', ...both(({ slowestTap }) => slowestTap), 100],
  ['Change of tab', 'ms', ours(({ again }) => again.tab), undefined, 200],
  ['  to a new one', 'ms', ours(({ first }) => first.tab), undefined, 200],
  ['Opening a product seen before', 'ms', ours(({ again }) => again.product), undefined, 200],
  ['  a new one', 'ms', ours(({ first }) => first.product)],
  ['Opening a listing seen before', 'ms', ours(({ again }) => again.listing)],
  ['  a new one', 'ms', ours(({ first }) => first.listing)],
  [`Longest frame over ${cardsPassed} cards`, 'ms', longestFrame, undefined, 100],
  ['  blank time', 'ms', blankTime],
  ['Memory at start', 'MB', ...both(({ start }) => start.memory / MEGABYTE)],
  ['  after the cards', 'MB', memory / MEGABYTE],
  ['Layout shift', '', worstShift, undefined, 0.05],
  ['Android bundle', 'MB', androidSize('dist-android'), androidSize(EMPTY_APP)],
];

const judged = figures.map(judge);
writeFileSync(REPORT, JSON.stringify(judged, null, 2));
console.log(`\n${table(judged)}\n\nThe same stands in ${REPORT}.`);
