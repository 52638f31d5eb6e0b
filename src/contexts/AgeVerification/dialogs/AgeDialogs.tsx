/*
 * Maps the one dialog that is due to three components, of which at most one is visible. While
 * `isBlocked` is true, 'divergence' shows the notice of used-up attempts instead of the offer to
 * correct; 'none' hides all three.
 */
import type { AgeDialog } from '../AgeVerificationContext';
import { AttemptsExhaustedDialog } from './AttemptsExhaustedDialog';
import { DivergenceDialog } from './DivergenceDialog';
import { UnderageNoticeDialog } from './UnderageNoticeDialog';

interface Props {
  dialog: AgeDialog;
  isBlocked: boolean;
  onFix(): void;
  onClose(): void;
}

/** The dialogs that `AgeVerificationProvider` shows. */
export const AgeDialogs = ({ dialog, isBlocked, onFix, onClose }: Props) => (
  <>
    <DivergenceDialog
      visible={dialog === 'divergence' && !isBlocked}
      onFix={onFix}
      onDismiss={onClose}
    />
    <AttemptsExhaustedDialog visible={dialog === 'divergence' && isBlocked} onClose={onClose} />
    <UnderageNoticeDialog visible={dialog === 'underageNotice'} onClose={onClose} />
  </>
);
