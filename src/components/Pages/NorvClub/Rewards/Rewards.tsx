import { ClubDialog } from '../shared/ClubDialog';
import { PlaceholderCards } from '../shared/PlaceholderCards';
import { LoginModal } from '../shared/LoginModal';
import { RewardItem } from './RewardItem';
import { RewardDescription, RewardSuccess } from './RewardSteps';
import { type BalanceProps, useRedeemDialog } from './useRedeemDialog';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { handleRequestError } from '@/components/Shared/messages';
import { getRewards } from '@/services/club/norvClub';
import { useLoad } from '@/stores/useLoad';

export function Rewards(props: BalanceProps) {
  const { customerData, handleCustomerData } = props;
  const { data, isLoading, error, reload } = useLoad(getRewards, [], {
    onError: () => handleRequestError('Ocorreu um erro ao buscar as recompensas'),
  });
  const { dialog, isRedeeming, handleConfirm, open, close } = useRedeemDialog(props);

  function acknowledge() {
    close();
    void handleCustomerData();
  }

  if (isLoading) return <PlaceholderCards count={4} />;
  if (error) return <LoadFailure onRetry={reload} />;
  return (
    <>
      {data?.map((reward) => (
        <RewardItem
          key={reward.Id}
          rewardData={reward}
          customerData={customerData}
          handlePress={() => open(reward)}
        />
      ))}
      {dialog && (
        <ClubDialog label="Recompensa" hasCloseIcon={dialog.step !== 'success'} onClose={close}>
          {dialog.step === 'login' && <LoginModal handleCloseModal={close} />}
          {dialog.step === 'success' && <RewardSuccess onAcknowledge={acknowledge} />}
          {dialog.step === 'description' && (
            <RewardDescription
              selectedItem={dialog.reward}
              customerData={customerData}
              modalLoading={isRedeeming}
              handleConfirm={handleConfirm}
              onClose={close}
            />
          )}
        </ClubDialog>
      )}
    </>
  );
}
