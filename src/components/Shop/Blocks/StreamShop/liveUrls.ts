import { buildSettings } from '@/config/environmentConstants';
import { isAllowedUrl } from '@/platform/webView/isAllowedUrl';
import { pathSegment } from '@/utils/pathSegment';

const { STREAMSHOP_WEB_URL, STREAMSHOP_STORE_SLUG } = buildSettings;

/** The service's web domain and its subdomains, which include its asset origin. */
export const LIVE_ORIGINS = [STREAMSHOP_WEB_URL.replace('://', '://*.')];

/** Links and navigations that the player must not follow: the app has its own cart. */
export const CART_URL = /checkout|cart|carrinho/i;

/** The URL for the player, or undefined when it is not one of the service's. */
export function playerUrlOf(url: unknown): string | undefined {
  if (typeof url !== 'string' || !isAllowedUrl(url, LIVE_ORIGINS)) return undefined;
  if (url.includes('usePostMessage')) return url;
  return `${url}${url.includes('?') ? '&' : '?'}usePostMessage=true`;
}

export const videoLink = (slug: string, storeSlug?: string) =>
  `${STREAMSHOP_WEB_URL}/${pathSegment(storeSlug || STREAMSHOP_STORE_SLUG)}/video/${pathSegment(slug)}`;
