import { useEffect, useRef, useState } from 'react';
import { useMemberEmail } from '../shared/useClubLogin';
import { redeem, rewardName } from './rewardRules';
import { handleRequestError, handleRequestSuccess } from '@/components/Shared/messages';
import type { ClubCustomerPoints, ClubReward } from '@/services/club/norvClub';
import { sameCustomer } from '@/services/session/currentCustomer';
import { useSubmit } from '@/stores/useSubmit';

export interface BalanceProps {
  /** Missing for a guest, and until the balance has loaded. */
  customerData?: ClubCustomerPoints;
  handleCustomerData(): Promise<void>;
}

interface RedeemDialog {
  reward: ClubReward;
  step: 'description' | 'login' | 'success';
  /** The customer who opened it. */
  email: string;
}

export function useRedeemDialog({ customerData, handleCustomerData }: BalanceProps) {
  const email = useMemberEmail();
  const [dialog, setDialog] = useState<RedeemDialog>();
  if (dialog && dialog.email !== email) setDialog(undefined);
  const shownReward = useRef<string | number>(undefined);
  useEffect(() => {
    shownReward.current = dialog?.reward.Id;
    return () => void (shownReward.current = undefined);
  }, [dialog]);

  const { submit, isSubmitting } = useSubmit(async () => {
    if (!dialog) return;
    if (!customerData || !email) return setDialog({ ...dialog, step: 'login' });
    const isSameCustomer = sameCustomer();
    const { reward } = dialog;
    const outcome = await redeem(reward, email, customerData.PointsBalance);
    if (!isSameCustomer()) return;

    // The dialog may have been closed, or show another reward, by now.
    const isShown = shownReward.current === reward.Id;
    if (isShown && outcome === 'redeemed') return setDialog({ ...dialog, step: 'success' });
    if (isShown && outcome === 'unknown') setDialog(undefined);
    // There is no "ENTENDI" to reload the balance in these cases.
    if (outcome !== 'failed') await handleCustomerData();
    const suffix = isShown ? '' : `: ${rewardName(reward)}`;
    if (outcome === 'redeemed') return handleRequestSuccess(`Troca confirmada${suffix}`);
    handleRequestError(
      outcome === 'failed'
        ? `Ocorreu um erro ao resgatar a recompensa${suffix}`
        : `Não foi possível confirmar a troca${suffix}. Confira seu histórico de pontos.`,
    );
  });

  return {
    dialog,
    isRedeeming: isSubmitting,
    handleConfirm: submit,
    open: (reward: ClubReward) => setDialog({ reward, step: 'description', email }),
    close: () => setDialog(undefined),
  };
}
