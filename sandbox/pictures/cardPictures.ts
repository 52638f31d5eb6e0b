import { createHash } from 'node:crypto';
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';

export const CARDS = join(import.meta.dirname, 'cards');

/** The side of the square that a card of a listing asks for. */
export const CARD_SIDE = 200;

/** Named by what is drawn: a drawing that was changed since has no picture here. */
export const cardFile = (svg: string) =>
  join(CARDS, `${createHash('sha1').update(svg).digest('hex').slice(0, 12)}.webp`);

/**
 * A shop's pictures are bitmaps, which a browser draws in a fraction of the time that it takes for
 * a drawing. A list is scrolled as in the shop only with these.
 */
export function cardPicture(svg: string): Buffer<ArrayBuffer> | undefined {
  const file = cardFile(svg);
  return existsSync(file) ? readFileSync(file) : undefined;
}
