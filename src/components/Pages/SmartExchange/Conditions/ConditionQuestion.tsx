/*
 * Shows one condition question as a group of radio buttons and hands a pressed option to the
 * shared flow state. No selection is held here: the marked option is worked out from `answers` on
 * each render. A press goes through `chooseAnswer`, so the mark moves when the caller passes the
 * changed answers down again, not in the press itself.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { chooseAnswer } from './useConditions';
import { Text } from '@/components/Shared/Text';
import { answerId, answerText, chosenAnswer } from '@/contexts/SmartExchange/flowOperations';
import type { TradeInQuestion } from '@/services/tradeIn/tradeIn';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

interface Props {
  question: TradeInQuestion;
  answers: Record<string, string>;
}

export function ConditionQuestion({ question, answers }: Props) {
  // Undefined while the question is unanswered. The check on `chosen` below then leaves each ring
  // unmarked, and also keeps `answerText` from being called without an option.
  const chosen = chosenAnswer(question, answers);
  const title = question.pregunta.pregunta;
  return (
    <View role="radiogroup" aria-label={title}>
      <Text family={fonts.semibold} size={fontSizes.subtitle} style={styles.title}>
        {title}
      </Text>
      {question.respuestas.map((option) => (
        <RadioButton
          key={answerId(option)}
          label={answerText(option)}
          selected={chosen !== undefined && answerText(chosen) === answerText(option)}
          setSelected={() => chooseAnswer(question, option)}
        />
      ))}
    </View>
  );
}

interface RadioProps {
  label: string;
  selected: boolean;
  setSelected(): void;
}

/** Only the ring reacts to a press, not the label. */
const RadioButton = ({ label, selected, setSelected }: RadioProps) => (
  <View style={styles.row}>
    <Pressable
      accessibilityRole="radio"
      accessibilityLabel={`Opção ${label}`}
      aria-checked={selected}
      style={styles.touch}
      onPress={setSelected}
    >
      <View style={[styles.ring, selected && styles.selected]}>
        {selected && <View style={styles.dot} />}
      </View>
    </Pressable>
    <Text style={styles.label}>{label}</Text>
  </View>
);

/**
 * The dot fills the ring exactly, which centres it without alignment rules: the ring has 24 - 2 *
 * 2 = 20 inside its border, and the dot takes 12 + 2 * 4 = 20. Change these sizes together, and
 * keep each radius at half the width.
 */
const styles = StyleSheet.create({
  title: { marginBottom: 4, color: colors.grayTitle },
  row: { flexDirection: 'row', alignItems: 'center' },
  touch: { paddingVertical: 8, paddingRight: 12 },
  ring: { width: 24, height: 24, borderWidth: 2, borderRadius: 12, borderColor: colors.grayTitle },
  selected: { borderColor: colors.greenLime },
  dot: { width: 12, height: 12, margin: 4, borderRadius: 6, backgroundColor: colors.greenLime },
  label: { flex: 1, color: colors.grayTitle },
});
