import { matching } from '@/components/Shop/Filters/matching';
import { getIntelligentSearchSort, type SortOption } from '@/components/Shop/Filters/sorting';
import type { ScreenParams } from '@/navigation/params';
import type { FilterValue } from '@/services/catalogue/filters';
import { getKitLooks } from '@/services/catalogue/kits';
import { PAGE_SIZE, searchByFacets, searchCatalogue } from '@/services/catalogue/listings';
import type { Category, MenuContent } from '@/services/catalogue/menuCategories';
import { type CatalogProduct, getProductsByIds } from '@/services/catalogue/products';
import type { Page } from '@/stores/usePages';
import { pathSegment } from '@/utils/pathSegment';

/** The applied filters and sort. */
export interface Choice {
  filters: FilterValue[];
  sort: SortOption;
}

type ProductId = Pick<CatalogProduct, 'productId'>;

type Listing = (choice: Choice, page: number) => Promise<Page<CatalogProduct>>;

/** The route parameters that decide where the products come from. */
export interface ListingParams extends Pick<
  ScreenParams['ProductCategories'],
  'item' | 'isMoreLink' | 'availableProducts' | 'isKitLook'
> {
  /** The browsing history, in recently-viewed mode. */
  recent?: ProductId[];
}

/** Returns the page loader for a listing's mode. The first matching mode wins. */
export function createListing(params: ListingParams, chip?: Category): Listing {
  const { isMoreLink, availableProducts = [], recent, isKitLook } = params;
  const entry = chip ?? params.item;
  if (isMoreLink) return unpagedListing((sort) => loadSorted(availableProducts, sort));
  if (recent && !chip) return unpagedListing((sort) => loadSorted(recent, sort));
  if (entry.content?.length) return unpagedListing((sort) => loadMenu(entry.content!, sort));
  if (isKitLook) return unpagedListing(loadKitLooks);
  return categoryListing(entry);
}

/** The category filter of the catalogue search. */
const getSearchPath = ({ parentId, id }: Category) =>
  `C:/${[parentId, id]
    .filter(Boolean)
    .map((each) => pathSegment(each!))
    .join('/')}/`;

/** The category path of the intelligent search. */
export const getIntelligentSearchCategoryPath = ({ parentId, id }: Category) =>
  parentId ? `category-1/${parentId}/category-2/${id}` : `category-1/${id}`;

/** A paged listing that the back end filters, sorts and counts. */
const categoryListing =
  (entry: Category): Listing =>
  async ({ filters, sort }, page) => {
    const facets = filters.map(({ FieldValueId }) => FieldValueId).join('/');
    const { products, total, received } = facets
      ? await searchByFacets(`${getIntelligentSearchCategoryPath(entry)}/${facets}`, {
          page,
          sort: getIntelligentSearchSort(sort.content),
        })
      : await searchCatalogue(getSearchPath(entry), { page, sort: sort.content });
    const seen = (page - 1) * PAGE_SIZE + received;
    return {
      items: await recordsOf(products),
      total,
      isLast: !received || seen >= total,
    };
  };

/**
 * A listing loaded in one request and filtered on the client by the products' own fields. When no
 * product matches the filters, all products are shown.
 */
function unpagedListing(load: (sort: string) => Promise<CatalogProduct[]>): Listing {
  let all: CatalogProduct[] | undefined;
  const loadAll = async (sort: string) => (all = await load(sort));

  return async ({ filters, sort: { content: sort } }) => {
    const found = filters.length ? matching(all ?? (await loadAll(sort)), filters) : [];
    const products = found.length ? await loadSorted(found, sort) : await loadAll(sort);
    return { items: products, total: products.length, isLast: true };
  };
}

async function loadMenu(content: MenuContent[], sort: string): Promise<CatalogProduct[]> {
  const { type, value = '', categoryId } = content[0]!;
  if (!categoryId && type === 'product') return getProductsByIds([value]);
  if (!categoryId && type === 'collection') {
    return recordsOf(
      (await searchCatalogue(`productClusterIds:${pathSegment(value)}`, { sort })).products,
    );
  }
  return loadSorted(
    content.map(({ id }) => ({ productId: id! })),
    sort,
  );
}

async function loadKitLooks(sort: string): Promise<CatalogProduct[]> {
  const products = await getKitLooks();
  return sort ? loadSorted(products, sort) : products;
}

async function loadSorted(products: ProductId[], sort: string): Promise<CatalogProduct[]> {
  if (!sort || !products.length) return recordsOf(products);
  const filter = products.map(({ productId }) => `productId:${pathSegment(productId)}`).join(',');
  return recordsOf((await searchCatalogue(filter, { sort })).products);
}

/** Loads the full records, with prices and pictures, of the products that a search returned. */
async function recordsOf(products: ProductId[]): Promise<CatalogProduct[]> {
  const ids = [...new Set(products.map(({ productId }) => productId))];
  return ids.length ? getProductsByIds(ids) : [];
}
