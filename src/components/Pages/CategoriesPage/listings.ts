import { matchingIds } from './matchingIds';
import type { ProductPage } from '@/components/Shop/Listing/productPages';
import { getIntelligentSearchSort, type SortOption } from '@/components/Shop/Filters/sorting';
import type { FilterValue } from '@/services/filters';
import { PAGE_SIZE, searchByFacets, searchCatalogue } from '@/services/listings';
import type { MenuCategory, MenuContent } from '@/services/menuCategories';
import { type CatalogProduct, getProductsByIds } from '@/services/products';
import { pathSegment } from '@/utils/pathSegment';

/** An entry of the menu. A push message knows no more than its id and name. */
export type Category = Pick<MenuCategory, 'id' | 'name'> & Partial<MenuCategory>;

/** How a listing was narrowed and sorted. */
export interface Choice {
  filters: FilterValue[];
  sort: SortOption;
}

type Listing = (choice: Choice, page: number) => Promise<ProductPage>;

/** What an entry of the menu lists: its own contents, or else the category of its id. */
export const createListing = (entry: Category): Listing =>
  entry.content?.length ? menuListing(entry.content) : categoryListing(entry);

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
    const { products, total } = facets
      ? await searchByFacets(`${getIntelligentSearchCategoryPath(entry)}/${facets}`, {
          page,
          sort: getIntelligentSearchSort(sort.content),
        })
      : await searchCatalogue(getSearchPath(entry), { page, sort: sort.content });
    const seen = (page - 1) * PAGE_SIZE + products.length;
    return {
      products: await recordsOf(products),
      total,
      isLast: !products.length || seen >= total,
    };
  };

/**
 * All at once: a collection, or products picked by hand. No back end filters these, so the products'
 * own values are compared; filters that leave nothing leave everything.
 */
function menuListing(content: MenuContent[]): Listing {
  let all: CatalogProduct[] | undefined;
  const loadAll = async (sort: string) => (all = await loadMenu(content, sort));

  return async ({ filters, sort: { content: sort } }) => {
    const ids = filters.length ? matchingIds(all ?? (await loadAll(sort)), filters) : [];
    const products = ids.length ? await loadSorted(ids, sort) : await loadAll(sort);
    return { products, total: products.length, isLast: true };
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
  return loadByIds(content.map(({ id }) => id!));
}

async function loadSorted(ids: string[], sort: string): Promise<CatalogProduct[]> {
  if (!sort) return loadByIds(ids);
  const filter = ids.map((id) => `productId:${pathSegment(id)}`).join(',');
  return recordsOf((await searchCatalogue(filter, { sort })).products);
}

/** The searches know the products, the records with prices and pictures come from the shop. */
const recordsOf = (products: Pick<CatalogProduct, 'productId'>[]) =>
  loadByIds(products.map(({ productId }) => productId));

const loadByIds = async (ids: string[]) => (ids.length ? getProductsByIds([...new Set(ids)]) : []);
