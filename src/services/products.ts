import { cleanList, isRecord, recordsWith } from './cleanResponse';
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
  return cleanProducts(data).map(lighten);
}

export async function getProductBySku(
  itemId: string | number,
): Promise<CatalogProduct | undefined> {
  const sku = encodeURIComponent(itemId);
  const { data } = await apiClient.get(`${ADMIN_API}/yourviews?fq=skuId:${sku}`);
  return cleanProducts(data)[0];
}

/** What the back end answers for one product, or an empty record when it fails to. */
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
