import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import {
  answerId,
  answerText,
  setEquipmentTypeAnswerId,
  setPendingSpecSelection,
  setSpecAnswers,
} from '@/contexts/SmartExchange/flowOperations';
import { useSmartExchange } from '@/contexts/SmartExchange/SmartExchangeProvider';
import {
  getSpecsQuestion,
  type TradeInAnswerOption,
  type TradeInQuestion,
} from '@/services/tradeIn/tradeIn';
import { useLoad } from '@/stores/useLoad';

export interface SpecQuestionEntry {
  parametro: string;
  pregunta: string;
  idPregunta: string;
  /** The chosen answer's text and id; both are empty until the question is answered. */
  value: string;
  answerId: string;
  options: TradeInAnswerOption[];
  isBrand: boolean;
}

const toEntry = ({ pregunta, respuestas }: TradeInQuestion): SpecQuestionEntry => ({
  ...pregunta,
  idPregunta: String(pregunta.idPregunta),
  value: '',
  answerId: '',
  options: respuestas,
  isBrand: pregunta.parametro.toLowerCase() === 'marca',
});

const withAnswer = (entry: SpecQuestionEntry, option: TradeInAnswerOption): SpecQuestionEntry => ({
  ...entry,
  value: answerText(option),
  answerId: answerId(option),
});

const storeAnswers = (entries: SpecQuestionEntry[]) =>
  setSpecAnswers(
    entries.map(({ answerId: idRespuesta, idPregunta, value: valor, parametro }) => ({
      idRespuesta,
      idPregunta,
      valor,
      parametro,
    })),
  );

/** The question that follows an answered one, as a list; it is empty at the end of the chain. */
async function loadFollowUp(answered: SpecQuestionEntry): Promise<SpecQuestionEntry[]> {
  const question = await getSpecsQuestion(answered.answerId);
  return question?.respuestas.length ? [toEntry(question)] : [];
}

/** The equipment type, always answered with "Notebook", and the question after it. */
async function loadFirstQuestions(): Promise<SpecQuestionEntry[]> {
  const question = await getSpecsQuestion();
  const notebook = question?.respuestas.find((option) => answerText(option) === 'Notebook');
  if (!question || !notebook) return [];
  const equipmentType = withAnswer(toEntry(question), notebook);
  return [equipmentType, ...(await loadFollowUp(equipmentType).catch(() => []))];
}

/** The chain of equipment questions, in which each answer decides the next question. */
export function useSpecQuestions() {
  const first = useLoad(loadFirstQuestions, [], {
    onSuccess([equipmentType]) {
      if (!equipmentType) return;
      setEquipmentTypeAnswerId(equipmentType.answerId);
      storeAnswers([equipmentType]);
    },
  });

  // The entries up to the latest choice. The response to an earlier choice is dropped.
  const [answered, setAnswered] = useState<SpecQuestionEntry[]>();
  const next = useLoad(answered && (() => loadFollowUp(answered.at(-1)!)), [answered]);
  const questions = useMemo(
    () => (answered ? [...answered, ...(next.data ?? [])] : (first.data ?? [])),
    [answered, next.data, first.data],
  );

  const pending = useSmartExchange((state) => state.pendingSpecSelection);
  useFocusEffect(
    useCallback(() => {
      if (!pending) return;
      setPendingSpecSelection(null);
      const { questionIndex, answer } = pending;
      const entry = questions[questionIndex];
      // The browser's history can reopen the picker of a question that is no longer listed.
      if (!entry?.options.some((option) => answerId(option) === answerId(answer))) return;
      const entries = [...questions.slice(0, questionIndex), withAnswer(entry, answer)];
      setAnswered(entries);
      storeAnswers(entries);
    }, [pending, questions]),
  );

  return {
    questions,
    loading: first.isLoading || next.isLoading,
    hasFailed: next.error !== undefined || (!first.isLoading && questions.length < 2),
    retry: answered ? next.reload : first.reload,
    chainComplete: next.data?.length === 0,
  };
}
