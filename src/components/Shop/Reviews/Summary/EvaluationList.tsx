import { useEffect, useMemo } from 'react';
import { PhotoGallery } from '../PhotoGallery';
import { photosOf, servicePhotosOf } from '../reviewCardData';
import { selectPdpReviews } from '../reviewOrder';
import { ReviewRow } from '../ReviewRow';
import { LoaderContainer } from '../totals';
import { useReviewVote } from '../useReviewVote';
import { EmptyTagFilterMessage, VoiceOfCustomer } from '../VoiceOfCustomer';
import { VoteLogin } from '../VoteLogin';
import { getTagReviews, useVozCliente } from '../vozClienteReviews';
import { HeaderProduct } from './TotalEvaluations';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { handleRequestError } from '@/components/Shared/messages';
import type { CatalogProduct } from '@/services/catalogue/products';
import { getReviewPage, REVIEW_PAGE_SIZE } from '@/services/reviews/reviews';
import { useLoad } from '@/stores/useLoad';
import { useDidMountEffect } from '@/components/Shared/useDidMountEffect';

interface Props {
  product: CatalogProduct;
  rating: number;
  onHasReviews(hasReviews: boolean): void;
  selectedTagIndex: number | null;
  onTagPress(position: number): void;
}

const MAX_CARDS = 3;

/** The totals, photos, AI summary and a few cards. AI reviews take precedence over the service's. */
export function EvaluationList({ product, rating, onHasReviews, ...selection }: Props) {
  const { productId } = product;
  const votes = useReviewVote();
  const { aiReviews, summary } = useVozCliente(productId);
  const { data, isLoading, error, reload } = useLoad(
    () => getReviewPage(productId, 1, REVIEW_PAGE_SIZE, '1'),
    [productId],
    { onError: () => handleRequestError('Ocorreu um erro ao carregar avaliações.') },
  );
  useDidMountEffect(() => void reload(), [product]);

  const { Reviews, TotalRatings, RatingHistogram, Filters } = data?.Element ?? {};
  const hasReviews = aiReviews.length > 0 || !!Reviews?.length || Number(TotalRatings) > 0;
  useEffect(() => onHasReviews(hasReviews), [hasReviews, onHasReviews]);

  const photos = useMemo(
    () => (aiReviews.length ? photosOf(aiReviews) : servicePhotosOf(Reviews ?? [])),
    [aiReviews, Reviews],
  );
  const tag = summary?.tags?.[selection.selectedTagIndex ?? -1];
  const shown =
    tag || aiReviews.length
      ? selectPdpReviews(tag ? getTagReviews(aiReviews, tag) : aiReviews, MAX_CARDS)
      : (Reviews ?? []).slice(0, MAX_CARDS);

  return (
    <>
      <VoteLogin votes={votes} />
      {error && !data ? (
        <LoadFailure text="Não foi possível carregar as avaliações." onRetry={reload} />
      ) : (
        <HeaderProduct
          ratingList={RatingHistogram?.RatingList}
          rating={rating}
          isLoading={isLoading}
          reviews={aiReviews}
          filters={Filters}
        />
      )}
      <PhotoGallery photos={photos} />
      <VoiceOfCustomer summary={summary} totalRatings={TotalRatings} {...selection} />
      {tag && !shown.length && <EmptyTagFilterMessage />}
      {shown.map((review, at) => (
        <ReviewRow key={at} review={review} votes={votes} />
      ))}
      {isLoading && <LoaderContainer />}
    </>
  );
}
