/*
 * Answers the recommendation requests and the list of store reviews from the catalogue in memory.
 * The three recommendation routes differ in where their seed products come from, and share one
 * ranking by category and popularity. Only the recently viewed route returns full products; the
 * others return just IDs.
 */
import { Hono } from 'hono';
import { offerOf, type CatalogProduct } from '../catalogue/data/product.ts';
import { createReviews } from '../reviews/data/reviews.ts';
import type { CatalogueState } from '../catalogue/state.ts';

/** The AI service: recommendations and review summaries. */
export function ai(state: CatalogueState): Hono {
  // Ranks the available products, without the seeds, by how many seeds share their category, then
  // by number of ratings. With two notebooks and a mouse as seeds, notebooks score 2, mice 1 and
  // the rest 0.
  const recommended = (seeds: string[], count: number, isFull = false) => {
    const known = state.catalogue.byIds(seeds);
    const related = (product: CatalogProduct) =>
      known.filter(({ categoryId }) => categoryId === product.categoryId).length;
    const products = state.catalogue.products
      .filter((product) => offerOf(product).IsAvailable && !seeds.includes(product.productId))
      .sort((a, b) => related(b) - related(a) || b.TotalRatings - a.TotalRatings)
      .slice(0, count);
    const ids = products.map(({ productId }) => ({ productId }));
    return { data: { recomendacoes: isFull ? products : ids } };
  };
  // A missing, zero or non-numeric size becomes 6, and "200" is cut to 50.
  const size = (text = '6') => Math.min(50, Number(text) || 6);

  return new Hono()
    .post('/api/v2/recomendacoes/vitrine_pdp_inteligente', async (c) => {
      const { product_id } = await c.req.json<{ product_id: string }>();
      return c.json(recommended([String(product_id)], size(c.req.query('recommendation_size'))));
    })
    .post('/api/v2/recomendacoes/vitrine_recomendacoes_contextuais', async (c) => {
      const { carrinho = [], favoritos = [] } = await c.req.json<Record<string, string[]>>();
      // IDs may arrive as numbers, which would not match the catalogue's string IDs when the seeds
      // are excluded.
      const seeds = [...carrinho, ...favoritos].map(String);
      return c.json(recommended(seeds, size(c.req.query('recommendation_size'))));
    })
    .post('/api/v2/recomendacoes/vitrine_ultimos_vistos', async (c) => {
      const { yourviews = [] } = await c.req.json<Record<string, string[]>>();
      return c.json(
        recommended(yourviews.map(String), size(c.req.query('recommendation_size')), true),
      );
    })
    .get('/api/v2/ai/store_reviews', (c) => {
      const praised = state.catalogue.products.filter(({ TotalRatings }) => TotalRatings > 20);
      // Each product gives its first five-star review or nothing, so the list has at most 12
      // entries.
      const list = praised.slice(0, 12).flatMap((product) => {
        const review = createReviews(product).find(({ Rating }) => Rating === 5);
        return review ? [review] : [];
      });
      return c.json({
        data: {
          reviews_count: list.length,
          reviews_list: list.map((review) => ({
            store_review_id: review.ReviewId,
            rating: review.Rating,
            date: review.Date,
            review: review.Review,
            reviewer_name: review.User.Name,
          })),
        },
      });
    });
}
