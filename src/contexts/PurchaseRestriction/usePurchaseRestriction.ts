import { useState } from 'react';
import { openDivergenceModal } from '@/contexts/AgeVerification/AgeVerificationContext';
import { useLogin } from '@/contexts/Login/loginSession';
import { type AgeData, getPurchaseRestriction } from '@/utils/ageRules';

/**
 * Whether the customer may buy, and the dialog that explains why not. On a screen with a buy button:
 *
 *   const { isPurchaseRestricted, showPurchaseRestriction, ...restriction } = usePurchaseRestriction();
 *   <NorvButton looksDisabled={isPurchaseRestricted}
 *     onPress={isPurchaseRestricted ? showPurchaseRestriction : buy}>Comprar</NorvButton>
 *   <PurchaseRestrictionDialog {...restriction} />
 */
export function usePurchaseRestriction(customer?: AgeData | '') {
  const loggedIn = useLogin((session) => session.userData);

  const [showUnderageModal, setShowUnderageModal] = useState(false);
  const restriction = getPurchaseRestriction((customer ?? loggedIn) || undefined);

  return {
    restriction,
    isPurchaseRestricted: restriction !== null,
    showUnderageModal,

    showPurchaseRestriction(): void {
      if (restriction === 'unverified') void openDivergenceModal();
      else setShowUnderageModal(true);
    },

    closeUnderageModal: () => setShowUnderageModal(false),
  };
}
