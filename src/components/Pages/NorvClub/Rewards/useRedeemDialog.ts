import { useEffect, useRef, useState } from 'react';
import { useMemberEmail } from '../shared/useClubLogin';
import { redeem } from './rewardRules';
import { handleRequestError, handleRequestSuccess } from '@/components/Shared/messages';
import type { ClubCustomerPoints, ClubReward } from '@/services/norvClub';
import { sameCustomer } from '@/services/session/currentCustomer';
import { useSubmit } from '@/utils/useSubmit';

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
  const wasClosed = useRef(false);
  useEffect(() => () => void (wasClosed.current = true), []);

  const { submit, isSubmitting } = useSubmit(async () => {
    if (!dialog) return;
    if (!customerData || !email) return setDialog({ ...dialog, step: 'login' });
    const isSameCustomer = sameCustomer();
    wasClosed.current = false;
    const outcome = await redeem(dialog.reward, email, customerData.PointsBalance);
    if (!isSameCustomer()) return;
    if (outcome === 'failed') return handleRequestError('Ocorreu um erro ao resgatar a recompensa');
    if (outcome === 'redeemed' && !wasClosed.current) {
      return setDialog({ ...dialog, step: 'success' });
    }
    // There is no "ENTENDI" to reload the balance in these two cases.
    setDialog(undefined);
    await handleCustomerData();
    if (outcome === 'redeemed') handleRequestSuccess('Troca confirmada');
    else handleRequestError('Não foi possível confirmar a troca. Confira seu histórico de pontos.');
  });

  return {
    dialog,
    isRedeeming: isSubmitting,
    handleConfirm: submit,
    open: (reward: ClubReward) => setDialog({ reward, step: 'description', email }),
    close() {
      wasClosed.current = true;
      setDialog(undefined);
    },
  };
}
