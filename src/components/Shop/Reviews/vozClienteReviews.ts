import { useMemo } from 'react';
import type { ReviewId } from '@/services/reviews/reviews';
import { getVozCliente, type ReviewTag, type VozClienteData } from '@/services/ai/vozCliente';
import { useLoad } from '@/stores/useLoad';

/** One review of the AI service. */
export interface VozClienteReview {
  texto: string;
  photos: string[];
  videos: string[];
  /** The review's id in the review service. */
  review_id: ReviewId | null;
  rating: number | null;
  date: string | null;
  reviewer_name: string;
  title: string | null;
  recommends: string | null;
  verified_purchase: boolean;
  likes: number;
  dislikes: number;
}

export const buildVozClienteReviews = ({
  reviews_list = [],
  reviews_media = [],
  reviews_meta = [],
}: VozClienteData): VozClienteReview[] =>
  reviews_list.map((texto, at) => ({
    texto,
    photos: [],
    videos: [],
    review_id: null,
    rating: null,
    date: null,
    title: null,
    recommends: null,
    verified_purchase: false,
    likes: 0,
    dislikes: 0,
    ...reviews_media[at],
    ...reviews_meta[at],
    reviewer_name: reviews_meta[at]?.reviewer_name || 'Cliente',
  }));

/** The reviews that speak of a theme. A position that names no review is skipped. */
export const getTagReviews = (reviews: VozClienteReview[], tag?: ReviewTag): VozClienteReview[] =>
  (tag?.reviews ?? []).flatMap((position) => reviews[position] ?? []);

/** A product's AI reviews and summary. Both are empty after a failed request. */
export function useVozCliente(productId?: string) {
  const { data, isLoading, error } = useLoad(!!productId && (() => getVozCliente(productId)), [
    productId,
  ]);
  const aiReviews = useMemo(() => (data ? buildVozClienteReviews(data) : []), [data]);
  return { aiReviews, summary: data?.ai_evaluation_summary, isLoading, error };
}
