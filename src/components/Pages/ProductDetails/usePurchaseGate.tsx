import { useState } from 'react';
import { CorporateModal } from '@/components/Shop/PurchaseGates/CorporateModal';
import { PurchaseRestrictionDialog } from '@/components/Shop/PurchaseGates/PurchaseRestrictionDialog';
import { useLogin } from '@/contexts/Login/loginSession';
import { usePurchaseRestriction } from '@/contexts/PurchaseRestriction/usePurchaseRestriction';
import { isUnderageUser } from '@/utils/ageRules';

/**
 * Blocks a purchase and shows the reason: first underage or unverified customers, then companies.
 * Each component with buy buttons uses its own gate and renders its `notices`.
 */
export function usePurchaseGate() {
  const userData = useLogin((session) => session.userData);
  const { isPurchaseRestricted, showPurchaseRestriction, ...restriction } =
    usePurchaseRestriction();
  const [isCorporateNoticeOpen, setIsCorporateNoticeOpen] = useState(false);
  const [wasBlocked, setWasBlocked] = useState(false);

  return {
    isPurchaseRestricted,
    isUnderage: isUnderageUser(userData || undefined),

    /** Returns false and opens the matching notice when the purchase is blocked. */
    pass(): boolean {
      if (isPurchaseRestricted) showPurchaseRestriction();
      else if (userData && userData.isCorporate) setIsCorporateNoticeOpen(true);
      else return true;
      setWasBlocked(true);
      return false;
    },

    // Mounted on first use, because most customers are never blocked.
    notices: wasBlocked && (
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
