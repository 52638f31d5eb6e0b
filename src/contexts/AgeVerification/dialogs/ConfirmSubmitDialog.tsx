/*
 * Shows both values for a last look and leaves the decision to the caller. Only the main button
 * calls `onConfirm`; the second button and the dismissal share `onReview`, so closing the dialog
 * never submits anything.
 */
import { CONFIRM_SUBMIT_MESSAGE, CONFIRM_SUBMIT_TITLE } from '../ageTexts';
import { DialogModal } from '@/components/Shared/DialogModal';
import { DialogParagraph } from '@/components/Shared/DialogModal/DialogParagraph';
import { Summary, SummaryRow } from '@/components/Shared/DialogModal/Summary';

interface Props {
  visible: boolean;
  /**
   * Goes into the summary unchanged, like `birthDate`, so the caller does any formatting.
   */
  document: string;
  birthDate: string;
  onConfirm(): void;
  onReview(): void;
}

/** Asks to confirm the CPF and birth date, which can't be changed once submitted. */
export function ConfirmSubmitDialog({ visible, document, birthDate, onConfirm, onReview }: Props) {
  return (
    <DialogModal
      visible={visible}
      variant="alert"
      layout="inline"
      title={CONFIRM_SUBMIT_TITLE}
      primaryAction={{ label: 'Confirmar e validar', onPress: onConfirm }}
      secondaryAction={{ label: 'Revisar', onPress: onReview }}
      onDismiss={onReview}
    >
      <Summary>
        <SummaryRow label="CPF" value={document} />
        <SummaryRow label="Data de nascimento" value={birthDate} />
      </Summary>
      <DialogParagraph>{CONFIRM_SUBMIT_MESSAGE}</DialogParagraph>
    </DialogModal>
  );
}
