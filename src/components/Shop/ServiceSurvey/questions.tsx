/*
 * Draws the questions of a survey form: a yes-or-no choice, a row of five stars and a free
 * comment. None of them keeps the answer: it comes in as `value`, a change goes out through
 * `onChange`, and the parent has to pass the new value back for it to show. `Question` supplies
 * the label and the spacing, and `RadioQuestion` adds the radio group that the two choice
 * questions share.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { TextInput } from '@/components/Shared/TextInput';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

// The questions about the customer service, for the rating of a ticket and the survey of the chat.

interface Props<Value> {
  /**
   * Undefined means not answered yet: no radio is then checked, and the stars are all empty.
   */
  value?: Value;
  disabled?: boolean;
  onChange(value: Value): void;
}

const Question = ({ label, children }: { label: string; children: ReactNode }) => (
  <View style={styles.question}>
    <Text color={colors.grayTitle} family={fonts.semibold} size={fontSizes.fixed.mediumText}>
      {label}
    </Text>
    {children}
  </View>
);

/**
 * The label is given twice because the visible text is not tied to the group; `aria-label` is what
 * names it for a screen reader.
 */
const RadioQuestion = ({ label, children }: { label: string; children: ReactNode }) => (
  <Question label={label}>
    <View role="radiogroup" aria-label={label} style={styles.choices}>
      {children}
    </View>
  </Question>
);

/**
 * The strict comparison keeps "no" apart from "not answered": `false` checks "Não", while
 * undefined checks neither pill.
 */
export const SolvedQuestion = ({ value, disabled, onChange }: Props<boolean>) => (
  <RadioQuestion label="Sua solicitação foi resolvida?">
    {[true, false].map((answer) => (
      <Pressable
        key={String(answer)}
        role="radio"
        aria-checked={answer === value}
        disabled={disabled}
        onPress={() => onChange(answer)}
        style={[styles.pill, answer === value && styles.chosen]}
      >
        <Text
          color={answer === value ? colors.white : colors.primaryColorDark}
          family={fonts.semibold}
          size={fontSizes.fixed.mediumText}
        >
          {answer ? 'Sim' : 'Não'}
        </Text>
      </Pressable>
    ))}
  </RadioQuestion>
);

interface StarsProps extends Props<number> {
  /** What a screen reader says for a star. */
  labelOf(star: number): string;
}

/**
 * The stars fill up to the value, but only the star equal to it is checked. A value of 3 shows
 * three full stars and marks the third alone as checked, as a radio group allows one choice. The
 * default of 0 matches no star.
 */
export const StarsQuestion = ({ value = 0, disabled, onChange, labelOf }: StarsProps) => (
  <RadioQuestion label="Como você avalia o atendimento do nosso analista?">
    {[1, 2, 3, 4, 5].map((star) => (
      <Pressable
        key={star}
        role="radio"
        aria-label={labelOf(star)}
        aria-checked={star === value}
        disabled={disabled}
        onPress={() => onChange(star)}
        style={styles.star}
      >
        <Icon
          set="material"
          name={star <= value ? 'star' : 'star-border'}
          size={32}
          color={colors.starRating}
        />
      </Pressable>
    ))}
  </RadioQuestion>
);

interface CommentProps extends Props<string> {
  about: 'reason' | 'service';
  /**
   * The input itself enforces this limit, and no counter is shown to the customer.
   */
  maxLength: number;
}

/**
 * The keys are the values of `about`, so a new value there needs its text here.
 */
const COMMENT_LABELS = {
  reason: 'Quer contar o motivo? (opcional)',
  service: 'Gostaria de deixar um comentário? (opcional)',
};

/**
 * The label serves as both the visible heading and the accessible name of the input. `disabled` is
 * turned into `editable`, the prop by which a text input is locked.
 */
export function CommentQuestion({ about, maxLength, value, disabled, onChange }: CommentProps) {
  const label = COMMENT_LABELS[about];
  return (
    <Question label={label}>
      <TextInput
        multiline
        aria-label={label}
        maxLength={maxLength}
        editable={!disabled}
        value={value}
        onChangeText={onChange}
        textAlignVertical="top"
        style={styles.comment}
      />
    </Question>
  );
}

const styles = StyleSheet.create({
  question: { gap: 10 },
  choices: { flexDirection: 'row', justifyContent: 'center', gap: 10 },
  pill: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    borderWidth: 1,
    borderColor: colors.primaryColor,
    borderRadius: 22,
  },
  chosen: { backgroundColor: colors.primaryColor },
  star: { padding: 4 },
  comment: {
    height: 110,
    padding: 12,
    borderWidth: 1,
    borderColor: colors.inputBorder,
    borderRadius: 8,
  },
});
