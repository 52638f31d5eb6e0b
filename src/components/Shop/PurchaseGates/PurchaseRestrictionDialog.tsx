import { UnderageNoticeDialog } from '@/contexts/AgeVerification/dialogs/UnderageNoticeDialog';

interface Props {
  /** Both as `usePurchaseRestriction` gives them. */
  showUnderageModal: boolean;
  closeUnderageModal(): void;
}

/**
 * Tells a minor why he can't buy. Every screen whose buy buttons ask `usePurchaseRestriction` draws
 * it once; the dialog for customers whose data are in doubt belongs to the app's root.
 */
export function PurchaseRestrictionDialog({ showUnderageModal, closeUnderageModal }: Props) {
  return <UnderageNoticeDialog visible={showUnderageModal} onClose={closeUnderageModal} />;
}
