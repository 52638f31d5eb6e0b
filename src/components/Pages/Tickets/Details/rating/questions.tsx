/*
 * Draws the questions of a rating form as controlled inputs: they show the value they are given,
 * report changes through onChange and keep no state. The yes/no and the star question share
 * RadioQuestion, which presents their options as one radio group. The comment question is a
 * multiline text input with its own label.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/Shared/Icon';
import { Text } from '@/components/Shared/Text';
import { TextInput } from '@/components/Shared/TextInput';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props<Value> {
  /**
   * Undefined means not answered yet.
   */
  value?: Value;
  disabled: boolean;
  onChange(value: Value): void;
}

/**
 * The question is both the visible text and the accessible name of the group, so that a screen
 * reader can tell what the options answer.
 */
const RadioQuestion = ({ question, children }: { question: string; children: ReactNode }) => (
  <View style={styles.section}>
    <Text style={styles.question}>{question}</Text>
    <View role="radiogroup" aria-label={question} style={styles.choices}>
      {children}
    </View>
  </View>
);

/**
 * Strict equality leaves both pills unchecked while the value is undefined. A test for falsy
 * values would show "Não" as chosen before any answer.
 */
export const SolvedQuestion = ({ value, disabled, onChange }: Props<boolean>) => (
  <RadioQuestion question="Sua solicitação foi resolvida?">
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
          size={fontSizes.fixed.subtitle}
        >
          {answer ? 'Sim' : 'Não'}
        </Text>
      </Pressable>
    ))}
  </RadioQuestion>
);

/**
 * Filling and checking differ: a value of 3 fills stars 1 to 3 but marks only star 3 as checked,
 * since a radio group has one choice. The default of 0 fills none, and no star reports 0, so a
 * rating can be changed but not taken back.
 */
export const StarsQuestion = ({ value = 0, disabled, onChange }: Props<number>) => (
  <RadioQuestion question="Como você avalia o atendimento do nosso analista?">
    {[1, 2, 3, 4, 5].map((star) => (
      <Pressable
        key={star}
        role="radio"
        aria-label={`${star} ${star === 1 ? 'estrela' : 'estrelas'}`}
        aria-checked={star === value}
        disabled={disabled}
        onPress={() => onChange(star)}
      >
        <Icon
          set="material"
          name={star <= value ? 'star' : 'star-border'}
          size={40}
          color={star <= value ? colors.starRating : colors.cloudy}
        />
      </Pressable>
    ))}
  </RadioQuestion>
);

/**
 * Text starts at the top of the tall field; without textAlignVertical Android would centre it in a
 * multiline input.
 */
export const CommentQuestion = (props: Props<string> & { question: string }) => (
  <View style={styles.section}>
    <Text style={styles.question}>{props.question}</Text>
    <TextInput
      multiline
      aria-label={props.question}
      maxLength={500}
      editable={!props.disabled}
      value={props.value}
      onChangeText={props.onChange}
      textAlignVertical="top"
      style={styles.field}
    />
  </View>
);

/**
 * The pill's radius of 22 is half its minimum height of 44, which makes its ends round.
 */
const styles = StyleSheet.create({
  section: { gap: 8 },
  question: {
    color: colors.grayTitle,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.mediumText,
  },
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
  field: {
    minHeight: 110,
    padding: 12,
    borderWidth: 1,
    borderColor: colors.inputBorder,
    borderRadius: 8,
  },
});
