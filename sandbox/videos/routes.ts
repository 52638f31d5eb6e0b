/*
 * Answers a product's video addresses with its still pictures. The thumbnail address redirects to
 * the picture of view 0, and the player is a page that fades through all views with CSS alone.
 */
import { Hono } from 'hono';
import { VIEWS } from '../catalogue/data/catalogue.ts';

/**
 * A stand-in for the video service: "/vi/{id}/…" is the thumbnail and "/embed/{id}" the player, a
 * slide show of the product's pictures.
 */
export function videos(): Hono {
  return new Hono()
    .get('/vi/:id/:size', (c) =>
      c.redirect(`/arquivos/ids/${c.req.param('id')}0-480-360/quadro.svg`),
    )
    .get('/v/:id', (c) => c.redirect(`/videos/embed/${c.req.param('id')}`))
    .get('/embed/:id', (c) => {
      // Only the leading digits reach the page's HTML: "12-x" becomes 12, and an id that starts
      // otherwise gives a 404.
      const id = /^\d+/.exec(c.req.param('id'))?.[0];
      return id ? c.html(player(id)) : c.notFound();
    });
}

/**
 * Seconds between the starts of two pictures. With four views a cycle lasts 12 seconds and a
 * picture begins to fade at 25%, just as the next one starts; other counts need other keyframe
 * percentages.
 */
const SECONDS = 3;

const player = (productId: string) => `<!doctype html>
<html lang="pt-BR">
  <meta name="viewport" content="width=device-width" />
  <title>Produto por todos os lados</title>
  <style>
    body { margin: 0; height: 100vh; background: radial-gradient(#fff, #dfe5ec); overflow: hidden }
    img { position: absolute; inset: 0; width: 100%; height: 100%; object-fit: contain; opacity: 0;
      animation: turn ${VIEWS * SECONDS}s infinite }
    @keyframes turn {
      0% { opacity: 0; transform: scale(0.92) }
      6%, 25% { opacity: 1 }
      31%, 100% { opacity: 0; transform: scale(1.08) }
    }
  </style>
  ${Array.from(
    { length: VIEWS },
    (_, view) =>
      `<img alt="" src="/arquivos/ids/${productId}${view}-800-800/quadro.svg" style="animation-delay: ${view * SECONDS}s" />`,
  ).join('\n  ')}
</html>`;
