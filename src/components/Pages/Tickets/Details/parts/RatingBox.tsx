/*
 * Shows the feedback the customer gave on a ticket. Depending on the ticket's subject, it is
 * either a yes or no answer on whether the request was solved, with an optional remark, or a score
 * in stars. The comment on the attendant follows in both cases when there is one.
 */
import { StyleSheet, View } from 'react-native';
import { Field } from '../../parts/cardParts';
import { isAutomaticResolvedSubject } from '../rating/feedbackRules';
import { Box } from './Box';
import { ReviewStars } from '@/components/Shared/ReviewStars';
import { Text } from '@/components/Shared/Text';
import type { ProtocolRecord } from '@/services/tickets/protocolRecords';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';

export function RatingBox({ ticket }: { ticket: Partial<ProtocolRecord> }) {
  // Without feedback every field is undefined. `ProtocolDetails` mounts this box after
  // `isFeedbackSubmitted` has passed, which matters because an undefined `was_issue_solved` would
  // read as "Não".
  const { was_issue_solved, issue_solved_comment, attendant_score, attendant_comment } =
    ticket.client_feedback ?? {};
  // The comments go through `Boolean` so that an empty one renders nothing, not a loose string
  // outside a `Text`.
  return (
    <Box title="Avaliação do atendimento" bold="Avaliação">
      {isAutomaticResolvedSubject(ticket) ? (
        <Field label="Sua solicitação foi resolvida?" value={was_issue_solved ? 'Sim' : 'Não'}>
          {Boolean(issue_solved_comment) && <Text style={styles.text}>{issue_solved_comment}</Text>}
        </Field>
      ) : (
        <Field label="Você avaliou o atendimento:">
          <View style={styles.scale}>
            <ReviewStars Rating={attendant_score} size={40} />
            <View style={styles.ends}>
              <Text style={styles.end}>Não gostei</Text>
              <Text style={styles.end}>Excelente</Text>
            </View>
          </View>
        </Field>
      )}
      {Boolean(attendant_comment) && (
        <Field label="Comentário:">
          <Text style={[styles.text, styles.comment]}>{attendant_comment}</Text>
        </Field>
      )}
    </Box>
  );
}

/**
 * `scale` shrinks to its content, so `space-between` sets the two captions under the ends of the
 * stars.
 */
const styles = StyleSheet.create({
  scale: { alignSelf: 'center', marginTop: 6 },
  ends: { flexDirection: 'row', justifyContent: 'space-between' },
  end: { color: colors.doveGray, fontSize: fontSizes.fixed.caption },
  text: { color: colors.grayTitle, fontSize: fontSizes.fixed.mediumText },
  comment: { padding: 12, borderRadius: 6, backgroundColor: colors.commentBackground },
});
