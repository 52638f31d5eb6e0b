/*
 * Answers product searches and lookups of categories, collections and similar categories from the
 * catalogue in the shared state. A search runs in a fixed order: `filtered` narrows the products,
 * `sortProducts` orders them, and `pageOf` cuts out one page and stamps its position on each
 * record. The handlers only read the state.
 */
import { Hono, type Context } from 'hono';
import { sortProducts } from '../search/search.ts';
import { categories } from './data/categories.ts';
import { collections } from './data/collections.ts';
import type { CatalogProduct } from './data/product.ts';
import type { CatalogueState } from './state.ts';

/** The commerce platform's product search, on the web store and behind the proxy. */
export function publicCatalogue(state: CatalogueState): Hono {
  return new Hono()
    .get('/api/catalog_system/pub/products/search', (c) => {
      // `fq` may be repeated in the address; without it, all products pass.
      const found = filtered(state.catalogue.products, c.req.queries('fq') ?? []);
      return c.json(pageOf(c, sortProducts(found, c.req.query('O'))));
    })
    .get('/api/catalog_system/pub/products/search/:slug/p', (c) =>
      c.json(state.catalogue.products.filter(({ linkText }) => linkText === c.req.param('slug'))),
    );
}

/** The rest of the platform's catalogue, behind the proxy. */
export function platformCatalogue(state: CatalogueState): Hono {
  return new Hono()
    .get('/api/catalog/pvt/category/:id', (c) => {
      const id = Number(c.req.param('id'));
      for (const top of categories) {
        if (top.id === id) return c.json(categoryRecord(top));
        const child = top.children.find((each) => each.id === id);
        // The parent's id comes from the outer loop, as it is the top category being searched.
        if (child) return c.json(categoryRecord(child, top.id));
      }
      return c.json({ message: 'Category not found' }, 404);
    })
    .get('/catalog/pvt/collection/:id', (c) => {
      const collection = collections.find(({ id }) => String(id) === c.req.param('id'));
      if (!collection) return c.json({ message: 'Collection not found' }, 404);
      const { id, name } = collection;
      // Counts the products on each request, so the total follows from their clusters.
      const products = state.catalogue.products.filter((each) => each.productClusters[id]);
      return c.json({ Id: id, Name: name, Searchable: true, TotalProducts: products.length });
    })
    .get('/catalog/pvt/product/:id/similarcategory', (c) => {
      const [product] = state.catalogue.byIds([c.req.param('id')]);
      // An unknown product gives an empty list with status 200, unlike the 404 of the routes
      // above.
      return c.json(product ? [{ CategoryId: Number(product.categoryId) }] : []);
    });
}

/**
 * Without a parent the record counts as a top category, which also decides `HasChildren`.
 */
const categoryRecord = (
  { id, name }: { id: number; name: string },
  parent: number | null = null,
) => ({
  Id: id,
  Name: name,
  FatherCategoryId: parent,
  IsActive: true,
  HasChildren: parent === null,
});

/**
 * Applies filters such as "C:/1/11/", "productClusterIds:2001" or "productId:101000": OR within one
 * kind, AND across kinds.
 */
function filtered(products: CatalogProduct[], filters: string[]): CatalogProduct[] {
  // One `fq` may hold several terms split by commas; empty ones are dropped.
  const terms = filters.flatMap((filter) => filter.split(',')).filter(Boolean);
  const byKind = Map.groupBy(terms, (term) => term.slice(0, term.indexOf(':')));
  // Each kind narrows the result of the one before. Two "productId" terms and one "C" term keep
  // products that have either id and are in that category.
  return [...byKind].reduce((found, [kind, wanted]) => {
    const values = wanted.map((term) => term.slice(kind.length + 1));
    return found.filter((product) => values.some((value) => holds(product, kind, value)));
  }, products);
}

function holds(product: CatalogProduct, kind: string, value: string): boolean {
  // The value must equal a whole path in the product's list, slashes included.
  if (kind === 'C') return product.categoriesIds.includes(value);
  if (kind === 'productClusterIds') return value in product.productClusters;
  if (kind === 'productId') return product.productId === value;
  if (kind === 'skuId') return product.items[0]!.itemId === value;
  // A term of an unknown kind matches nothing, so it empties the result unless it is ignored
  // before this point.
  return false;
}

const PAGE = 10;

/** Every record carries the range and total: "0-9/23". */
function pageOf(c: Context, found: CatalogProduct[]) {
  const [from, to] = [c.req.query('_from'), c.req.query('_to')].map(Number);
  const page = Number(c.req.query('page') ?? 1);
  const hasRange = c.req.query('_from') !== undefined;
  // The app counts from 1 in one place and from 0 in another; both mean the first product.
  const start = hasRange ? (from! <= 1 ? 0 : from!) : (page - 1) * PAGE;
  // `_to` is inclusive, hence the + 1, and a range yields at most 50 records. Both 0 to 9 and 1 to
  // 10 give the first ten.
  const end = hasRange ? start + Math.min(50, to! - from! + 1) : start + PAGE;
  const records = found.slice(start, end);
  const resources = `${start}-${start + records.length - 1}/${found.length}`;
  // Copies each record, so the range is not written into the shared catalogue.
  return records.map((record) => ({ ...record, resources }));
}
