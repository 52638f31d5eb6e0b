import { videoLink } from './liveUrls';
import type { VideoProduct } from '@/contexts/Cart/addToCartStreamshop';
import { openAddress } from '@/platform/openAddress';
import { share } from '@/platform/share';
import { isRecord } from '@/services/cleanResponse';
import { clock } from '@/utils/clock';
import { printError } from '@/utils/printError';

type Payload = Record<string, unknown>;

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

const recordOf = (value: unknown): Payload => (isRecord(value) ? value : {});
const dataOf = (payload: Payload) => recordOf(payload.data ?? payload);
const textOf = (value: unknown) => (typeof value === 'string' ? value : '');

function parse(text: string): Payload {
  try {
    return recordOf(JSON.parse(text));
  } catch {
    return {};
  }
}

export function handleCarouselMessage(text: string, live: Live): void {
  const message = parse(text);
  if (message.from === 'STREAMSHOP' && message.action) {
    handleWidgetAction(message, live);
    return live.onStatus?.({ type: message.action, info: message.data ?? message });
  }
  if (!message.__streamshop__) return;

  const { type } = message;
  const info = recordOf(message.info);
  if (type === 'MOUNTED' || type === 'EMPTY') live.markLoaded();
  else if (type === 'OPEN_FULLSCREEN_URL') live.openPlayer(info.url);
  else if (type === 'addProductToCart') addOnce(info, live);
  else if (type === 'checkout') live.goToCart();
  else if (type === 'EVENT') {
    live.onEvent?.(message.info);
    handleWidgetAction(info, live);
  }
  live.onStatus?.({ type, info: message.info });
}

export function handlePlayerMessage(text: string, live: Live): void {
  const message = parse(text);
  if (message.from === 'STREAMSHOP') handleWidgetAction(message, live);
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
  const candidates = [recordOf(data.cartItem).product, data.cartItem, data.product, data];
  for (const candidate of candidates.filter(isRecord)) {
    const id = candidate.productId || candidate.id || recordOf(candidate.product).productId;
    if (typeof id === 'string' || typeof id === 'number')
      return { ...candidate, productId: String(id) };
  }
  return undefined;
}

function shareVideo(data: Payload): void {
  const title = textOf(data.title) || 'Vídeo';
  const link = videoLink(textOf(data.slug), textOf(data.storeSlug));
  const message = `Confira este vídeo: ${title}\n${link}`;
  openAddress(`whatsapp://send?text=${encodeURIComponent(message)}`)
    .catch(() => share({ message, title }))
    .catch((error) => printError('Failed to share the video:', error));
}
