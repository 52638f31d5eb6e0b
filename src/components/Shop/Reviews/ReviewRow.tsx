import { memo } from 'react';
import { ReviewCard } from './ReviewCard';
import { fullReviewToReviewCardData, vozClienteToReviewCardData } from './reviewCardData';
import type { ReviewVotes } from './useReviewVote';
import type { VozClienteReview } from './vozClienteReviews';
import type { FullReview } from '@/services/reviews/reviews';

export type AnyReview = FullReview | VozClienteReview;

const reviewIdOf = (review: AnyReview) => ('texto' in review ? review.review_id : review.ReviewId);

/** The id alone is not unique: a theme or a first page can list a review twice. */
export const reviewKeyExtractor = (review: AnyReview, position: number) =>
  `${position} ${reviewIdOf(review)}`;

/** The card of a review of either service. It re-renders only when its own vote changes. */
export function ReviewRow({ review, votes }: { review: AnyReview; votes: ReviewVotes }) {
  const id = reviewIdOf(review);
  const own = { likes: votes.likesFor(id), voted: votes.isVoted(id), voting: votes.isVoting(id) };
  return <MemoizedRow review={review} onVote={votes.vote} {...own} />;
}

interface RowProps {
  review: AnyReview;
  likes?: number;
  voted: boolean;
  voting: boolean;
  onVote: ReviewVotes['vote'];
}

const MemoizedRow = memo(function MemoizedRow({ review, likes, voted, voting, onVote }: RowProps) {
  const card =
    'texto' in review
      ? vozClienteToReviewCardData(review, likes)
      : fullReviewToReviewCardData(review, likes);
  return (
    <ReviewCard
      review={card}
      isVoted={voted}
      isVoting={voting}
      onVote={() => onVote(card.reviewId)}
    />
  );
});
