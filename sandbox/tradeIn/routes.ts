/*
 * Serves both halves of a trade-in: one app hands out the questions one step at a time, the other
 * prices the answers and accepts service orders. Both work from the same question tree, so the ids
 * given out by the first are those that valueOf looks up for the second. An order is priced again
 * from its own answers before it is added to state.tradeIns.
 */
import { Hono } from 'hono';
import { settings } from '../settings.ts';
import { type Answer, equipmentType, notebookConditions, type Question } from './data/questions.ts';
import type { OrderedAnswer, ServiceOrder, TradeInState } from './state.ts';

/** Answer ids by question id. */
type Choices = Record<string, string>;

const FIRST_OPERATION_NUMBER = 12345;
const CLIENT_FIELDS = 'name email cpf phone address number province city uf serial'.split(' ');

/**
 * Goes down the tree depth first. Questions shared by several answers are visited once for each of
 * them, and the Map below reduces the repeats to one entry per id.
 */
const answersFrom = ({ answers }: Question): Answer[] =>
  answers.flatMap((answer) => [answer, ...(answer.next ? answersFrom(answer.next) : [])]);

/**
 * The keys are strings, so an answer id sent as a JSON number is not found.
 */
const equipmentAnswers = new Map(answersFrom(equipmentType).map((each) => [`${each.id}`, each]));

const toRecord = ({ id, text, parameter, answers }: Question) => ({
  pregunta: { idPregunta: id, pregunta: text, parametro: parameter, ayuda: null },
  respuestas: answers.map((answer) => ({
    detalle: { idRespuesta: answer.id, definicion: { valor: answer.text, imagen: null } },
  })),
});

/** The admin back end's relay of the partner's questions. */
export const tradeInQuestions = () =>
  new Hono()
    .post('/questions/specs', async (c) => {
      const { answer } = await c.req.json();
      if (answer === undefined) return c.json(toRecord(equipmentType));
      const found = equipmentAnswers.get(answer);
      if (!found) return c.json({ message: 'Unknown answer' }, 404);
      // An empty 200 tells the caller that this answer was the last one.
      return found.next ? c.json(toRecord(found.next)) : c.body(null, 200);
    })
    .post('/questions/aesthetics', async (c) => {
      const found = equipmentAnswers.get((await c.req.json()).answer);
      if (!found) return c.json({ message: 'Unknown answer' }, 404);
      return c.json(found.text === 'Notebook' ? notebookConditions.map(toRecord) : []);
    });

const chosen = (question: Question | undefined, choices: Choices) =>
  question?.answers.find(({ id }) => `${id}` === choices[question.id]);

/** Undefined unless the equipment answers form one path of the tree and every condition is set. */
function valueOf(components: Choices = {}, condition: Choices = {}): number | undefined {
  const path: Answer[] = [];
  let answer = chosen(equipmentType, components);
  // Stops at the first question without a valid choice. Answers that the walk didn't reach make
  // the path shorter than the list of keys, which refuses the whole set.
  for (; answer; answer = chosen(answer.next, components)) path.push(answer);
  // An unanswered condition adds no share, while a share of 0 is kept, so the length shows whether
  // all were answered.
  const shares = notebookConditions.flatMap((each) => chosen(each, condition)?.worth ?? []);
  const isPath = path.length > 0 && path.length === Object.keys(components).length;
  if (!isPath || shares.length < notebookConditions.length) return undefined;

  // A Norv Zelo 14" (380) with T4 (120), 8 GB (50) and a 256 GB SSD (45) is 595 as new. Shares of
  // 0.75, 0.9 and 0.9 bring it to 361.4625, rounded to 361.46.
  const asNew = path.reduce((sum, { worth }) => sum + worth, 0);
  return Math.round(shares.reduce((value, share) => value * share, asNew) * 100) / 100;
}

/**
 * A missing field, broken JSON and a JSON null all become an empty object, so callers can
 * destructure the result and refuse it with their own status.
 */
function parseField<Value>(form: URLSearchParams, name: string): Partial<Value> {
  try {
    return JSON.parse(form.get(name) ?? '') ?? {};
  } catch {
    return {};
  }
}

/**
 * If a question comes twice, its later answer counts.
 */
const toChoices = (answers: OrderedAnswer[] = []): Choices =>
  Object.fromEntries(answers.map(({ idQuestion, idAnswer }) => [idQuestion, idAnswer]));

const isComplete = (order: Partial<ServiceOrder>): order is ServiceOrder =>
  CLIENT_FIELDS.every((name) => order.client?.[name]) &&
  /^\d{8}$/.test(order.client?.zipCode ?? '') &&
  order.payment?.type === '3' &&
  order.images?.length === 8 &&
  order.images.every(({ fileName, blob }) => fileName && /^data:image\/jpeg;base64,./.test(blob));

/** The pricing partner: quotations and service orders. */
export function tradeInPartner(state: TradeInState) {
  const partner = new Hono<{ Variables: { form: URLSearchParams } }>()
    .use(async (c, next) => {
      if (!c.req.header('content-type')?.startsWith('application/x-www-form-urlencoded')) {
        return c.text('Unsupported media type', 415);
      }
      // The body is read once here, and the handlers share the parsed form.
      c.set('form', new URLSearchParams(await c.req.text()));
      return c.var.form.get('key') === settings.SDAI_API_KEY ? next() : c.text('Invalid key', 401);
    })
    .post('/Precifica/quotation/', (c) => {
      const { components, condition } = parseField<Record<string, Choices>>(c.var.form, 'equip');
      const value = valueOf(components, condition);
      return value === undefined ? c.text('Invalid answers', 400) : c.json({ value });
    })
    .post('/SDI-TROCA-WAR/troca/service', (c) => {
      const { user, password } = parseField<Record<string, string>>(c.var.form, 'user');
      if (user !== settings.SDAI_USER_NAME || password !== settings.SDAI_USER_PASSWORD) {
        return c.text('Invalid account', 401);
      }
      const order = parseField<ServiceOrder>(c.var.form, 'service');
      const { characteristics, aesthetics } = order.equip ?? {};
      const value = valueOf(toChoices(characteristics), toChoices(aesthetics));
      // A value of 0, as for a notebook that doesn't turn on, is refused here although the
      // quotation route answers with it.
      if (!value || !isComplete(order)) return c.text('Invalid service order', 400);
      // The first order gets 12345 and the second 12346; the numbers stay unique only while no
      // order is removed.
      const operationNumber = FIRST_OPERATION_NUMBER + state.tradeIns.length;
      state.tradeIns.push({ ...order, operationNumber, value });
      return c.json(operationNumber);
    });
  return new Hono().route('/', partner);
}
