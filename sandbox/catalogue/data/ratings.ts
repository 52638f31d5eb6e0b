/*
 * Invents star counts for a product from its id and averages such counts.
 */
import { chance } from './variant.ts';

/** Rating counts from one to five stars. Deterministic for an id. */
export function ratingsOf(productId: string): number[] {
  // Squaring favours small totals: 0.5 gives 32, and the maximum is 129.
  const total = Math.floor(chance(`ratings ${productId}`) ** 2 * 130);
  const liked = 0.55 + chance(`liked ${productId}`) * 0.4;
  const shares = [(1 - liked) * 0.12, (1 - liked) * 0.1, (1 - liked) * 0.28, (1 - liked) * 0.5];
  const lower = shares.map((share) => Math.round(share * total));
  // Five stars take the remainder, so rounding never changes the total.
  return [...lower, total - lower.reduce((sum, count) => sum + count, 0)];
}

export function meanOf(ratings: number[]): number {
  const total = ratings.reduce((sum, count) => sum + count, 0);
  const stars = ratings.reduce((sum, count, at) => sum + count * (at + 1), 0);
  // Without ratings the mean is 0 instead of NaN.
  return total ? Math.round((stars / total) * 10) / 10 : 0;
}
