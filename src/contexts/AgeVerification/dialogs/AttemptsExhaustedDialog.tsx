/*
 * Renders an alert with a single button. The button and the dismissal both call `onClose`, so
 * every way out that is wired here has the same effect, and the caller alone decides when
 * `visible` turns false.
 */
import { ATTEMPTS_EXHAUSTED_MESSAGE, ATTEMPTS_EXHAUSTED_TITLE } from '../ageTexts';
import { DialogModal } from '@/components/Shared/DialogModal';
import { DialogParagraph } from '@/components/Shared/DialogModal/DialogParagraph';

interface Props {
  visible: boolean;
  onClose(): void;
}

/** The customer has used all verification attempts and must wait 24 hours. */
export function AttemptsExhaustedDialog({ visible, onClose }: Props) {
  return (
    <DialogModal
      visible={visible}
      variant="alert"
      layout="inline"
      title={ATTEMPTS_EXHAUSTED_TITLE}
      primaryAction={{ label: 'Entendido', onPress: onClose }}
      onDismiss={onClose}
    >
      <DialogParagraph>{ATTEMPTS_EXHAUSTED_MESSAGE}</DialogParagraph>
    </DialogModal>
  );
}
