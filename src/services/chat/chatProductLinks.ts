import { apiClient } from '../http/apiClient';
import { LIMIT } from '../http/limits';
import { record, text } from '../http/read';
import { buildSettings } from '@/config/environmentConstants';
import { http } from '@/platform/http';
import { pathSegment } from '@/utils/pathSegment';

/** A product id, a store page (slug and perhaps SKU) or a SKU alone. */
interface ChatProductLink {
  productId?: string;
  linkText?: string;
  skuId?: string;
}

const { ADMIN_API, VTEX_URL, PUBLIC_STORE_URL, CHAT_APP_HOSTS, CHAT_STORE_HOSTS } = buildSettings;
const SEARCH = 'api/catalog_system/pub/products/search';

const foundProduct = record({ productId: text });

const bareHost = (host: string) => host.toLowerCase().replace(/^www\./, '');

function isAmong(host: string, listed: string, ...urls: string[]): boolean {
  const hosts = [...listed.split(','), ...urls.map((url) => new URL(url).hostname)];
  return hosts.map(bareHost).includes(bareHost(host));
}

function extractAppProduct(path: string): ChatProductLink | undefined {
  const id = /^\/(?:super-app\/share\/product|prod)\/([^/]+)/i.exec(path)?.[1];
  return id ? { productId: decodeURIComponent(id) } : undefined;
}

function extractStoreProduct(path: string, query: string): ChatProductLink | undefined {
  const slug = /\/([^/]+)\/p\/?$/i.exec(path)?.[1];
  const parameters = new URLSearchParams(query);
  const skuId = parameters.get('skuId') || parameters.get('idsku') || undefined;
  if (slug) return { linkText: decodeURIComponent(slug), skuId };
  return skuId ? { skuId } : undefined;
}

function parseOrThrow(link: string): ChatProductLink | undefined {
  if (/^\/(?!\/)/.test(link)) {
    const [path = '', query = ''] = link.split('#')[0]!.split('?');
    return extractAppProduct(path) ?? extractStoreProduct(path, query);
  }
  // Not every browser's `URL` finds the host of a custom scheme.
  const ownPath = /^direzadid:\/\/direzadid(\/[^?#]*)/i.exec(link)?.[1];
  if (ownPath) return extractAppProduct(ownPath);

  const { protocol, hostname, pathname, search } = new URL(link);
  if (protocol !== 'http:' && protocol !== 'https:') return undefined;
  // In the sandbox one host is in both lists.
  const inApp = isAmong(hostname, CHAT_APP_HOSTS, ADMIN_API) && extractAppProduct(pathname);
  if (inApp) return inApp;
  const isStore = isAmong(hostname, CHAT_STORE_HOSTS, PUBLIC_STORE_URL, VTEX_URL);
  return isStore ? extractStoreProduct(pathname, search) : undefined;
}

/** Undefined for any other link, also for a malformed address or percent escape. */
export function parseChatProductLink(link: string): ChatProductLink | undefined {
  try {
    return parseOrThrow(link.trim());
  } catch {
    return undefined;
  }
}

export const isChatProductUrl = (link: string) => parseChatProductLink(link) !== undefined;

async function searchCatalog(path: string): Promise<string | undefined> {
  const bases = [...new Set([`${PUBLIC_STORE_URL}/`, VTEX_URL])];
  const requests = [
    ...bases.map((base) => () => http.get(base + path, LIMIT)),
    () => apiClient.get(`/${path}`),
  ];
  for (const request of requests) {
    const response = await request().catch(() => undefined);
    const product = foundProduct([response?.data].flat()[0], '');
    if (product?.productId) return product.productId;
  }
  return undefined;
}

/** Never rejects. */
export async function resolveProductIdFromChatUrl(link: string): Promise<string | undefined> {
  const { productId, skuId, linkText } = parseChatProductLink(link) ?? {};
  if (productId) return productId;
  const bySku = skuId && (await searchCatalog(`${SEARCH}?fq=skuId:${encodeURIComponent(skuId)}`));
  if (bySku) return bySku;
  return linkText ? searchCatalog(`${SEARCH}/${pathSegment(linkText)}/p`) : undefined;
}
