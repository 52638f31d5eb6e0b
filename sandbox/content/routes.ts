/*
 * Serves editorial content as JSON, partly from fixed data and partly built from the catalogue for
 * each request. Handlers read state.catalogue when called, not at registration, because a sandbox
 * reset assigns new values onto the same state object. Policies take two steps: the key yields a
 * pageId, and the text is then fetched as a content page.
 */
import { Hono } from 'hono';
import type { CatalogueState } from '../catalogue/state.ts';
import { families } from './data/families.ts';
import { flashOffer } from './data/flashOffer.ts';
import { createHome, picture } from './data/home.ts';
import { createPages, type PageKind } from './data/pages.ts';
import { policies } from './data/policies.ts';

/**
 * Drives the loop below. The array type does not demand completeness, so a new PageKind must also
 * be added here to get its routes.
 */
const PAGE_KINDS: PageKind[] = ['page-contents', 'family-pages', 'product-pages'];

/** What the maker's editors publish: the home, content pages, families and policies. */
export function contents(state: CatalogueState): Hono {
  const app = new Hono()
    .get('/super-app/homes/active', (c) => c.json(createHome(state.catalogue.products)))
    .get('/home/active', (c) => c.json([flashOffer()]))
    // The chat settings.
    .get('/home/60c0d29a81f7a92cc0d779ae', (c) => c.json({ chatActive: false }))
    .get('/super-app/cart-configuration', (c) => c.json([{ discount_pix: 10 }]))
    .get('/super-app/families', (c) => c.json(families))
    .get('/super-app/policies-and-terms/:key', (c) => {
      const policy = policies.find(({ referenceLink }) => referenceLink === c.req.param('key'));
      return policy ? c.json({ pageId: policy.pageId }) : c.json({ message: 'Not found' }, 404);
    })
    .get('/brand-content/640b382c8e645126212c1fc0', (c) => {
      // The assertion holds as long as policies contains an entry with the key 'about-norv';
      // removing it would make this route throw.
      const { html } = policies.find(({ referenceLink }) => referenceLink === 'about-norv')!;
      return c.json({ image: picture(50, 'norv'), content: `<h1>Norv</h1>${html}` });
    })
    .get('/super-app/metaverso/product/:id', (c) => {
      const [product] = state.catalogue.byIds([c.req.param('id')]);
      // An unknown product and one whose first item has no Videos both get an empty object with
      // status 200, not a 404.
      if (!product?.items[0]!.Videos) return c.json({});
      const { productId, productName } = product;
      const link = `{origin}/videos/embed/${productId}`;
      return c.json({ id: productId, link, productId, productName });
    });
  // Registers a list route and a single-page route for each kind.
  for (const kind of PAGE_KINDS) {
    app
      .get(`/super-app/${kind}`, (c) => c.json(createPages(state.catalogue.products)[kind]))
      .get(`/super-app/${kind}/:id`, (c) => {
        const pages = createPages(state.catalogue.products)[kind];
        const page = pages.find(({ id }) => id === c.req.param('id'));
        return page ? c.json(page) : c.json({ message: 'Not found' }, 404);
      });
  }
  return app;
}
