import { useEffect, useState } from 'react';
import { createStore, useStore } from 'zustand';
import { handleRequestError } from '@/components/Shared/messages';
import { useLoginSession } from '@/contexts/Login/loginSession';
import { showSnackbar } from '@/platform/snackbar';
import type { ReviewId } from '@/services/reviews/reviews';
import { voteReviewAsUseful } from '@/services/reviews/reviewWrites';
import { onCustomerLeft } from '@/services/session/currentCustomer';

type Id = ReviewId | null | undefined;

export interface ReviewVotes {
  showLoginModal: boolean;
  setShowLoginModal(isShown: boolean): void;
  /** Never rejects. A guest gets the login sheet and has to vote again after the login. */
  vote(reviewId: Id): Promise<void>;
  isVoted(reviewId: Id): boolean;
  isVoting(reviewId: Id): boolean;
  /** The count that this screen's vote returned. */
  likesFor(reviewId: Id): number | undefined;
}

const THANKS_DURATION_MS = 1500;

/** The useful votes of one screen. The result is a new object after each change. */
export function useReviewVote(): ReviewVotes {
  const [store, setStore] = useState(createVotes);
  // The screen stays mounted after a logout, and the next customer has not voted yet.
  useEffect(() => onCustomerLeft(() => setStore(createVotes)), []);
  return useStore(store);
}

function createVotes() {
  const votes = new Map<Id, { isDone: boolean; likes?: number }>();
  return createStore<ReviewVotes>((set) => ({
    showLoginModal: false,
    setShowLoginModal: (showLoginModal) => set({ showLoginModal }),
    isVoted: (id) => votes.get(id)?.isDone === true,
    isVoting: (id) => votes.get(id)?.isDone === false,
    likesFor: (id) => votes.get(id)?.likes,

    async vote(id) {
      if (!id || votes.has(id)) return;
      const { userData, userLogin } = useLoginSession.getState();
      if (!userData && !userLogin) return set({ showLoginModal: true });
      votes.set(id, { isDone: false });
      set({});
      try {
        votes.set(id, { isDone: true, likes: (await voteReviewAsUseful(id)) ?? undefined });
        showSnackbar({ text: 'Agradecemos seu voto!', duration: THANKS_DURATION_MS });
      } catch {
        votes.delete(id);
        handleRequestError('Ocorreu um erro ao votar.');
      }
      set({});
    },
  }));
}
