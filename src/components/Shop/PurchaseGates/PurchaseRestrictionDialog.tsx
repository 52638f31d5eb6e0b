import { UnderageNoticeDialog } from '@/contexts/AgeVerification/dialogs/UnderageNoticeDialog';

interface Props {
  /** Both props come from `usePurchaseRestriction`. */
  showUnderageModal: boolean;
  closeUnderageModal(): void;
}

/**
 * The underage notice. Every screen that uses `usePurchaseRestriction` renders it once. The
 * divergence dialog is rendered by `AgeVerificationProvider`.
 */
export function PurchaseRestrictionDialog({ showUnderageModal, closeUnderageModal }: Props) {
  return <UnderageNoticeDialog visible={showUnderageModal} onClose={closeUnderageModal} />;
}
