import { apiClient } from '../http/apiClient';
import { isResponseLost } from '../http/isResponseLost';
import { LIMIT } from '../http/limits';
import { completeList, list, number, read, record, text, type ValueOf } from '../http/read';
import { buildSettings } from '@/config/environmentConstants';
import { http } from '@/platform/http';

// The partner's errors are never logged or passed on: they hold the request body, with the key and
// the password.

const { ADMIN_API, SDAI_BASE_URL, SDAI_API_KEY } = buildSettings;
const QUESTIONS_URL = `${ADMIN_API}/super-app/smart-change/questions`;
const SDAI_QUOTATION_URL = `${SDAI_BASE_URL}/Precifica/quotation/`;
const SDAI_SERVICE_URL = `${SDAI_BASE_URL}/SDI-TROCA-WAR/troca/service`;
const SDAI_USER = {
  user: buildSettings.SDAI_USER_NAME,
  password: buildSettings.SDAI_USER_PASSWORD,
};
const FORM_HEADERS = { 'Content-Type': 'application/x-www-form-urlencoded' };

const answerOption = record(
  {
    detalle: record(
      { idRespuesta: number, definicion: record({ valor: text }, 'valor') },
      'idRespuesta',
      'definicion',
    ),
  },
  'detalle',
);
export type TradeInAnswerOption = ValueOf<typeof answerOption>;

const questionText = record({ idPregunta: number, pregunta: text, parametro: text }, 'idPregunta');
const question = record({ pregunta: questionText, respuestas: list(answerOption) }, 'pregunta');
/** Without every question, a quotation would lack an answer. */
const conditionQuestions = completeList(question);

export interface TradeInQuestion {
  pregunta: { idPregunta: number; pregunta: string; parametro: string };
  respuestas: TradeInAnswerOption[];
}

/** In reais. */
const quotation = record({ value: number }, 'value');
type TradeInQuotation = ValueOf<typeof quotation>;

interface ServiceAnswer {
  idQuestion: number;
  param: string;
  idAnswer: string;
  answer: string;
}

export interface TradeInServicePayload {
  equip: { characteristics: ServiceAnswer[]; aesthetics: ServiceAnswer[] };
  client: Record<string, string>;
  payment: { type: string; details: object };
  images: { fileName: string; fileType: string; blob: string }[];
}

/** Answer ids by question id. */
type Choices = Record<string, string>;

function withTexts({ pregunta: texts, respuestas = [] }: ValueOf<typeof question>) {
  const { idPregunta, parametro = '', pregunta = parametro } = texts;
  const answers = respuestas.filter(({ detalle }) => detalle.definicion.valor);
  return { pregunta: { idPregunta, pregunta, parametro }, respuestas: answers };
}

const EMPTY_BODIES = ['null', '""', '{}', '[]'];

/**
 * The question that follows an answer, or the first one. Null when none follows, which only an empty
 * body says. Rejects on a failure: an equipment with fewer answers would be worth less.
 */
export async function getSpecsQuestion(answer?: string): Promise<TradeInQuestion | null> {
  const { data } = await apiClient.post(`${QUESTIONS_URL}/specs`, answer ? { answer } : {});
  if (EMPTY_BODIES.includes(JSON.stringify(data ?? null))) return null;
  const next = withTexts(read(question, data));
  if (!next.respuestas.length && data.respuestas?.length) throw new Error('No answer can be read');
  return next;
}

export const getAestheticsQuestions = (answer: string): Promise<TradeInQuestion[] | null> =>
  apiClient
    .post(`${QUESTIONS_URL}/aesthetics`, { answer })
    .then(({ data }) => read(conditionQuestions, data).map(withTexts))
    // A question that can't be answered would block the quotation for good.
    .then((questions) => (questions.every((each) => each.respuestas.length) ? questions : null))
    .catch(() => null);

const encodeJson = (value: object) =>
  encodeURIComponent(JSON.stringify(value)).replace(/%20/g, '+');

export function getQuotation(
  components: Choices,
  condition: Choices,
): Promise<TradeInQuotation | null> {
  const body = `key=${SDAI_API_KEY}&equip=${encodeJson({ components, condition })}`;
  return http
    .post(SDAI_QUOTATION_URL, body, { ...LIMIT, headers: FORM_HEADERS })
    .then(({ data }) => read(quotation, data))
    .catch(() => null);
}

/** The partner may or may not have the order, and it offers no way to ask. */
export const OUTCOME_UNKNOWN = Symbol('outcome unknown');

type ServiceResult = string | null | typeof OUTCOME_UNKNOWN;

/** Any text or number is an operation number, but a gateway's HTML page or error record is not. */
function readOperationNumber(body: unknown): ServiceResult {
  if (typeof body !== 'string' && typeof body !== 'number') return body ? OUTCOME_UNKNOWN : null;
  const text = String(body || '').trim();
  return text.startsWith('<') ? OUTCOME_UNKNOWN : text || null;
}

/** Places the service order and resolves to its operation number, or to null when it failed. */
export function createService(payload: TradeInServicePayload): Promise<ServiceResult> {
  const body = `key=${SDAI_API_KEY}&user=${encodeJson(SDAI_USER)}&service=${encodeJson(payload)}`;
  return http
    .post(SDAI_SERVICE_URL, body, {
      headers: { ...FORM_HEADERS, Accept: 'application/json, text/javascript, */*; q=0.01' },
      timeout: 120_000,
      transformRequest: [],
    })
    .then(({ data }) => readOperationNumber(data))
    .catch((error) => (isResponseLost(error) ? OUTCOME_UNKNOWN : null));
}
