import { cleanList, isRecord, recordsWith } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';
import { advertisedInstallments, type Installment, type ProductClusters } from '@/utils/prices';

const { ADMIN_API } = environmentConstants;

/**
 * The catalogue's product record, with the platform's field names. Screens and stores share it, so
 * never mutate it. Amounts are in reais, not cents.
 */
export interface CatalogProduct {
  productId: string;
  /** The same id, under the name that some records use. */
  productID?: string;
  productName: string;
  link?: string;
  linkText?: string;
  description?: string;
  /** Paths by name, from the top category down: "/Notebooks/Gamer/". */
  categories?: string[];
  /** The same paths by id: "/3/17/". */
  categoriesIds?: string[];
  productClusters?: ProductClusters;
  Modelo?: string[] | string;
  /** The names of the specifications that cards list, see ProductSpecs. */
  Icones?: string[];
  /** The names of the specifications that a listing can filter by. */
  Filtros?: string[];
  'Ficha técnica'?: string[];
  /** The first entry is the full description, as HTML. */
  'SOBRE O PRODUTO'?: string[];
  /** A video link, an image link or HTML. */
  'Visão Geral'?: string[];
  Rating?: number;
  rating?: number;
  TotalRatings?: number;
  totalRatings?: number;
  /** The first SKU is the one shown and sold everywhere. */
  items: CatalogSku[];
  /** Each specification is a list of strings under its own name. */
  [feature: string]: unknown;
}

export interface CatalogSku {
  itemId: string;
  name?: string;
  /** The part of the SKU's name that follows the product's name. */
  complementName?: string;
  nameComplete?: string;
  images?: { imageUrl: string }[];
  Videos?: string[];
  /** The first seller's offer is the price shown everywhere. */
  sellers?: { commertialOffer: CommertialOffer }[];
}

export interface CommertialOffer {
  Price?: number;
  /** The "from" price; equal to `Price` when there is no discount. */
  ListPrice?: number;
  IsAvailable?: boolean;
  /** Only 0 means sold out; a missing quantity does not. */
  AvailableQuantity?: number;
  Installments?: Installment[];
  /** Ids of the products that the page offers together with this one. */
  buyTogether?: string[];
}

export const offerOf = (product?: CatalogProduct): CommertialOffer =>
  product?.items?.[0]?.sellers?.[0]?.commertialOffer ?? {};

/** The URL of these products' records, for `useFetch`. */
export const productsAddress = (ids: readonly (string | number)[]): string =>
  `${ADMIN_API}/yourviews?productIds=${ids.map(encodeURIComponent).join(',')}`;

/**
 * Cleans a response of product records: a list, a single record or an empty body. Every product
 * that it returns has an id, a name and a list of SKUs.
 */
export function cleanProducts(body: unknown): CatalogProduct[] {
  const isSingle = isRecord(body) && (body.productId || body.productID);
  return cleanList<CatalogProduct>(isSingle ? [body] : body || []).flatMap((product) => {
    const productId = product.productId ?? product.productID;
    if (!productId) return [];
    const items = recordsWith(product.items, 'itemId').map(cleanSku);
    const productName = product.productName ?? items[0]?.nameComplete ?? items[0]?.name ?? '';
    return { ...product, productId, productName, items };
  });
}

const cleanSku = (sku: CatalogSku): CatalogSku => ({
  ...sku,
  images: recordsWith(sku.images, 'imageUrl'),
  // A seller without an offer stays in the list, or the next seller's price would be shown.
  sellers: recordsWith(sku.sellers).map((seller) => ({
    ...seller,
    commertialOffer: {
      ...seller.commertialOffer,
      Installments: recordsWith(
        seller.commertialOffer?.Installments,
        'PaymentSystemGroupName',
        'NumberOfInstallments',
        'Value',
        'TotalValuePlusInterestRate',
      ),
    },
  })),
});

/** Drops the installment plans that no screen shows, which makes a record about a third smaller. */
function lighten(product: CatalogProduct): CatalogProduct {
  const offer = offerOf(product);
  if (offer.Installments) offer.Installments = advertisedInstallments(offer.Installments);
  return product;
}

/** Returns the products in the back end's order. Unknown ids are left out. */
export async function getProductsByIds(
  ids: readonly (string | number)[],
): Promise<CatalogProduct[]> {
  const { data } = await apiClient.get(productsAddress(ids));
  return cleanProducts(data).map(lighten);
}

export async function getProductBySku(
  itemId: string | number,
): Promise<CatalogProduct | undefined> {
  const sku = encodeURIComponent(itemId);
  const { data } = await apiClient.get(`${ADMIN_API}/yourviews?fq=skuId:${sku}`);
  return cleanProducts(data)[0];
}

/**
 * The cleaned response for one product (a list or a single record), or an empty record on failure.
 */
export async function getProduct(
  productId: string | number,
): Promise<CatalogProduct[] | CatalogProduct | Record<string, never>> {
  try {
    const { data } = await apiClient.get(productsAddress([productId]));
    if (Array.isArray(data) && !data.length) return [];
    const products = cleanProducts(data);
    if (!products[0]) return {};
    return Array.isArray(data) ? products : products[0];
  } catch {
    return {};
  }
}

/** A specification's values as one text, with nothing between them; empty when it is missing. */
export const specText = (product: CatalogProduct, name: string): string =>
  [product[name] ?? []].flat().join('');
