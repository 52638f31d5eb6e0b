import { isRecommendation } from '../reviewOrder';
import type { ReviewFilter } from '@/services/reviews/reviews';

/** The percentage of customers who recommend the product: by the filter's counts, else the reviews. */
export function recommendShare(
  filters: ReviewFilter[] = [],
  reviews: { recommends: string | null }[] = [],
): number | undefined {
  const answers = filters.find(isRecommendation)?.FilterValues ?? [];
  return (
    shareOf((answer) => Number(answers.find(({ Name }) => Name === answer)?.Count) || 0) ??
    shareOf((answer) => reviews.filter(({ recommends }) => recommends === answer).length)
  );
}

function shareOf(count: (answer: string) => number): number | undefined {
  const total = count('Sim') + count('Não');
  return total ? Math.round((count('Sim') * 100) / total) : undefined;
}
