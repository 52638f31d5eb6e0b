/*
 * Shows a notice that leaves nothing to decide: the button and the dismissal both call `onClose`.
 * The paragraph is centered to match the 'centered' layout, which the other age dialogs do not
 * use.
 */
import { UNDERAGE_NOTICE_MESSAGE, UNDERAGE_NOTICE_TITLE } from '../ageTexts';
import { DialogModal } from '@/components/Shared/DialogModal';
import { DialogParagraph } from '@/components/Shared/DialogModal/DialogParagraph';

interface Props {
  visible: boolean;
  onClose(): void;
}

/** Tells a minor that purchases are blocked. */
export function UnderageNoticeDialog({ visible, onClose }: Props) {
  return (
    <DialogModal
      visible={visible}
      variant="blocked"
      layout="centered"
      title={UNDERAGE_NOTICE_TITLE}
      primaryAction={{ label: 'Entendido', onPress: onClose }}
      onDismiss={onClose}
    >
      <DialogParagraph centered>{UNDERAGE_NOTICE_MESSAGE}</DialogParagraph>
    </DialogModal>
  );
}
