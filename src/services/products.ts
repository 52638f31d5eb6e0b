import { apiClient } from './http/apiClient';
import { environmentConstants } from '@/config/environmentConstants';
import { advertisedInstallments, type Installment, type ProductClusters } from '@/utils/prices';

const { ADMIN_API } = environmentConstants;

/**
 * The catalogue's record of a product, in the platform's own spelling. It is never changed: screens
 * and stores share it. Money in it is in reais, not in cents.
 */
export interface CatalogProduct {
  productId: string;
  /** The same id, as some records name it. */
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
  /** Names of the features that cards list, see ProductSpecs. */
  Icones?: string[];
  /** Names of the features by which a listing is filtered. */
  Filtros?: string[];
  'Ficha técnica'?: string[];
  Rating?: number;
  rating?: number;
  TotalRatings?: number;
  totalRatings?: number;
  /** The first is the one shown and sold everywhere. */
  items: CatalogSku[];
  /** Each feature under its own name, as a list of texts. */
  [feature: string]: unknown;
}

export interface CatalogSku {
  itemId: string;
  name?: string;
  /** What follows the product's name in the SKU's. */
  complementName?: string;
  nameComplete?: string;
  images?: { imageUrl: string }[];
  Videos?: string[];
  /** The first one's offer is the price shown everywhere. */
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

/** Where the records of these products are read, also by `useFetch`. */
export const productsAddress = (ids: readonly (string | number)[]): string =>
  `${ADMIN_API}/yourviews?productIds=${ids.map(encodeURIComponent).join(',')}`;

const listed = (answer: CatalogProduct[] | CatalogProduct | ''): CatalogProduct[] =>
  Array.isArray(answer) ? answer : answer ? [answer] : [];

/** Long lists keep a thousand records: they are a third lighter without the plans nobody reads. */
function lighten(product: CatalogProduct): CatalogProduct {
  const offer = offerOf(product);
  if (offer.Installments) offer.Installments = advertisedInstallments(offer.Installments);
  return product;
}

/** In the order of the back end, which leaves out the products that it doesn't know. */
export async function getProductsByIds(
  ids: readonly (string | number)[],
): Promise<CatalogProduct[]> {
  const { data } = await apiClient.get(productsAddress(ids));
  return listed(data).map(lighten);
}

export async function getProductBySku(
  itemId: string | number,
): Promise<CatalogProduct | undefined> {
  const sku = encodeURIComponent(itemId);
  const { data } = await apiClient.get(`${ADMIN_API}/yourviews?fq=skuId:${sku}`);
  return listed(data)[0];
}

/** What the back end answers for one product, or an empty record when it fails to. */
export async function getProduct(
  productId: string | number,
): Promise<CatalogProduct[] | CatalogProduct | Record<string, never>> {
  try {
    const { data } = await apiClient.get(productsAddress([productId]));
    return data || {};
  } catch {
    return {};
  }
}
