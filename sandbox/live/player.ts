/*
 * Builds the whole player page as one HTML string from a video and its product; name, price and
 * message contents are fixed when the page is built. The buttons post messages only if the page
 * was opened with `usePostMessage=true`, otherwise a click does nothing. The cart message carries
 * the product with quantity 1, the share message the title and slug, and the checkout message no
 * data.
 */
import { VIEWS } from '../catalogue/data/catalogue.ts';
import type { LiveVideo } from './videos.ts';

/**
 * Time between the starts of two pictures. The keyframes show a picture until 25% of the cycle,
 * which equals this time only with four views: 25% of 4 × 3 s is 3 s. The fade-out from 25% to 29%
 * then overlaps the next picture's fade-in from 0% to 4%, so a change of `VIEWS` needs new
 * percentages.
 */
const SECONDS = 3;

/**
 * The full-screen player: a slide show in place of the video. It posts its actions to its parent,
 * which in a phone's web view is the page itself.
 */
export const playerPage = ({ slug, title, colour, product }: LiveVideo) => `<!doctype html>
<html lang="pt-BR">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${title}</title>
<style>
  body { margin: 0; height: 100vh; display: flex; flex-direction: column; overflow: hidden;
    color: #fff; background: ${colour}; font-family: sans-serif }
  h1 { margin: 24px 20px; font-size: 22px }
  main { flex: 1; display: grid; place-items: center; min-height: 0 }
  img { grid-area: 1 / 1; width: min(80vw, 45vh); border-radius: 20px; opacity: 0;
    animation: show ${VIEWS * SECONDS}s infinite }
  @keyframes show { 0% { opacity: 0 } 4%, 25% { opacity: 1 } 29%, 100% { opacity: 0; scale: 1.08 } }
  footer { display: grid; grid-template-columns: 1fr 1fr; gap: 8px; margin: 16px; padding: 16px;
    border-radius: 16px; color: #222; background: #fff }
  p, #add { grid-column: span 2; margin: 0 }
  button { height: 44px; border: 1px solid #4a7c10; border-radius: 8px; color: #4a7c10;
    background: #fff; font: 600 14px sans-serif; cursor: pointer }
  #add { color: #fff; background: #4a7c10 }
</style>
<h1>${title}</h1>
<main>${Array.from(
  { length: VIEWS },
  (_, view) =>
    `<img alt="" src="/arquivos/ids/${product.productId}${view}-600-600/quadro.svg" style="animation-delay: ${view * SECONDS}s">`,
).join('')}</main>
<footer>
  <p>${product.name}</p>
  <p><b>${product.price.toLocaleString('pt-BR', { style: 'currency', currency: 'BRL' })}</b></p>
  <button id="add">Adicionar ao carrinho</button>
  <button id="share">Compartilhar</button>
  <button id="checkout">Finalizar compra</button>
</footer>
<script>
  const usesMessages = new URLSearchParams(location.search).get('usePostMessage') === 'true';
  const sendOnClick = (id, action, data) => document.getElementById(id).onclick = () =>
    usesMessages && parent.postMessage({ from: 'STREAMSHOP', action, data }, '*');
  sendOnClick('add', 'addToCart', ${JSON.stringify({ cartItem: { product, quantity: 1 } })});
  sendOnClick('share', 'shareVideo', ${JSON.stringify({ title, storeSlug: 'norv', slug })});
  sendOnClick('checkout', 'checkout');
</script>
</html>`;
