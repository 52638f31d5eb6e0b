import { createHash } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

export const CARDS = join(import.meta.dirname, 'cards');

/** The side in pixels of the image that a listing card requests. */
export const CARD_SIDE = 200;

/** Named by the hash of the drawing. A changed one has no bitmap until scripts/drawCards.ts runs. */
export const cardFile = (svg: string) =>
  join(CARDS, `${createHash('sha1').update(svg).digest('hex').slice(0, 12)}.webp`);

/**
 * Cards get bitmaps, as in production: a browser paints SVG much more slowly, which would distort
 * the scroll benchmark.
 */
export function cardPicture(svg: string): Buffer<ArrayBuffer> | undefined {
  const file = cardFile(svg);
  return existsSync(file) ? readFileSync(file) : undefined;
}
