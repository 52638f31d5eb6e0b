/*
 * Gives the customer two ways out: the main button calls `onFix`, while the second button and the
 * dismissal share `onDismiss`, so closing means the same as postponing.
 */
import {
  DIVERGENCE_MODAL_MESSAGE,
  DIVERGENCE_MODAL_PURCHASE_MESSAGE,
  DIVERGENCE_MODAL_TITLE,
} from '../ageTexts';
import { DialogModal } from '@/components/Shared/DialogModal';
import { DialogParagraph } from '@/components/Shared/DialogModal/DialogParagraph';

interface Props {
  visible: boolean;
  /**
   * `AgeVerificationProvider` closes the dialog here before it navigates to the verification page.
   */
  onFix(): void;
  onDismiss(): void;
}

/** Offers to correct data that differ from the federal registry. */
export function DivergenceDialog({ visible, onFix, onDismiss }: Props) {
  return (
    <DialogModal
      visible={visible}
      variant="info"
      layout="inline"
      title={DIVERGENCE_MODAL_TITLE}
      primaryAction={{ label: 'Corrigir agora', onPress: onFix }}
      secondaryAction={{ label: 'Agora não', onPress: onDismiss }}
      onDismiss={onDismiss}
    >
      <DialogParagraph>
        {`${DIVERGENCE_MODAL_MESSAGE}\n\n${DIVERGENCE_MODAL_PURCHASE_MESSAGE}`}
      </DialogParagraph>
    </DialogModal>
  );
}
