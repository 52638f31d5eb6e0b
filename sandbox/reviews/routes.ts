import { Hono } from 'hono';
import type { CatalogueState } from '../catalogue/state.ts';
import { RECOMMENDATION, recommendationOf, type FullReview } from './data/reviews.ts';
import type { ReviewsState } from './state.ts';

type State = CatalogueState & ReviewsState;

const ANSWERS = ['Sim', 'Não'];
const FIRST_ANSWER_ID = 77;
const QUESTIONS_A_PAGE = 5;

/** Reviews and questions, behind the admin back end. */
export function reviews(state: State): Hono {
  const find = (id: string) => state.catalogue.byIds([id])[0];
  return new Hono()
    .get('/review/:id/fullreview', (c) => {
      const product = find(c.req.param('id'));
      const all = product ? state.reviews.of(product) : [];
      const { page = '1', count = '5', ...query } = c.req.query();
      const isIgnored = state.reviews.ignoresQuery.has(c.req.param('id'));
      const { orderBy = '1', rating, filterValueId }: typeof query = isIgnored ? {} : query;
      const answer = ANSWERS[Number(filterValueId) - FIRST_ANSWER_ID];
      const asked = ordered(all, orderBy).filter(
        (review) =>
          (!rating || review.Rating === Number(rating)) &&
          (!filterValueId || recommendationOf(review) === answer),
      );
      const start = (Number(page) - 1) * Number(count);
      return c.json({
        Element: {
          Reviews: asked.slice(start, start + Number(count)),
          Rating: meanOf(all),
          TotalRatings: all.length,
          RatingHistogram: all.length ? { RatingList: histogramOf(all) } : null,
          Filters: all.length ? [{ Name: RECOMMENDATION, FilterValues: filterValuesOf(all) }] : [],
        },
        Total: asked.length,
        Pagination: {
          TotalItems: asked.length,
          PageCount: Math.ceil(asked.length / Number(count)),
        },
      });
    })
    .post('/review/insert', async (c) => {
      const { Product, User, ...review } = await c.req.json<
        FullReview & { Product: { ProductId: string }; User: { Email: string } }
      >();
      const product = find(String(Product.ProductId));
      if (!product || !(review.Rating >= 1 && review.Rating <= 5) || !review.Review?.trim()) {
        return c.json({ HasErrors: true, ErrorList: [{ Error: 'Avaliação inválida' }] });
      }
      const author = `${product.productId} ${User.Email}`;
      if (state.reviews.authors.has(author)) {
        return c.json({ HasErrors: true, ErrorList: [{ Error: 'Produto já avaliado' }] });
      }
      state.reviews.authors.add(author);
      const all = state.reviews.of(product);
      const ReviewId = Number(product.productId) * 1000 + all.length;
      all.unshift({ ...review, ReviewId, User: { Name: User.Name }, Likes: 0 });
      return c.json({ HasErrors: false, ErrorList: [] });
    })
    .post('/reviewvote/vote', async (c) => {
      const review = state.reviews.find(
        Number((await c.req.json<{ reviewId: unknown }>()).reviewId),
      );
      if (!review)
        return c.json({ HasErrors: true, ErrorList: [{ Error: 'Avaliação não encontrada' }] });
      review.Likes += 1;
      return c.json({ HasErrors: false, ErrorList: [], Element: { TotalLikes: review.Likes } });
    })
    .get('/question/:id/:page', (c) => {
      const product = find(c.req.param('id'));
      const all = product ? state.reviews.questionsOn(product) : [];
      const start = (Number(c.req.param('page')) - 1) * QUESTIONS_A_PAGE;
      return c.json({
        Element: all.slice(start, start + QUESTIONS_A_PAGE),
        Pagination: { PageCount: Math.ceil(all.length / QUESTIONS_A_PAGE) },
      });
    })
    .post('/question', async (c) => {
      const { Question, Date, User, Product } = await c.req.json();
      const product = find(String(Product?.ProductId));
      if (!product || !Question) return c.json({ message: 'Invalid question' }, 400);
      const question = { Question, Date, User: { Name: User?.Name }, Answers: [] };
      state.reviews.questionsOn(product).unshift(question);
      return c.json(question, 201);
    });
}

function ordered(reviews: FullReview[], code: string): FullReview[] {
  if (code === '2') return reviews.toReversed();
  if (code === '3') return reviews.toSorted((a, b) => b.Rating - a.Rating);
  if (code === '4') return reviews.toSorted((a, b) => a.Rating - b.Rating);
  return reviews;
}

const meanOf = (reviews: FullReview[]) =>
  reviews.length ? reviews.reduce((sum, { Rating }) => sum + Rating, 0) / reviews.length : 0;

const histogramOf = (reviews: FullReview[]) =>
  [5, 4, 3, 2, 1].map((Rate) => {
    const Total = reviews.filter(({ Rating }) => Rating === Rate).length;
    const PercentRating = (Total / reviews.length) * 100;
    return { Rate, Total, TotalReviews: reviews.length, PercentRating };
  });

const filterValuesOf = (reviews: FullReview[]) =>
  ANSWERS.map((Name, at) => ({
    FilterValueId: FIRST_ANSWER_ID + at,
    Name,
    Count: reviews.filter((review) => recommendationOf(review) === Name).length,
  }));
