import type { CatalogProduct } from '../catalogue/data/product.ts';
import { createQuestions, type ProductQuestion } from './data/questions.ts';
import { createReviews, type FullReview } from './data/reviews.ts';

/** Reviews and questions, generated on a product's first request. */
class Reviews {
  private readonly reviews = new Map<string, FullReview[]>();
  private readonly questions = new Map<string, ProductQuestion[]>();
  /** Uploaded photos by name. */
  readonly photos = new Map<string, Uint8Array<ArrayBuffer>>();
  /** "<product id> <e-mail>" of each posted review: the service takes one per customer and product. */
  readonly authors = new Set<string>();
  /** The products for which the list ignores order and filters, as the real service sometimes does. */
  readonly ignoresQuery = new Set(['102000']);

  /** The newest first. */
  of(product: CatalogProduct): FullReview[] {
    return remembered(this.reviews, product, createReviews);
  }

  questionsOn(product: CatalogProduct): ProductQuestion[] {
    return remembered(this.questions, product, createQuestions);
  }

  find(reviewId: number): FullReview | undefined {
    return [...this.reviews.values()].flat().find((review) => review.ReviewId === reviewId);
  }
}

function remembered<T>(
  kept: Map<string, T[]>,
  product: CatalogProduct,
  create: (product: CatalogProduct) => T[],
): T[] {
  const found = kept.get(product.productId) ?? create(product);
  kept.set(product.productId, found);
  return found;
}

export const createReviewsState = () => ({ reviews: new Reviews() });

export type ReviewsState = ReturnType<typeof createReviewsState>;
