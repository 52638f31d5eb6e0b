import { type Context, Hono } from 'hono';
import type { CatalogueState } from '../catalogue/state.ts';
import { playerPage } from './player.ts';
import { activeVideos } from './videos.ts';
import { carouselScript, POLYFILL, VIDEO_SCRIPT } from './widget.ts';

const script = (c: Context, source: string) =>
  c.body(source, 200, {
    'content-type': 'text/javascript; charset=utf-8',
    // A script with an integrity hash is fetched with CORS.
    'access-control-allow-origin': '*',
  });

/** The live-commerce service: the scripts of its carousel widget, and its player. */
export function live(state: CatalogueState): Hono {
  return new Hono()
    .get('/cdn/polyfill-2.0.0.js', (c) => script(c, POLYFILL))
    .get('/sdk-ads/video.js', (c) => script(c, VIDEO_SCRIPT))
    .get('/sdk-ads/carousel.js', (c) =>
      script(c, carouselScript(activeVideos(state), new URL(c.req.url).origin)),
    )
    .get('/norv/video/:slug', (c) => {
      const video = activeVideos(state).find(({ slug }) => slug === c.req.param('slug'));
      return video ? c.html(playerPage(video)) : c.text('Vídeo não encontrado', 404);
    });
}
