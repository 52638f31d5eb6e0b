import { matching } from './matching';
import { getIntelligentSearchSort, type SortOption } from '@/components/Shop/Filters/sorting';
import type { ScreenParams } from '@/navigation/params';
import type { FilterValue } from '@/services/filters';
import { getKitLooks } from '@/services/kits';
import { PAGE_SIZE, searchByFacets, searchCatalogue } from '@/services/listings';
import type { Category, MenuContent } from '@/services/menuCategories';
import { type CatalogProduct, getProductsByIds } from '@/services/products';
import type { Page } from '@/stores/usePages';
import { pathSegment } from '@/utils/pathSegment';

/** How a listing was narrowed and sorted. */
export interface Choice {
  filters: FilterValue[];
  sort: SortOption;
}

type ProductId = Pick<CatalogProduct, 'productId'>;

type Listing = (choice: Choice, page: number) => Promise<Page<CatalogProduct>>;

/** What a listing was opened with. Today's screens say no more than which entry it lists. */
export interface Opening extends Pick<
  ScreenParams['ProductCategories'],
  'item' | 'isMoreLink' | 'availableProducts' | 'isKitLook'
> {
  /** The products seen last, for a listing of these. */
  recent?: ProductId[];
}

/** The ways of listing products, the first that fits: all that differs between them stands here. */
export function createListing(opening: Opening, chip?: Category): Listing {
  const { isMoreLink, availableProducts = [], recent, isKitLook } = opening;
  const entry = chip ?? opening.item;
  if (isMoreLink) return wholeListing((sort) => loadSorted(availableProducts, sort));
  if (recent && !chip) return wholeListing((sort) => loadSorted(recent, sort));
  if (entry.content?.length) return wholeListing((sort) => loadMenu(entry.content!, sort));
  if (isKitLook) return wholeListing(loadKitLooks);
  return categoryListing(entry);
}

/** The category as the catalogue's filters name it. */
const getSearchPath = ({ parentId, id }: Category) =>
  `C:/${[parentId, id]
    .filter(Boolean)
    .map((each) => pathSegment(each!))
    .join('/')}/`;

/** The same as the intelligent search names it. */
export const getIntelligentSearchCategoryPath = ({ parentId, id }: Category) =>
  parentId ? `category-1/${parentId}/category-2/${id}` : `category-1/${id}`;

/** Endless: the back end filters, sorts and counts. */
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
 * Products that come all at once. No back end filters these, so their own values are compared;
 * filters that leave nothing leave everything.
 */
function wholeListing(load: (sort: string) => Promise<CatalogProduct[]>): Listing {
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

/** The searches know the products, the records with prices and pictures come from the shop. */
async function recordsOf(products: ProductId[]): Promise<CatalogProduct[]> {
  const ids = [...new Set(products.map(({ productId }) => productId))];
  return ids.length ? getProductsByIds(ids) : [];
}
