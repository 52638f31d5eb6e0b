/*
 * Runs the condition step of the exchange: the customer answers the questions, sees the price and
 * goes on. `ConditionsPage` mounts the body only while `useStep` reports the step as open, so the
 * loads inside `useConditions` don't start before that. The body keeps no state of its own. It
 * passes the answers to the questions, and the price and quotation state to `PriceArea` or to a
 * failure notice with a retry.
 */
import { ScrollView, StyleSheet } from 'react-native';
import { EquipmentLine } from '../shared/EquipmentLine';
import { ExchangeStepContainer } from '../shared/ExchangeStepContainer';
import { EvaluationFailure } from '../shared/EvaluationFailure';
import { useStep } from '../shared/useStep';
import { ConditionQuestion } from './ConditionQuestion';
import { useConditions } from './useConditions';
import { Button } from '@/components/Shared/Button';
import { Loader } from '@/components/Shared/Loader';
import { ReadAloud } from '@/components/Shared/ReadAloud';
import { Text } from '@/components/Shared/Text';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';
import { convertPriceForReal } from '@/utils/prices';

export function ConditionsPage() {
  const { isOpen, goToNextStep } = useStep(1);
  return (
    <ExchangeStepContainer>
      <EquipmentLine />
      {isOpen && <ConditionsComponent BtnFunction={goToNextStep} />}
    </ExchangeStepContainer>
  );
}

function ConditionsComponent({ BtnFunction }: { BtnFunction(): void }) {
  const conditions = useConditions();
  const { questions, answers, loading, loadFailed, allAnswered, quoting, price } = conditions;
  // Has to stay below the hook call: an earlier return would change the number of hooks between a
  // loading and a loaded render.
  if (loading) return <Loader color={colors.greenLime} />;
  // The two failures are treated differently. Without questions there is nothing to answer, so
  // that failure replaces the whole content, button included. A failed quotation takes the place
  // of the price alone, and the answers can still be changed. The button also stays disabled at a
  // price of 0, so equipment without value can't go further.
  return (
    <ScrollView
      showsVerticalScrollIndicator={false}
      style={styles.body}
      contentContainerStyle={styles.content}
    >
      {loadFailed ? (
        <EvaluationFailure
          title="Não foi possível carregar as perguntas de condição."
          onRetry={conditions.retry}
        />
      ) : (
        <>
          {questions.map((question) => (
            <ConditionQuestion
              key={question.pregunta.idPregunta}
              question={question}
              answers={answers}
            />
          ))}
          {allAnswered && !conditions.quotationFailed && (
            <PriceArea price={price} quoting={quoting} />
          )}
          {conditions.quotationFailed && (
            <EvaluationFailure
              title="Não foi possível calcular o valor do equipamento."
              onRetry={conditions.quoteAgain}
            />
          )}
          <Button
            Text="Próximo passo"
            disable={!allAnswered || quoting || price <= 0}
            onPress={BtnFunction}
          />
        </>
      )}
    </ScrollView>
  );
}

function PriceArea({ price, quoting }: { price: number; quoting: boolean }) {
  // A price of 0 gets a sentence instead of an amount. During a quotation this result may still
  // belong to the former answers, so it is neither shown nor passed to `ReadAloud` until `quoting`
  // ends.
  const result = price > 0 ? convertPriceForReal(price) : 'Equipamento sem valor para troca';
  return (
    <ReadAloud text={quoting ? undefined : result} style={styles.price}>
      <Text color={colors.grayTitle}>O valor do equipamento é:</Text>
      {quoting ? (
        <Loader size="small" color={colors.greenLime} />
      ) : (
        <Text
          family={fonts.bold}
          color={price > 0 ? colors.darkGreen : colors.grayTitle}
          size={price > 0 ? fontSizes.titleCard : fontSizes.text}
        >
          {result}
        </Text>
      )}
    </ReadAloud>
  );
}

/**
 * The minimum height of the price box limits the jump in layout when the small loader gives way to
 * the larger price text.
 */
const styles = StyleSheet.create({
  body: { marginTop: 12 },
  content: { gap: 20, paddingTop: 8, paddingBottom: 24 },
  price: {
    minHeight: 92,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    padding: 16,
    borderRadius: 8,
    backgroundColor: colors.lighterGreen,
  },
});
