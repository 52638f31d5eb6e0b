/**
 * Draws the sandbox's products as the small bitmaps that a listing shows. To be run when a drawing
 * in sandbox/pictures or a look in sandbox/catalogue/data/lines has changed:
 *
 *   node scripts/drawCards.ts
 */
import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { square } from '../sandbox/pictures/routes.ts';
import { createProducts } from '../sandbox/catalogue/data/catalogue.ts';
import { CARD_SIDE, cardFile, CARDS } from '../sandbox/pictures/cardPictures.ts';
import { findBrowser } from './browser.mjs';

const QUALITY = 0.7;

/** Runs in a page: the drawing as a WebP, in base64. */
async function paint({ svg, side, quality }: { svg: string; side: number; quality: number }) {
  const picture = new Image(side, side);
  picture.src = `data:image/svg+xml,${encodeURIComponent(svg)}`;
  await picture.decode();
  const canvas = Object.assign(document.createElement('canvas'), { width: side, height: side });
  canvas.getContext('2d')!.drawImage(picture, 0, 0, side, side);
  return canvas.toDataURL('image/webp', quality).split(',')[1]!;
}

const drawings = new Map(
  createProducts().map(({ productId }) => {
    const { width, height, body } = square(`${productId}0`)!;
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${body}</svg>`;
    return [cardFile(body), svg];
  }),
);

rmSync(CARDS, { recursive: true, force: true });
mkdirSync(CARDS);
const browser = await chromium.launch({ executablePath: await findBrowser() });
const page = await browser.newPage();
for (const [file, svg] of drawings) {
  const picture = await page.evaluate(paint, { svg, side: CARD_SIDE, quality: QUALITY });
  writeFileSync(file, picture, 'base64');
}
await browser.close();
console.log(`${drawings.size} pictures`);
