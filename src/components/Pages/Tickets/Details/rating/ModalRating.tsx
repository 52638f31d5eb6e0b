/*
 * Shows the rating form in a dialog and hands the checked answers to onSubmit. The form starts
 * from the feedback in the ticket, and the questions write their changes into one fields object.
 * Two rules shape it: an automatically resolved subject has no stars or service comment, and a
 * feedback already submitted locks the questions and the send button. The parent owns isOpen and
 * loading, so closing and sending both go through its callbacks.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { isAutomaticResolvedSubject, isFeedbackSubmitted } from './feedbackRules';
import type { RatingSubmission } from './useRating';
import { Dialog } from '@/components/Shared/Dialog';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import {
  CommentQuestion,
  SolvedQuestion,
  StarsQuestion,
} from '@/components/Shop/ServiceSurvey/questions';
import { showDialog } from '@/platform/dialog';
import type { ProtocolRecord } from '@/services/tickets/protocolRecords';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

const TITLE = 'Avaliação do atendimento';
const MAX_COMMENT_LENGTH = 500;

/**
 * The answer may be absent here, unlike in RatingSubmission, so that "not answered yet" stays
 * distinct from a "no".
 */
type Fields = Omit<RatingSubmission, 'wasIssueSolved'> & { wasIssueSolved?: boolean };

interface Props {
  isOpen: boolean;
  /** Its feedback fills the fields once, when the component mounts. */
  ticket: Partial<ProtocolRecord>;
  loading: boolean;
  onSubmit(values: RatingSubmission): unknown;
  handleClose(): void;
}

/**
 * A ticket without feedback gives the blank form: 0 stars, empty texts and no answer.
 * handleCloseModal relies on this when it passes an empty object.
 */
const fieldsOf = ({ client_feedback: feedback }: Props['ticket']): Fields => ({
  rating: feedback?.attendant_score ?? 0,
  comment: feedback?.attendant_comment ?? '',
  wasIssueSolved: feedback?.was_issue_solved,
  issueSolvedComment: feedback?.issue_solved_comment ?? '',
});

const warn = (text: string) => showDialog({ title: 'Atenção', text });

export function ModalRating({ isOpen, ticket, loading, onSubmit, handleClose }: Props) {
  const [fields, setFields] = useState(() => fieldsOf(ticket));
  // Merges into the latest state, so two changes made before the next render both survive.
  const change = (changed: Partial<Fields>) => setFields((former) => ({ ...former, ...changed }));
  const { rating, comment, wasIssueSolved, issueSolvedComment } = fields;
  const resolvedOnly = isAutomaticResolvedSubject(ticket);
  const isDisabled = isFeedbackSubmitted(ticket);
  // Locks the questions both after a submission and during a send. The send button gets the two
  // cases apart, as disabled and as isBusy.
  const disabled = isDisabled || loading;
  const sendLabel = isDisabled ? 'Avaliação já enviada' : 'Avaliar atendimento';

  function handleSubmit(): void {
    // The test is against undefined because false is a valid answer. One warning shows at a time,
    // and 0 stars count as unanswered unless the stars are hidden. Naming wasIssueSolved again
    // after the spread passes on its narrowed boolean type.
    if (wasIssueSolved === undefined) warn('Por favor, informe se sua solicitação foi resolvida.');
    else if (!resolvedOnly && !rating) warn('Por favor, selecione uma avaliação.');
    else onSubmit({ ...fields, wasIssueSolved });
  }

  function handleCloseModal(): void {
    // Goes back to blank fields, not to the ticket's feedback, so an abandoned draft does not
    // reappear if the component stays mounted.
    setFields(fieldsOf({}));
    handleClose();
  }

  // A "Sim" also empties the reason, because its input is then hidden and a text typed before
  // would be submitted unseen. The send button has an aria-label since its visible text disappears
  // while loading.
  return (
    <Dialog
      visible={isOpen}
      label={TITLE}
      onBack={handleCloseModal}
      onPressOutside={handleCloseModal}
      style={styles.card}
    >
      <Text accessibilityRole="header" color={colors.grayTitle} style={styles.title}>
        {TITLE}
      </Text>
      <ScrollView
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.content}
      >
        <SolvedQuestion
          value={wasIssueSolved}
          disabled={disabled}
          onChange={(isSolved) =>
            change({ wasIssueSolved: isSolved, ...(isSolved && { issueSolvedComment: '' }) })
          }
        />
        {wasIssueSolved === false && (
          <CommentQuestion
            about="reason"
            maxLength={MAX_COMMENT_LENGTH}
            value={issueSolvedComment}
            disabled={disabled}
            onChange={(text) => change({ issueSolvedComment: text })}
          />
        )}
        {!resolvedOnly && (
          <>
            <StarsQuestion
              value={rating}
              labelOf={(star) => `${star} ${star === 1 ? 'estrela' : 'estrelas'}`}
              disabled={disabled}
              onChange={(stars) => change({ rating: stars })}
            />
            <CommentQuestion
              about="service"
              maxLength={MAX_COMMENT_LENGTH}
              value={comment}
              disabled={disabled}
              onChange={(text) => change({ comment: text })}
            />
          </>
        )}
        <NorvButton
          variant="action"
          aria-label={sendLabel}
          disabled={isDisabled}
          isBusy={loading}
          onPress={handleSubmit}
        >
          {loading ? null : sendLabel}
        </NorvButton>
        <NorvButton
          variant="action"
          isPrimary={false}
          textColor={colors.primaryColorDark}
          margin={[-6, 0, 0]}
          disabled={loading}
          onPress={handleCloseModal}
        >
          Sair sem avaliar
        </NorvButton>
      </ScrollView>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: { width: '90%', maxWidth: 400, maxHeight: '85%', paddingVertical: 20 },
  title: {
    marginBottom: 16,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.heading,
    textAlign: 'center',
  },
  content: { gap: 16, paddingHorizontal: 20 },
});
