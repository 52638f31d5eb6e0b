import { videoLink } from './liveUrls';
import type { VideoProduct } from '@/contexts/Cart/addToCartStreamshop';
import { openAddress } from '@/platform/openAddress';
import { share } from '@/platform/share';
import { flag, id, raw, record, text, type ValueOf } from '@/services/http/read';
import { clock } from '@/utils/clock';
import { printError } from '@/utils/printError';

const productIds = { productId: id, id, sku: id };
const tappedProduct = record({ ...productIds, product: record({ productId: id }) });
const dataFields = {
  ...productIds,
  product: tappedProduct,
  cartItem: record({ ...productIds, product: tappedProduct }),
  url: text,
  targetUrl: text,
  title: text,
  slug: text,
  storeSlug: text,
};
/** What happened in the widget. The fields are in `data` or in the payload itself. */
const widgetPayload = record({ ...dataFields, action: text, data: record(dataFields) });
type Payload = ValueOf<typeof widgetPayload>;

const pageMessage = record({
  from: text,
  action: text,
  data: raw,
  __streamshop__: flag,
  type: text,
  info: raw,
});

export interface LiveListeners {
  /** Receives every event of the widget. */
  onEvent?(info: unknown): void;
  /** Receives every handled message of the carousel page. */
  onStatus?(status: { type: unknown; info: unknown }): void;
}

/** What the messages of the carousel and the player act on. */
export interface Live extends LiveListeners {
  guards: ReturnType<typeof createGuards>;
  markLoaded(): void;
  openPlayer(url: unknown): void;
  closePlayer(): void;
  goToCart(): void;
  addVideoProductToCart(product: VideoProduct): void;
}

const ADD_GUARD_MS = 1000;
const SHARE_GUARD_MS = 2000;
/** Lets the player close before the cart opens. */
const CHECKOUT_DELAY_MS = 300;

/** Accepts a call unless one with the same key was accepted less than `ms` ago. */
function createGuard(ms: number) {
  const acceptedAt = new Map<unknown, number>();
  return (key?: unknown): boolean => {
    if (clock.now() - (acceptedAt.get(key) ?? -Infinity) < ms) return false;
    acceptedAt.set(key, clock.now());
    return true;
  };
}

export const createGuards = () => ({
  addAction: createGuard(ADD_GUARD_MS),
  product: createGuard(ADD_GUARD_MS),
  share: createGuard(SHARE_GUARD_MS),
  checkout: createGuard(CHECKOUT_DELAY_MS),
});

const dataOf = (payload: Payload) => payload.data ?? payload;
const payloadOf = (value: unknown) => widgetPayload(value, '') ?? {};

function parse(json: string): unknown {
  try {
    return JSON.parse(json);
  } catch {
    return undefined;
  }
}

export function handleCarouselMessage(json: string, live: Live): void {
  const message = parse(json);
  const { from, action, data, __streamshop__, type, info } = pageMessage(message, '') ?? {};
  if (from === 'STREAMSHOP' && action) {
    handleWidgetAction(payloadOf(message), live);
    return live.onStatus?.({ type: action, info: data ?? message });
  }
  if (!__streamshop__) return;

  const payload = payloadOf(info);
  if (type === 'MOUNTED' || type === 'EMPTY') live.markLoaded();
  else if (type === 'OPEN_FULLSCREEN_URL') live.openPlayer(payload.url);
  else if (type === 'addProductToCart') addOnce(payload, live);
  else if (type === 'checkout') live.goToCart();
  else if (type === 'EVENT') {
    live.onEvent?.(info);
    handleWidgetAction(payload, live);
  }
  live.onStatus?.({ type, info });
}

export function handlePlayerMessage(json: string, live: Live): void {
  const message = parse(json);
  if (pageMessage(message, '')?.from === 'STREAMSHOP') handleWidgetAction(payloadOf(message), live);
}

function handleWidgetAction(payload: Payload, live: Live): void {
  const data = dataOf(payload);
  switch (payload.action) {
    case 'liveshopAdsOpen':
    case 'liveshopAdsOpenFromGoogleAdManager':
      return live.openPlayer(payload.url || data.url || data.targetUrl);
    case 'close':
      return live.closePlayer();
    case 'addProductToCart':
    case 'addToCart':
      if (live.guards.addAction()) addOnce(payload, live);
      return;
    case 'checkout':
      return leaveForCart(live);
    case 'shareVideo':
      if (live.guards.share()) shareVideo(data);
  }
}

export function leaveForCart(live: Live): void {
  if (!live.guards.checkout()) return;
  live.closePlayer();
  clock.after(CHECKOUT_DELAY_MS, live.goToCart);
}

/** One tap can arrive as two messages, the widget's own event and the generic one. */
function addOnce(payload: Payload, live: Live): void {
  const product = extractVideoProduct(payload);
  if (product && live.guards.product(product.productId)) live.addVideoProductToCart(product);
}

function extractVideoProduct(payload: Payload): VideoProduct | undefined {
  const data = dataOf(payload);
  for (const candidate of [data.cartItem?.product, data.cartItem, data.product, data]) {
    const found = candidate?.productId || candidate?.id || candidate?.product?.productId;
    if (found) return { ...candidate, productId: String(found) };
  }
  return undefined;
}

function shareVideo({ title: name, slug = '', storeSlug }: Payload): void {
  const title = name || 'Vídeo';
  const link = videoLink(slug, storeSlug);
  const message = `Confira este vídeo: ${title}\n${link}`;
  openAddress(`whatsapp://send?text=${encodeURIComponent(message)}`)
    .catch(() => share({ message, title }))
    .catch((error) => printError('Failed to share the video:', error));
}
