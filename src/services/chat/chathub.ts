import { LIMIT } from '../http/limits';
import { flag, list, number, raw, read, record, text } from '../http/read';
import { environmentConstants } from '@/config/environmentConstants';
import { http } from '@/platform/http';

/** The after-sale bot keeps no session: each request carries its previous answer back. */
export interface ChathubState {
  /** A text or a list of texts, sent back unchanged. */
  message: unknown;
  tag: string;
  accuracy: number;
  step: number;
  buttons: string[];
  feedback: boolean;
  attendance: boolean;
  flowType: string;
  businessType: string;
  hashConnection: string;
  recaptchaToken: string;
  name?: string;
  email?: string;
  phoneNumber?: string;
}

/** Tells the bot that the customer answered "Sim" to its opening question. */
export const createInitialAfterSalePayload = (
  hashConnection: string,
  recaptchaToken: string,
): ChathubState => ({
  message: [' Você já <strong>efetuou sua compra</strong>?'],
  tag: 'geral',
  accuracy: 1,
  step: 0,
  buttons: ['Sim'],
  feedback: false,
  attendance: false,
  flowType: '',
  businessType: 'B2C',
  hashConnection,
  recaptchaToken,
});

const botAnswer = record({
  message: raw,
  tag: text,
  accuracy: number,
  step: number,
  buttons: list(text),
  feedback: flag,
  attendance: flag,
  flow_type: text,
  business_type: text,
  name: text,
  email: text,
});

async function post(state: ChathubState): Promise<ChathubState> {
  const { message, tag, accuracy, step, buttons, feedback, attendance } = state;
  const url = `${environmentConstants.CHATHUB_IA_NO_AUTH}/lambda/chathub`;
  const body = {
    ...{ message, tag, accuracy, step, buttons, feedback, attendance },
    flow_type: state.flowType,
    business_type: state.businessType,
    hash_connection_chat: state.hashConnection,
    // The service spells it this way.
    recaptchToken: state.recaptchaToken,
    name: state.name,
    email: state.email,
    phone_number: state.phoneNumber || undefined,
  };
  const answer = read(botAnswer, (await http.post(url, body, LIMIT)).data);
  const next = {
    message: answer.message,
    tag: answer.tag ?? '',
    accuracy: answer.accuracy ?? 1,
    step: answer.step ?? 0,
    buttons: answer.buttons?.filter(Boolean) ?? [],
    feedback: answer.feedback ?? false,
    attendance: answer.attendance ?? false,
    flowType: answer.flow_type ?? '',
    businessType: answer.business_type ?? 'B2C',
    hashConnection: state.hashConnection,
    recaptchaToken: state.recaptchaToken,
    name: answer.name || undefined,
    email: answer.email || undefined,
  };
  // A crashed function also responds with 200. Without a text or a button the customer is stuck.
  const hasText = [answer.message].flat().some((each) => each && typeof each === 'string');
  if (!hasText && !next.buttons.length && !shouldEndChathub(next)) {
    throw new Error('chathub failed: the response holds no answer');
  }
  return next;
}

export const chathub = {
  postChathubInitial: post,
  postChathubSelection: (state: ChathubState, button: string, recaptchaToken: string) =>
    post({ ...state, buttons: [button], recaptchaToken }),
};

/** `state` is the one that offered the button. */
export const shouldOpenProtocol = (state: ChathubState, button: string): boolean =>
  button === 'Abrir protocolo de atendimento' ||
  (state.flowType === 'posvenda' && state.step === -4 && button === 'Sim');

export const shouldOpenCustomerService = (button: string): boolean =>
  button.trim().toLowerCase() === 'fale conosco';

export function shouldEndChathub({ message, tag, step, feedback, buttons }: ChathubState): boolean {
  if ([message].flat()[0] === 'A Norv agradece o seu contato.') return true;
  return tag === 'encerramento' && (step === 0 || (step === -4 && feedback && !buttons.length));
}
