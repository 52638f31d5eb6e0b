/*
 * Shows the first step of the exchange, the chain of questions that describes the equipment.
 * useSpecQuestions supplies the questions and the loading and failure states, and this code only
 * draws them. Pressing a question opens the selection page with its options; the answer comes back
 * through the store, and the hook then cuts the chain after that question and loads the next one.
 * The next step unlocks once the chain has reached its end.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { ExchangeStepContainer } from '../shared/ExchangeStepContainer';
import { EvaluationFailure } from '../shared/EvaluationFailure';
import { useStep } from '../shared/useStep';
import { type SpecQuestionEntry, useSpecQuestions } from './useSpecQuestions';
import { Button } from '@/components/Shared/Button';
import { Icon } from '@/components/Shared/Icon';
import { Loader } from '@/components/Shared/Loader';
import { NorvInput } from '@/components/Shared/NorvInput';
import type { AppNavigation } from '@/navigation/params';
import { colors } from '@/theme/colors';

export function SmartExchange() {
  // The hook for the questions sits in the child, so the questions are not loaded while the step
  // is closed.
  const { isOpen, goToNextStep } = useStep(0);
  return (
    <ExchangeStepContainer>
      {isOpen && <SpecsComponent BtnFunction={goToNextStep} />}
    </ExchangeStepContainer>
  );
}

function SpecsComponent({ BtnFunction }: { BtnFunction(): void }) {
  // chainComplete holds only after a follow-up request has returned an empty list, so the button
  // stays disabled while a question is loading or waits for its answer. The questions found so far
  // stay visible next to the loader or the failure message, and retry repeats only the part of the
  // chain that is due.
  const { questions, loading, hasFailed, retry, chainComplete } = useSpecQuestions();
  return (
    <ScrollView showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      {questions.map((question, index) => (
        <QuestionField key={index} question={question} index={index} />
      ))}
      {loading && (
        <View style={styles.loader}>
          <Loader size="small" color={colors.greenLime} />
        </View>
      )}
      {hasFailed && (
        <EvaluationFailure title="Não foi possível carregar as perguntas." onRetry={retry} />
      )}
      <View style={styles.button}>
        <Button Text="Próximo passo" disable={!chainComplete} onPress={BtnFunction} />
      </View>
    </ScrollView>
  );
}

/**
 * Draws a question as a read-only input that looks like a form field but works as a button.
 */
function QuestionField({ question, index }: { question: SpecQuestionEntry; index: number }) {
  const navigation = useNavigation<AppNavigation<'smartExchangePage'>>();
  const { pregunta: title, value, options, isBrand } = question;
  const field = {
    inputName: `question-${index}`,
    label: title,
    inputValue: value,
    inputHeight: 45,
    editable: false,
    whiteBackground: true,
    smallMargin: true,
  };
  // The first question is the equipment type, which the hook answers by itself, so it gets no
  // arrow and no press handler.
  if (index === 0) return <NorvInput {...field} />;
  return (
    <View>
      <View aria-hidden>
        <NorvInput {...field} tabIndex={-1} rightComponent={arrow} />
      </View>
      {/* Over the input instead of around it: a button must not contain another control. */}
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={`${title} ${value}`.trim()}
        style={StyleSheet.absoluteFill}
        onPress={() =>
          navigation.navigate('selectionPage', { questionIndex: index, options, title, isBrand })
        }
      />
    </View>
  );
}

const styles = StyleSheet.create({
  content: { gap: 8, paddingBottom: 24 },
  loader: { height: 61 },
  button: { marginTop: 16 },
  arrow: { alignSelf: 'center', marginRight: 8 },
});

/**
 * Has to stay below styles, because it reads styles.arrow as soon as the module loads.
 * QuestionField can stand above it, since it uses the arrow only when it renders.
 */
const arrow = (
  <Icon
    set="material"
    name="keyboard-arrow-right"
    size={26}
    color={colors.greenLime}
    style={styles.arrow}
  />
);
