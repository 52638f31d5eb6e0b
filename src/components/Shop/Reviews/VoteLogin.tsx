/*
 * Shows the login modal while the shared votes object asks for it, and gives the modal that
 * object's setter, so closing it resets the same flag.
 */
import { useNavigation } from '@react-navigation/native';
import { ModalLogin } from '../ModalLogin';
import type { ReviewVotes } from './useReviewVote';
import type { AppNavigation } from '@/navigation/params';

/** The login sheet that a guest's vote opens. */
export function VoteLogin({ votes }: { votes: ReviewVotes }) {
  const navigation = useNavigation<AppNavigation>();
  if (!votes.showLoginModal) return null;
  return (
    <ModalLogin
      isOpen
      setIsOpen={votes.setShowLoginModal}
      navigation={navigation}
      title="Faça login para curtir a avaliação"
    />
  );
}
