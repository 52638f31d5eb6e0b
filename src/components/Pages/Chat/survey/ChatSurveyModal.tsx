/*
 * Collects the customer's rating of the conversation in a dialog. The answers live in one local
 * form object: the questions report input through `change`, and submitting, skipping or closing
 * resets the form before calling the parent. The reset matters because ChatFooter keeps this
 * component mounted while it is hidden, so old answers would otherwise show at the next opening.
 * Visibility itself is up to the parent.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChatButton } from '../parts/ChatButton';
import { Dialog } from '@/components/Shared/Dialog';
import { Text } from '@/components/Shared/Text';
import {
  CommentQuestion,
  SolvedQuestion,
  StarsQuestion,
} from '@/components/Shop/ServiceSurvey/questions';
import { keyboard } from '@/platform/keyboard';
import { KeyboardAwareScrollView } from '@/platform/keyboard/KeyboardAwareScrollView';
import type { SurveyAnswers } from '@/services/chat/ChatWebSocketService';
import { CHAT_TEXTS } from '@/stores/chat/chatTexts';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  visible: boolean;
  onSubmit(answers: SurveyAnswers): void;
  onSkip(): void;
  /** The back key or Escape. */
  onClose(): void;
}

const MAX_COMMENT_LENGTH = 250;
/**
 * Undefined and 0 stand for unanswered. `false` is a real answer, so `isSolved` must be compared
 * with undefined and not tested for truth. The cast lets the form's type accept a boolean later.
 */
const EMPTY = { isSolved: undefined as boolean | undefined, reason: '', score: 0, comment: '' };

export function ChatSurveyModal({ visible, onSubmit, onSkip, onClose }: Props) {
  const [form, setForm] = useState(EMPTY);
  const { isSolved, reason, score, comment } = form;
  // Merges into the latest form rather than the one seen by this render, so two changes in quick
  // succession are both kept.
  const change = (fields: Partial<typeof EMPTY>) => setForm((old) => ({ ...old, ...fields }));
  const clearThen = (next: () => void) => () => {
    setForm(EMPTY);
    next();
  };

  function submit() {
    // The solved question and the stars are required, the comments are not. With a required answer
    // missing, the press does nothing and the dialog stays as it is.
    if (isSolved === undefined || !score) return;
    keyboard.dismiss();
    // The answers were read into constants by this render, so the reset does not empty what is
    // sent below. Blank comments go out as undefined: ' ' trims to '', which `||` replaces.
    setForm(EMPTY);
    onSubmit({
      was_issue_solved: isSolved,
      attendant_score: score,
      issue_solved_comment: reason.trim() || undefined,
      attendant_comment: comment.trim() || undefined,
    });
  }

  // Answering yes also clears `reason`. Its field is hidden unless the answer is no, and text
  // typed after an earlier no would otherwise be sent unseen.
  return (
    <Dialog
      visible={visible}
      label={CHAT_TEXTS.surveyTitle}
      onBack={clearThen(onClose)}
      backdropColor="rgba(0, 0, 0, 0.6)"
      style={styles.card}
    >
      <Text accessibilityRole="header" style={styles.title}>
        {CHAT_TEXTS.surveyTitle}
      </Text>
      <KeyboardAwareScrollView
        bottomOffset={16}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="interactive"
        contentContainerStyle={styles.body}
      >
        <SolvedQuestion
          value={isSolved}
          onChange={(value) => change({ isSolved: value, ...(value && { reason: '' }) })}
        />
        {isSolved === false && (
          <CommentQuestion
            about="reason"
            maxLength={MAX_COMMENT_LENGTH}
            value={reason}
            onChange={(text) => change({ reason: text })}
          />
        )}
        <StarsQuestion
          value={score}
          labelOf={(star) => `Avaliação ${star}`}
          onChange={(value) => change({ score: value })}
        />
        <CommentQuestion
          about="service"
          maxLength={MAX_COMMENT_LENGTH}
          value={comment}
          onChange={(text) => change({ comment: text })}
        />
        <View style={styles.buttons}>
          <ChatButton isFilled height={48} label={CHAT_TEXTS.surveySubmit} onPress={submit} />
          <ChatButton height={48} label={CHAT_TEXTS.surveySkip} onPress={clearThen(onSkip)} />
        </View>
      </KeyboardAwareScrollView>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  card: { width: '92%', maxWidth: 480, maxHeight: '85%', overflow: 'hidden' },
  title: {
    paddingTop: 20,
    color: colors.grayTitle,
    fontFamily: fonts.bold,
    fontSize: fontSizes.fixed.heading,
    textAlign: 'center',
  },
  body: { gap: 20, padding: 24, paddingTop: 32 },
  buttons: { gap: 10 },
});
