import { useState } from 'react';
import { ClubDialog } from '../shared/ClubDialog';
import { PlaceholderCards } from '../shared/PlaceholderCards';
import { LoginModal } from '../shared/LoginModal';
import { useMemberEmail } from '../shared/useClubLogin';
import type { useCustomerPoints } from '../useCustomerPoints';
import { BirthdayModal } from './BirthdayModal';
import { KnowMoreContent } from './KnowMoreContent';
import { type ObjectiveDialog, ObjectiveItem } from './ObjectiveItem';
import { ReferFriendModal } from './ReferFriendModal';
import { Loader } from '@/components/Shared/Loader';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { handleRequestError } from '@/components/Shared/messages';
import { getCustomerInfo, getObjectives } from '@/services/club/norvClub';
import { useLoad } from '@/stores/useLoad';

const DIALOG_LABELS: Record<ObjectiveDialog, string> = {
  knowMore: 'Regra de pontos',
  birthday: 'Aniversário',
  referFriend: 'Indique um amigo',
};

const onError = () => handleRequestError('Ocorreu um erro ao buscar os objetivos');

/**
 * Give it the customer's e-mail as `key`, so that another customer gets no open dialog. The club has
 * no profile of a new customer until `points`, which enrols him, has loaded.
 */
export function Objectives({ points }: { points: ReturnType<typeof useCustomerPoints> }) {
  const email = useMemberEmail();
  const isEnrolling = points.isLoading;
  const objectives = useLoad(getObjectives, [], { onError });
  const canLoadProfile = email !== '' && !isEnrolling;
  const profile = useLoad(canLoadProfile && (() => getCustomerInfo(email)), [email, isEnrolling], {
    forCustomer: true,
    onError,
  });
  const isLoading = objectives.isLoading || profile.isLoading || (email !== '' && isEnrolling);
  const customerInfo = profile.data?.Result;
  const refetch = () => Promise.all([objectives.reload(), profile.reload()]);
  const [dialog, setDialog] = useState<ObjectiveDialog | null>(null);
  const close = () => setDialog(null);
  // The save can finish after the customer has opened another dialog.
  const closeBirthday = () => setDialog((open) => (open === 'birthday' ? null : open));

  function renderList() {
    if (isLoading) return <PlaceholderCards count={5} />;
    if (!objectives.data) return <LoadFailure onRetry={refetch} />;
    return objectives.data.map((objective) => (
      <ObjectiveItem
        key={objective.Title}
        objective={objective}
        customerInfo={customerInfo ?? (profile.error ? undefined : {})}
        handleOpenModal={setDialog}
      />
    ));
  }

  function renderDialog() {
    if (dialog === 'knowMore') return <KnowMoreContent />;
    if (!email) return <LoginModal handleCloseModal={close} />;
    if (dialog === 'birthday') {
      return <BirthdayModal handleCloseModal={closeBirthday} refetch={refetch} />;
    }
    if (customerInfo) {
      return <ReferFriendModal handleCloseModal={close} customerInfo={customerInfo} />;
    }
    // The enrolment may have failed. The profile loads again after it.
    return isLoading ? <Loader /> : <LoadFailure onRetry={points.handleCustomerData} />;
  }

  return (
    <>
      {renderList()}
      {dialog && (
        <ClubDialog label={DIALOG_LABELS[dialog]} onClose={close}>
          {renderDialog()}
        </ClubDialog>
      )}
    </>
  );
}
