import { type SmartExchangeState as State, useSmartExchange } from './SmartExchangeProvider';
import type { TradeInAnswerOption, TradeInQuestion } from '@/services/tradeIn/tradeIn';

// Separate from the provider's file, which is part of the first load.

const { setState } = useSmartExchange;

const setter =
  <Field extends keyof State>(field: Field) =>
  (next: State[Field] | ((current: State[Field]) => State[Field])) =>
    setState((state) => ({ [field]: typeof next === 'function' ? next(state[field]) : next }));

export const setPhotos = setter('photos');
export const setPrice = setter('price');
export const setSpecAnswers = setter('specAnswers');
export const setEquipmentTypeAnswerId = setter('equipmentTypeAnswerId');
export const setAestheticsAnswers = setter('aestheticsAnswers');
export const setAestheticsQuestions = setter('aestheticsQuestions');
export const setPendingSpecSelection = setter('pendingSpecSelection');

export const startFlow = () => setState({ isStarted: true });
export const setCurrentStep = (activeStep: number) => setState({ activeStep });
export const nextStep = () => setState(({ activeStep }) => ({ activeStep: activeStep + 1 }));

export const answerId = ({ detalle }: TradeInAnswerOption) => String(detalle.idRespuesta);
export const answerText = ({ detalle }: TradeInAnswerOption) => detalle.definicion.valor;

export const chosenAnswer = (question: TradeInQuestion, answers: State['aestheticsAnswers']) =>
  question.respuestas.find((option) => answers[answerId(option)]);
