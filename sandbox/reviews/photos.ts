import { Hono } from 'hono';
import { square } from '../pictures/routes.ts';
import { photoLink, PHOTOS_PATH } from './data/reviews.ts';
import type { ReviewsState } from './state.ts';

const isByte = (value: number) => Number.isInteger(value) && value >= 0 && value <= 255;

/** Stores a review photo. A second upload under the same name replaces the first. */
export const photoUpload = (state: ReviewsState): Hono =>
  new Hono().post('/images/:name{[\\w-]+}', async (c) => {
    const { blob } = await c.req.json<{ blob: unknown }>();
    if (!Array.isArray(blob) || !blob.length || !blob.every(isByte)) {
      return c.json({ message: 'Invalid blob' }, 400);
    }
    state.reviews.photos.set(c.req.param('name'), Uint8Array.from(blob));
    return c.json({ link: photoLink(c.req.param('name')) });
  });

/** Serves the uploaded photos and those of the generated reviews. It needs no token. */
export const reviewPhotos = (state: ReviewsState): Hono =>
  new Hono().get(`${PHOTOS_PATH}/:file{.+\\.jpg}`, (c) => {
    const name = c.req.param('file').slice(0, -'.jpg'.length);
    const uploaded = state.reviews.photos.get(name);
    if (uploaded) return c.body(uploaded, 200, { 'content-type': 'image/jpeg' });
    const drawn = drawnPhoto(name);
    return drawn ? c.body(drawn, 200, { 'content-type': 'image/svg+xml' }) : c.notFound();
  });

const ROOMS = [
  ['#e9dfd0', '#b98d5f'],
  ['#d5e0e6', '#8c7a6b'],
  ['#dfe6d6', '#c9b28f'],
  ['#e6dcdf', '#6f6a68'],
];

/** The product on a table in front of a wall. */
function drawnPhoto(name: string): string | undefined {
  const [, imageId = '', place] = /^produto-(\d+)-(\d+)$/.exec(name) ?? [];
  const product = square(imageId);
  if (!product) return undefined;
  const [wall, table] = ROOMS[Math.floor(Number(place) / 2) % ROOMS.length]!;
  return `<svg xmlns="http://www.w3.org/2000/svg" width="750" height="1000" viewBox="0 0 1000 1333"><rect width="1000" height="1333" fill="${wall}"/><rect y="760" width="1000" height="573" fill="${table}"/><g transform="translate(0 166)">${product.body}</g></svg>`;
}
