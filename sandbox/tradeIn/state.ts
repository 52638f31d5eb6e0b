export interface OrderedAnswer {
  idQuestion: number;
  idAnswer: string;
}

export interface ServiceOrder {
  equip: { characteristics: OrderedAnswer[]; aesthetics: OrderedAnswer[] };
  client: Record<string, string>;
  payment: { type: string };
  images: { fileName: string; fileType: string; blob: string }[];
}

export const createTradeInState = () => ({
  /** The service orders that the partner accepted, oldest first. `value` is in reais. */
  tradeIns: [] as (ServiceOrder & { operationNumber: number; value: number })[],
});

export type TradeInState = ReturnType<typeof createTradeInState>;
