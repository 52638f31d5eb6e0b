/*
 * Provides the parts of a survey form: a yes or no choice, a row of five stars and a comment box,
 * each under its question label. They are controlled fields that hold no state: they draw the
 * `value` they are given and report input through `onChange`, so a choice shows on screen once the
 * parent passes the new value back. The choice and the stars present themselves to assistive
 * technology as radio groups.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { TextInput } from '@/components/Shared/TextInput';
import { CHAT_TEXTS } from '@/stores/chat/chatTexts';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

/**
 * `value` may be missing, which stands for a question not answered yet. `onChange` takes a real
 * value, so a field cannot report a return to unanswered.
 */
interface Field<Value> {
  value?: Value;
  onChange(value: Value): void;
}

/**
 * Applies to each comment box by itself; the input stops taking characters at this length.
 */
const MAX_COMMENT_LENGTH = 250;

const Question = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.question}>
    <Text size={fontSizes.fixed.mediumText} family={fonts.semibold} color={colors.grayTitle}>
      {label}
    </Text>
    {children}
  </View>
);

/**
 * The comparison with `===` leaves both pills unchosen for undefined, while `false` marks the no
 * pill. A plain truth test would show an unanswered question as a no.
 */
export const SolvedChoice = ({ value, onChange }: Field<boolean>) => (
  <Question label={CHAT_TEXTS.surveyResolvedLabel}>
    <View role="radiogroup" aria-label={CHAT_TEXTS.surveyResolvedLabel} style={styles.row}>
      {[true, false].map((answer) => (
        <Pressable
          key={String(answer)}
          role="radio"
          aria-checked={value === answer}
          onPress={() => onChange(answer)}
          style={[styles.pill, value === answer && styles.chosen]}
        >
          <Text
            size={fontSizes.fixed.mediumText}
            family={fonts.semibold}
            color={value === answer ? colors.white : colors.primaryColor}
          >
            {answer ? CHAT_TEXTS.surveyResolvedYes : CHAT_TEXTS.surveyResolvedNo}
          </Text>
        </Pressable>
      ))}
    </View>
  </Question>
);

/**
 * Stars up to the value are filled, but just the one equal to it is checked: 3 fills stars 1 to 3
 * and marks the third as the radio group's choice. The default 0 lies below the first star, so an
 * unrated row shows five outlines.
 */
export const StarRow = ({ value = 0, onChange }: Field<number>) => (
  <Question label={CHAT_TEXTS.surveyRatingLabel}>
    <View role="radiogroup" aria-label={CHAT_TEXTS.surveyRatingLabel} style={styles.row}>
      {[1, 2, 3, 4, 5].map((star) => (
        <Pressable
          key={star}
          role="radio"
          aria-label={`Avaliação ${star}`}
          aria-checked={value === star}
          hitSlop={6}
          onPress={() => onChange(star)}
        >
          <Icon
            set="material"
            name={star <= value ? 'star' : 'star-border'}
            size={32}
            color={colors.starRating}
          />
        </Pressable>
      ))}
    </View>
  </Question>
);

/**
 * The label is given to the input as well, because the text drawn by `Question` is a separate
 * element that is not tied to it.
 */
export const CommentField = ({ label, value, onChange }: Field<string> & { label: string }) => (
  <Question label={label}>
    <TextInput
      multiline
      accessibilityLabel={label}
      maxLength={MAX_COMMENT_LENGTH}
      value={value}
      onChangeText={onChange}
      style={styles.comment}
    />
  </Question>
);

const styles = StyleSheet.create({
  question: { gap: 10 },
  row: { flexDirection: 'row', justifyContent: 'center', gap: 12 },
  pill: {
    flex: 1,
    minHeight: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 20,
    borderColor: colors.primaryColor,
  },
  chosen: { backgroundColor: colors.primaryColor },
  comment: {
    height: 110,
    padding: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.grayBorder,
    textAlignVertical: 'top',
  },
});
