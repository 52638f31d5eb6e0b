import { linkPrefixes } from '@/config/linkPrefixes';
import { navigate } from '@/navigation/navigationRef';

const escapeRegExp = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');
const prefixes = linkPrefixes.map(escapeRegExp).join('|');
const SHARED_CART = new RegExp(
  `^(?:${prefixes})/super-app/share/cart/([^/?#]+)(?:/checkout)?/?(?:[?#].*)?$`,
  's',
);

function shareSourceOf(url: string): string | undefined {
  const source = /[?&]utm_source=([^&#]+)/.exec(url)?.[1];
  try {
    return source && decodeURIComponent(source);
  } catch {
    return undefined;
  }
}

/** Parses a shared-cart link; null for any other URL. */
export function readShareCartOrder(url?: string | null) {
  const orderFormId = url && SHARED_CART.exec(url)?.[1];
  return orderFormId ? { orderFormId, shareSource: shareSourceOf(url) } : null;
}

/** Navigates to the cart screen, which loads the shared cart. Ignores any other URL. */
export function openShareCartFromUrl(url?: string | null): void {
  const shared = readShareCartOrder(url);
  if (!shared) return;
  const { orderFormId, shareSource } = shared;
  navigate('homepage', {
    screen: 'Carrinho',
    params: {
      screen: 'carrinho',
      params: { orderFormId, ...(shareSource && { utm_source: shareSource }) },
    },
  });
}
