/*
 * Serves product search over the catalogue state at two sets of paths, one for the app and one for
 * the admin back end. Both go through the same helpers of search.ts and answer products with
 * pageOf, so they differ in where the facets come from (path or query parameter) and in whether
 * text or facets are applied first. Nothing here changes the state.
 */
import { Hono, type Context } from 'hono';
import type { CatalogProduct } from '../catalogue/data/product.ts';
import type { CatalogueState } from '../catalogue/state.ts';
import { facetsOf, filterByFacets, searchProducts, sortProducts, suggestTerms } from './search.ts';

/** The platform's intelligent search, which the app calls directly. */
export function storeSearch(state: CatalogueState): Hono {
  const path = '/api/io/_v/api/intelligent-search';
  // Takes what follows the operation in the path: ".../product_search/brand/norv" gives
  // "/brand/norv". With nothing after it, the result selects no facet.
  const steps = (c: Context, operation: string) =>
    decodeURIComponent(c.req.path.split(`/${operation}`)[1] ?? '');
  return new Hono()
    .get(`${path}/product_search/*`, (c) => {
      const found = searchProducts(state.catalogue.products, c.req.query('query') ?? '');
      return c.json(pageOf(c, filterByFacets(found, steps(c, 'product_search'))));
    })
    .get(`${path}/facets/*`, (c) => {
      const found = searchProducts(state.catalogue.products, c.req.query('query') ?? '');
      return c.json({ facets: facetsOf(filterByFacets(found, steps(c, 'facets'))) });
    });
}

/** The same search behind the admin back end, for the listings and the search field. */
export function adminSearch(state: CatalogueState): Hono {
  const path = '/super-app/intelligent-search/autocomplete';
  return new Hono()
    .get(`${path}/product_search`, (c) => {
      // The facets narrow the products first, so whether searchProducts falls back to descriptions
      // depends on the names left here, not on the whole catalogue.
      const found = filterByFacets(state.catalogue.products, c.req.query('facets') ?? '');
      return c.json(pageOf(c, searchProducts(found, c.req.query('query') ?? '')));
    })
    .get(`${path}/facets`, (c) => {
      const found = filterByFacets(state.catalogue.products, c.req.query('facets') ?? '');
      return c.json({ facets: facetsOf(found) });
    })
    .get(`${path}/search_suggestions`, (c) =>
      c.json({ searches: suggestTerms(state.catalogue.products, c.req.query('query') ?? '') }),
    );
}

function pageOf(c: Context, found: CatalogProduct[]) {
  // Pages count from 1: page 2 with count 10 slices from 10 up to 20. A page past the end is
  // empty, while recordsFiltered still counts every match.
  const page = Number(c.req.query('page') ?? 1);
  const count = Number(c.req.query('count') ?? 10);
  const sorted = sortProducts(found, c.req.query('sort'));
  return {
    products: sorted
      .slice((page - 1) * count, page * count)
      .map(({ productId, productName, brand, link, linkText, categories }) => ({
        productId,
        productName,
        brand,
        link,
        linkText,
        categories,
      })),
    recordsFiltered: found.length,
  };
}
