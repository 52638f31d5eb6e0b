/*
 * Holds the browser scripts of the carousel as text. `carouselScript` writes the videos and the
 * origin into the script when it is built, while the escaped placeholders are left for the browser
 * to fill for each card. A click on a card calls `streamshopEmit`, which `VIDEO_SCRIPT` defines,
 * or `openStreamShopLive`, which the page has to provide by then. The element stays empty unless
 * its attribute names the store; `slugs-video` narrows the videos but does not change their order.
 */
import type { LiveVideo } from './videos.ts';

/** Stands in for the Web Components polyfill. Its hash is STREAMSHOP_POLYFILL_INTEGRITY. */
export const POLYFILL = 'window.WebComponents = { ready: true };\n';

/** The widget's events. Each one reaches the listeners of its name and those of "*". */
export const VIDEO_SCRIPT = `{
  const listeners = [];
  window.streamshopListener = (name, listener) => listeners.push({ name, listener });
  window.streamshopEmit = (action, data) => listeners
    .filter(({ name }) => name === action || name === '*')
    .forEach(({ listener }) => listener({ action, data }));
}`;

/**
 * The variables are set on the element itself and inherited into its shadow root. This text ends
 * up inside a template literal of the generated script, so a backtick or a backslash in it would
 * be read as script there. The lower padding of `.watch` keeps its content clear of the `.add`
 * button laid over it: 12px offset and 34px height take 46px of the 56px.
 */
const STYLE = `
  .swiper-ads-wrapper { display: flex; gap: var(--gap); height: 100%; overflow: auto hidden;
    scrollbar-width: thin; font-family: sans-serif }
  article { position: relative; flex: none; width: var(--videos-width); align-self: start;
    aspect-ratio: var(--aspect-ratio); border-radius: var(--border-radius); overflow: hidden }
  button { border: 0; cursor: pointer; font: 600 14px sans-serif }
  .watch { width: 100%; height: 100%; padding: 12px 12px 56px; color: #fff; background: none;
    display: flex; flex-direction: column; justify-content: space-between; outline-offset: -3px }
  .watch::after { content: ''; align-self: center; border: 12px solid transparent;
    border-left: 20px solid #fff; border-right: 0 }
  img { width: 100%; aspect-ratio: 1; object-fit: contain; border-radius: 12px }
  .add { position: absolute; inset: auto 12px 12px; height: 34px; border-radius: 17px;
    color: #222; background: #fff }`;

/** Defines the element that the app's carousel page contains. */
export const carouselScript = (videos: LiveVideo[], origin: string) => `
customElements.define('liveshop-ads-carousel', class extends HTMLElement {
  connectedCallback() {
    if (this.getAttribute('use-active-videos-from') !== 'norv') return;
    for (const name of ['gap', 'videos-width', 'aspect-ratio', 'border-radius']) {
      this.style.setProperty('--' + name, this.getAttribute(name));
    }
    const root = this.attachShadow({ mode: 'open' });
    root.innerHTML = \`<style>${STYLE}</style><div class="swiper-ads-wrapper"></div>\`;
    const slugs = this.getAttribute('slugs-video')?.split(',');
    for (const { slug, title, colour, product } of ${JSON.stringify(videos)}) {
      if (slugs && !slugs.includes(slug)) continue;
      const card = root.lastChild.appendChild(document.createElement('article'));
      card.style.background = colour;
      card.innerHTML = \`
        <button class="watch" aria-label="Assistir: \${title}">\${title}
          <img alt="" src="${origin}/arquivos/ids/\${product.productId}0-300-300/quadro.svg"></button>
        <button class="add" aria-label="Adicionar: \${title}">Adicionar</button>\`;
      card.querySelector('.watch').onclick = () =>
        openStreamShopLive('${origin}/live/norv/video/' + slug);
      card.querySelector('.add').onclick = () => streamshopEmit('addProductToCart', { product });
    }
  }
});`;
