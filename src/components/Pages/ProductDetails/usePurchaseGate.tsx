import { useState } from 'react';
import { CorporateModal } from '@/components/Shop/PurchaseGates/CorporateModal';
import { PurchaseRestrictionDialog } from '@/components/Shop/PurchaseGates/PurchaseRestrictionDialog';
import { useLogin } from '@/contexts/Login/loginSession';
import { usePurchaseRestriction } from '@/contexts/PurchaseRestriction/usePurchaseRestriction';
import { isUnderageUser } from '@/utils/ageRules';

/**
 * Who may not buy here is told why: minors and whoever's age is in doubt first, then companies.
 * Every place with buy buttons has a gate of its own and draws its `notices`.
 */
export function usePurchaseGate() {
  const userData = useLogin((session) => session.userData);
  const { isPurchaseRestricted, showPurchaseRestriction, ...restriction } =
    usePurchaseRestriction();
  const [isCorporateNoticeOpen, setIsCorporateNoticeOpen] = useState(false);
  const [wasClosed, setWasClosed] = useState(false);

  return {
    isPurchaseRestricted,
    isUnderage: isUnderageUser(userData || undefined),

    /** False after having told why not. */
    pass(): boolean {
      if (isPurchaseRestricted) showPurchaseRestriction();
      else if (userData && userData.isCorporate) setIsCorporateNoticeOpen(true);
      else return true;
      setWasClosed(true);
      return false;
    },

    // Most shoppers never see one.
    notices: wasClosed && (
      <>
        <CorporateModal
          visible={isCorporateNoticeOpen}
          onContinue={() => setIsCorporateNoticeOpen(false)}
        />
        <PurchaseRestrictionDialog {...restriction} />
      </>
    ),
  };
}
