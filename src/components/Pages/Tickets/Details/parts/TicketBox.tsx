/*
 * Shows the summary of one ticket with its attachments and up to two buttons. It keeps no state:
 * presses go to the parent through the callbacks, and the attachment links share one opener. The
 * status sets the badge and the wording of the first button, while canBeRated decides whether the
 * second one appears. The record may be incomplete, so its texts have fallbacks.
 */
import { AttachmentLink } from '../../attachments/AttachmentLink';
import type { AttachmentOpener } from '../../attachments/useAttachmentPreview';
import { Field } from '../../parts/cardParts';
import { ProtocolStatusBadge } from '../../parts/ProtocolStatusBadge';
import { canBeRated } from '../rating/feedbackRules';
import { Box } from './Box';
import { NorvButton } from '@/components/Shared/NorvButton';
import {
  getMessageAttachments,
  getProtocolMessages,
  type ProtocolRecord,
} from '@/services/tickets/protocolRecords';
import { getProtocolStatusValue } from '@/services/tickets/protocolStatus';
import { colors } from '@/theme/colors';

interface Props {
  ticket: Partial<ProtocolRecord>;
  opener: AttachmentOpener;
  onOpenMessages(): void;
  onRate(): void;
}

export function TicketBox({ ticket, opener, onOpenMessages, onRate }: Props) {
  const status = getProtocolStatusValue(ticket);
  const isClosed = status === 'CLOSED';
  const messages = getProtocolMessages(ticket);
  // Files from all messages go into one list, in message order. If it is empty, the whole
  // attachments field is left out.
  const attachments = messages.flatMap(getMessageAttachments);

  // The subject can be one value or a list: wrapping and flattening turns 'A' into ['A'] and
  // leaves ['A', 'B'] as it is, shown as "A, B". A missing subject joins to an empty text and so
  // becomes N/A.
  return (
    <Box title="Informações de atendimento" bold="atendimento">
      <Field label="Protocolo de atendimento" value={ticket.id || 'N/A'} />
      <Field label="Status">
        <ProtocolStatusBadge status={status} />
      </Field>
      <Field label="Assunto" value={[ticket.subject].flat().join(', ') || 'N/A'} />
      <Field label="Descrição" value={messages[0]?.message || 'Sem descrição disponível'} />
      {attachments.length > 0 && (
        <Field label="Anexos">
          {attachments.map((attachment, at) => (
            <AttachmentLink key={at} attachment={attachment} opener={opener} />
          ))}
        </Field>
      )}
      <NorvButton
        variant="action"
        isPrimary={!isClosed}
        textColor={isClosed ? colors.primaryColorDark : undefined}
        margin={[4, 0, 0]}
        onPress={onOpenMessages}
      >
        {isClosed ? 'Visualizar histórico' : 'Conversar com atendente'}
      </NorvButton>
      {canBeRated(ticket) && (
        <NorvButton variant="action" onPress={onRate}>
          Avaliar atendimento
        </NorvButton>
      )}
    </Box>
  );
}
