/*
 * Connects the condition step with the flow state and the trade-in service. Loaded questions and
 * given answers are kept in the flow state, so both outlive the component that uses
 * `useConditions`. `chooseAnswer` changes the answers, the changed answers start a quotation, and
 * its result is stored as the price.
 */
import {
  answerId,
  answerText,
  chosenAnswer,
  setAestheticsAnswers,
  setAestheticsQuestions,
  setPrice,
} from '@/contexts/SmartExchange/flowOperations';
import { useSmartExchange } from '@/contexts/SmartExchange/SmartExchangeProvider';
import {
  getAestheticsQuestions,
  getQuotation,
  type TradeInAnswerOption,
  type TradeInQuestion,
} from '@/services/tradeIn/tradeIn';
import { useLoad } from '@/stores/useLoad';

/**
 * Answers are keyed by the option's id, not the question's, so a former choice would stay beside
 * the new one. Each option of the question is therefore removed first: with options 7 and 8, `{7:
 * 'Sim'}` becomes `{8: 'Não'}`. The copy leaves the current state object unchanged.
 */
export function chooseAnswer(question: TradeInQuestion, option: TradeInAnswerOption): void {
  setAestheticsAnswers((current) => {
    const answers = { ...current };
    for (const each of question.respuestas) delete answers[answerId(each)];
    return { ...answers, [answerId(option)]: answerText(option) };
  });
}

/** Loads the condition questions once per flow, and quotes whenever all of them are answered. */
export function useConditions() {
  const questions = useSmartExchange((state) => state.aestheticsQuestions);
  const answers = useSmartExchange((state) => state.aestheticsAnswers);
  const specAnswers = useSmartExchange((state) => state.specAnswers);
  const equipmentType = useSmartExchange((state) => state.equipmentTypeAnswerId);
  const price = useSmartExchange((state) => state.price);

  // With questions already in the state, `false` is passed instead of a loader, which is how
  // coming back to this step avoids a second request.
  const load = useLoad(
    questions.length === 0 && (() => getAestheticsQuestions(equipmentType)),
    [equipmentType],
    { onSuccess: (loaded) => loaded && setAestheticsQuestions(loaded) },
  );

  // `every` is true for an empty list, so without the length check a quotation would start before
  // the questions have arrived.
  const allAnswered = questions.length > 0 && questions.every((q) => chosenAnswer(q, answers));

  // Relies on `allAnswered`: the `!` on the chosen answer holds because this function is handed to
  // `useLoad` only in that case. Pairs become objects keyed by question id, so `[['5', '9']]`
  // turns into `{5: '9'}`.
  function fetchQuotation() {
    const components = specAnswers.map((each) => [each.idPregunta, each.idRespuesta]);
    const condition = questions.map((question) => [
      question.pregunta.idPregunta,
      answerId(chosenAnswer(question, answers)!),
    ]);
    return getQuotation(Object.fromEntries(components), Object.fromEntries(condition));
  }

  // Every choice quotes again and drops the running quotation. A failure clears the price, which
  // would otherwise be that of other answers.
  const quotation = useLoad(allAnswered && fetchQuotation, [answers, specAnswers], {
    // A missing result or value becomes 0, which the page shows as equipment without value.
    onSuccess: (result) => setPrice(result?.value ?? 0),
  });

  // Failure is told by `null` data once loading has ended. Undefined data doesn't count as one.
  return {
    questions,
    answers,
    loading: load.isLoading,
    loadFailed: !load.isLoading && load.data === null,
    retry: load.reload,
    allAnswered,
    quoting: quotation.isLoading,
    quotationFailed: !quotation.isLoading && quotation.data === null,
    quoteAgain: quotation.reload,
    price,
  };
}
