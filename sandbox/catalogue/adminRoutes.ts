/*
 * Answers GET requests for product and marketing data from `state.catalogue` and the data modules.
 * Kits are worked out from the `buyTogether` ids of an offer. Filters take a longer path: the id
 * picks a menu entry, `belongs` picks the products of that entry, and `facetsOf` groups their
 * attribute values.
 */
import { Hono } from 'hono';
import { facetsOf } from '../search/search.ts';
import { badgeOf, collectionHighlights, createGiftRules } from './data/badges.ts';
import { createCoupons } from './data/coupons.ts';
import { kitItem } from './data/kits.ts';
import { menu, type MenuCategory } from './data/menu.ts';
import { offerOf, type CatalogProduct } from './data/product.ts';
import type { CatalogueState } from './state.ts';

/** The admin back end's product records, kits, badges and coupons. */
export function catalogue(state: CatalogueState): Hono {
  // Companions that are out of stock drop out here, so a product can have `buyTogether` ids and
  // still no kit. `/kitlooks` leaves such products out.
  const kitOf = (product: CatalogProduct) =>
    state.catalogue.byIds(offerOf(product).buyTogether).filter((each) => offerOf(each).IsAvailable);

  return new Hono()
    .get('/yourviews', (c) => {
      // `fq=skuId:3030001` asks for SKU 3030001 and takes precedence over `productIds`. An unknown
      // SKU gives an empty list, not a list holding null.
      const sku = /^skuId:(.+)$/.exec(c.req.query('fq') ?? '')?.[1];
      if (sku) return c.json([state.catalogue.bySku(sku)].filter(Boolean));
      const ids = (c.req.query('productIds') ?? '').split(',');
      return c.json(state.catalogue.byIds(ids.map((id) => id.trim())));
    })
    .get('/menu-categories', (c) => c.json(menu))
    .get('/filtros/categoria/:id', (c) => c.json(filtersOf(state, c.req.param('id'))))
    .get('/kitlooks', (c) =>
      c.json(state.catalogue.products.filter((product) => kitOf(product).length).slice(0, 20)),
    )
    .get('/kitlooks/:sku', (c) => {
      const product = state.catalogue.bySku(c.req.param('sku'));
      return c.json(product ? kitOf(product).map(kitItem) : []);
    })
    .get('/badges', (c) => c.json(createGiftRules()))
    .get('/super-app/collection-highlights', (c) => c.json(collectionHighlights))
    .get('/super-app/superapp-badges-association/product/:id', (c) =>
      c.json(badgeOf(state.catalogue.byIds([c.req.param('id')])[0])),
    )
    .get('/super-app/superapp-coupons/active', (c) => c.json(createCoupons()))
    .get('/product-comparisons/category/:id', (c) => {
      // The path must equal a whole entry of `categoriesIds`. For id 1 that is `/1/`, which
      // products list beside `/1/11/`; a sub-category id alone finds nothing. The first product
      // found supplies the attribute names for the whole category.
      const path = `/${c.req.param('id')}/`;
      const product = state.catalogue.products.find((each) => each.categoriesIds.includes(path));
      return c.json({ attributes: (product?.['Ficha técnica'] ?? []).map((name) => ({ name })) });
    });
}

/** Filter groups of a curated menu or landing page, built from its products' attribute values. */
function filtersOf({ catalogue }: CatalogueState, id: string) {
  const entries = menu.flatMap((top) => [top, ...top.children]);
  // The id arrives as text, hence the `String`. An entry also answers to the value of its first
  // content.
  const entry = entries.find((each) => String(each.id) === id || each.content[0]?.value === id);
  // An unknown id leaves `entry` undefined, so no product passes and the facets are built from an
  // empty list.
  const products = catalogue.products.filter((product) => entry && belongs(product, entry));
  return facetsOf(products)
    .filter(({ key }) => key !== 'brand' && !key.startsWith('category-'))
    .map(({ name, key, values }) => ({
      Name: name,
      FieldId: key,
      Values: values.map((each) => ({ FieldValueId: `${key}/${each.value}`, Value: each.name })),
    }));
}

/** The collection that each landing page lists. */
const PAGE_COLLECTIONS: Record<string, string> = {
  'Volta às aulas': '2006',
  'Setup gamer': '2004',
  'PCs com Copilot+': '412',
};

function belongs(product: CatalogProduct, { id, name, content }: MenuCategory): boolean {
  const [first] = content;
  if (!first) return product.categoriesIds[0]!.includes(`/${id}/`);
  if (first.type === 'product') return content.some((each) => each.id === product.productId);
  // `in` looks at the cluster's id, not its name. The entry named 'Setup gamer' is looked up as
  // '2004' whatever its content says; a name missing from the table falls back to the content's
  // own value.
  return (PAGE_COLLECTIONS[name] ?? first.value) in product.productClusters;
}
