import { type ReactNode, useEffect } from 'react';
import type { TradeInAnswerOption, TradeInQuestion } from '@/services/tradeIn/tradeIn';
import { createCustomerStore } from '@/stores/createCustomerStore';

interface TradeInSpecAnswer {
  idRespuesta: string;
  idPregunta: string;
  valor: string;
  parametro: string;
}

/** The order of the keys is the order of the images in the service order. */
const NO_PHOTOS = {
  screen: null,
  keyboard: null,
  front: null,
  back: null,
  left: null,
  right: null,
  top: null,
  bottom: null,
};

export type PhotoSide = keyof typeof NO_PHOTOS;

export interface SmartExchangeState {
  /** Whether the flow was started from the instructions and has not been reset since. */
  isStarted: boolean;
  /** The index of the active step. The steps before it are done. */
  activeStep: number;
  /** Local URIs. */
  photos: Record<PhotoSide, string | null>;
  /** In reais, from the last quotation. */
  price: number;
  /** In question order, starting with the equipment type. */
  specAnswers: TradeInSpecAnswer[];
  equipmentTypeAnswerId: string;
  /** Answer texts by answer id, at most one per question. */
  aestheticsAnswers: Record<string, string>;
  aestheticsQuestions: TradeInQuestion[];
  /** An answer from the picker that the question list has not taken over yet. */
  pendingSpecSelection: { questionIndex: number; answer: TradeInAnswerOption } | null;
}

/** The trade-in in progress. It is kept in memory only, and a logout discards it. */
export const useSmartExchange = createCustomerStore<SmartExchangeState>({
  isStarted: false,
  activeStep: 0,
  photos: NO_PHOTOS,
  price: 0,
  specAnswers: [],
  equipmentTypeAnswerId: '',
  aestheticsAnswers: {},
  aestheticsQuestions: [],
  pendingSpecSelection: null,
});

export const resetFlow = () => useSmartExchange.setState(useSmartExchange.getInitialState());

/** Discards the trade-in when the offline screen replaces the app. */
export function SmartExchangeProvider({ children }: { children: ReactNode }) {
  useEffect(() => resetFlow, []);
  return children;
}
