import { isRecord } from '../cleanResponse';
import { LIMIT } from '../http/limits';
import { asText } from './chatEvents';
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
  const { data: answer } = await http.post<unknown>(url, body, LIMIT);
  // A crashed function also responds with 200, and its error record has none of these fields.
  if (!isRecord(answer) || !(answer.message || answer.buttons || answer.tag)) {
    throw new Error('chathub failed: the response holds no answer');
  }
  return {
    message: answer.message,
    tag: asText(answer.tag) ?? '',
    accuracy: Number(answer.accuracy ?? 1),
    step: Number(answer.step ?? 0),
    buttons: Array.isArray(answer.buttons)
      ? answer.buttons.flatMap((label) => asText(label) || [])
      : [],
    feedback: Boolean(answer.feedback),
    attendance: Boolean(answer.attendance),
    flowType: asText(answer.flow_type) ?? '',
    businessType: asText(answer.business_type) ?? 'B2C',
    hashConnection: state.hashConnection,
    recaptchaToken: state.recaptchaToken,
    name: asText(answer.name) || undefined,
    email: asText(answer.email) || undefined,
  };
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
