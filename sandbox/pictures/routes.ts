import { Hono } from 'hono';
import { campaignPicture } from './campaigns.ts';
import { CARD_SIDE, cardPicture } from './cardPictures.ts';
import { productScene } from './product.ts';

/** The platform's picture server: "/arquivos/ids/1010000-300-auto/nome.svg" draws to that size. */
export function pictures(): Hono {
  return new Hono().get('/ids/:id/:name?', (c) => {
    const [, id, width = 'auto', height = 'auto'] =
      /^(\d+)(?:-(\d+|auto)-(\d+|auto))?$/.exec(c.req.param('id')) ?? [];
    const drawing = id && (campaignPicture(id) ?? square(id));
    if (!drawing) return c.notFound();
    const [wide, high] = sized(
      drawing.width / drawing.height,
      Number(width),
      Number(height),
      drawing.width,
    );
    const isCard = wide === CARD_SIDE && high === CARD_SIDE;
    const card = isCard && cardPicture(drawing.body);
    if (card) return c.body(card, 200, { 'content-type': 'image/webp', ...KEPT });
    // A picture that the app stretches must stretch as a photo does. One asked for with both sides is
    // padded instead.
    const ratio = width === 'auto' || height === 'auto' ? 'none' : 'xMidYMid';
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${wide}" height="${high}" preserveAspectRatio="${ratio}" viewBox="0 0 ${drawing.width} ${drawing.height}">${drawing.body}</svg>`;
    return c.body(svg, 200, { 'content-type': 'image/svg+xml', ...KEPT });
  });
}

const KEPT = { 'cache-control': 'public, max-age=31536000, immutable' };
const SIDE = 1000;

/** A product image as a square SVG. */
export function square(imageId: string) {
  const scene = productScene(imageId);
  return scene && { width: SIDE, height: SIDE, body: scene.svg(SIDE, SIDE) };
}

/** A missing side follows from the aspect ratio; without both, the natural size is used. */
function sized(aspect: number, width: number, height: number, own: number): [number, number] {
  if (width && height) return [width, height];
  if (height) return [Math.round(height * aspect), height];
  const wide = width || own;
  return [wide, Math.round(wide / aspect)];
}
