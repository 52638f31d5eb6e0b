import { CART_URL } from './liveUrls';
import { buildSettings } from '@/config/environmentConstants';

export interface CarouselOptions {
  theme: string;
  paddingH: number;
  aspectRatio: string;
  videosWidthPx: number;
  gapPx: number;
  borderRadiusPx: number;
  useActiveVideosFrom: string;
  slugs?: string[];
  hml?: boolean;
}

export function carouselHeight({ aspectRatio, videosWidthPx }: CarouselOptions): number {
  const factor = aspectRatio === '9/16' ? 16 / 9 : aspectRatio === '16/9' ? 9 / 16 : 1;
  return Math.round(videosWidthPx * factor + 16);
}

const escapeHtml = (text: string) => text.replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/** The page that hosts the service's widget and passes its events to the app. */
export function carouselPage(options: CarouselOptions): string {
  const height = `${carouselHeight(options)}px`;
  const attributes = Object.entries({
    theme: options.theme,
    width: '100%',
    height,
    'aspect-ratio': options.aspectRatio,
    'videos-width': `${options.videosWidthPx}px`,
    gap: `${options.gapPx}px`,
    'border-radius': `${options.borderRadiusPx}px`,
    'use-post-message': 'true',
    hml: options.hml && 'true',
    'use-active-videos-from': options.useActiveVideosFrom,
    'slugs-video': options.slugs?.join(','),
  }).flatMap(([name, value]) => (value ? `${name}="${escapeHtml(String(value))}"` : []));

  return `<!doctype html>
<html lang="pt-BR">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>Vídeos</title>
<style>
  html, body { margin: 0; overflow: hidden; background: transparent }
  liveshop-ads-carousel { display: block; width: 100%; height: ${height} }
</style>
<liveshop-ads-carousel ${attributes.join(' ')}></liveshop-ads-carousel>
<script>
  function sendToApp(type, info) {
    try {
      window.ReactNativeWebView.postMessage(JSON.stringify({ __streamshop__: true, type, info }));
    } catch {}
  }
  function openStreamShopLive(url) {
    sendToApp('OPEN_FULLSCREEN_URL', { url });
    return false;
  }
</script>
<script src="${escapeHtml(buildSettings.STREAMSHOP_POLYFILL_URL)}"
  integrity="${buildSettings.STREAMSHOP_POLYFILL_INTEGRITY}" crossorigin="anonymous"></script>
<script src="${escapeHtml(buildSettings.STREAMSHOP_VIDEO_SCRIPT_URL)}"></script>
<script src="${escapeHtml(buildSettings.STREAMSHOP_CAROUSEL_SCRIPT_URL)}"></script>
<script>${bridgeScript(Number(options.paddingH))}</script>
</html>`;
}

const bridgeScript = (paddingH: number) => `(() => {
  const widget = document.querySelector('liveshop-ads-carousel');
  let attempts = 0;
  const insetTimer = setInterval(() => {
    const row = widget.shadowRoot?.querySelector('.swiper-ads-wrapper');
    if (row || ++attempts >= 100) clearInterval(insetTimer);
    if (!row) return;
    const padding = '${paddingH}px';
    Object.assign(row.style, {
      paddingLeft: padding, paddingRight: padding, boxSizing: 'border-box', borderRadius: '0',
    });
  }, 100);

  setTimeout(() => {
    const children = widget.shadowRoot?.childNodes.length;
    if (children) sendToApp('MOUNTED', { children });
    else sendToApp('EMPTY', {});
  }, 3000);

  if (typeof streamshopListener !== 'function') return;
  streamshopListener('addProductToCart', (event) => sendToApp('addProductToCart', event));
  streamshopListener('checkout', (event) => sendToApp('checkout', event));
  streamshopListener('*', (event) => sendToApp('EVENT', event));
})();`;

const TOUCH_TARGETS = 'button, a, [role="button"], [onclick], [data-action]';
const TOUCH_STYLE = {
  'touch-action': 'manipulation',
  '-webkit-tap-highlight-color': 'transparent',
  '-webkit-touch-callout': 'none',
  '-webkit-user-select': 'none',
  'user-select': 'none',
};

/**
 * Runs in every page of the player on a phone. It relays the messages that the service posts inside
 * the page, and only those: a frame of another site could otherwise add to the cart.
 */
export const PLAYER_SCRIPT = `(() => {
  const service = new URL(${JSON.stringify(buildSettings.STREAMSHOP_WEB_URL)});
  window.open = () => null;

  document.addEventListener('click', (event) => {
    if (!${CART_URL}.test(event.target.closest?.('a')?.href ?? '')) return;
    event.preventDefault();
    event.stopImmediatePropagation();
  }, true);

  window.addEventListener('message', ({ origin, data }) => {
    try {
      const { protocol, host } = new URL(origin);
      if (protocol !== service.protocol) return;
      if (host !== service.host && !host.endsWith('.' + service.host)) return;
      const message = typeof data === 'string' ? JSON.parse(data) : data;
      if (message.from === 'STREAMSHOP') window.ReactNativeWebView.postMessage(JSON.stringify(message));
    } catch {}
  });

  const rules = Object.entries(${JSON.stringify(TOUCH_STYLE)});
  const style = document.createElement('style');
  style.textContent = '${TOUCH_TARGETS} {' + rules.map((rule) => rule.join(':')).join(';') + '}';
  document.head.append(style);
  for (const delay of [500, 2000]) {
    setTimeout(() => document.querySelectorAll('${TOUCH_TARGETS}').forEach((target) =>
      rules.forEach(([name, value]) => target.style.setProperty(name, value))), delay);
  }
})();
true;`;
