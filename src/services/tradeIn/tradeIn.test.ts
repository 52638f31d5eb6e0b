import {
  createService,
  getAestheticsQuestions,
  getQuotation,
  getSpecsQuestion,
  OUTCOME_UNKNOWN,
} from './tradeIn';

const order = (name: string) => createService({ client: { name } } as never);

test('the service order is form-encoded by hand, and the partner gets no token', async () => {
  sandbox.fault('/troca/service', { status: 200, body: 77 });
  expect(await order('José & A+(b)')).toBe('77');
  await getQuotation({ 1: '102' }, {});

  const requests = sandbox.requests('/trade-in-partner');
  expect(requests.map(({ headers }) => headers.authorization)).toEqual([undefined, undefined]);
  expect(requests[0]!.body).toBe(
    'key=sandbox1&user=%7B%22user%22%3A%22norv-app%22%2C%22password%22%3A%22Troca%2626%22%7D' +
      '&service=%7B%22client%22%3A%7B%22name%22%3A%22Jos%C3%A9+%26+A%2B(b)%22%7D%7D',
  );
});

test.each([
  ['a text', { status: 200, body: 'OS-77\n' }, 'OS-77'],
  ['an error status', { status: 500 }, null],
  ['an empty body', { status: 200, body: '' }, null],
  ['a record without value', { status: 200, body: { value: null } }, OUTCOME_UNKNOWN],
  ['an HTML page', { status: 200, body: '\n<html>' }, OUTCOME_UNKNOWN],
  ['a gateway timeout', { status: 504 }, OUTCOME_UNKNOWN],
  ['a lost response', { loseAnswer: true }, OUTCOME_UNKNOWN],
])('the partner answers with %s: no price, and nothing is logged', async (_name, fault, result) => {
  sandbox.fault('/trade-in-partner', fault);
  expect(await getQuotation({}, {})).toBeNull();
  expect(await order('Ana')).toBe(result);
  await sandbox.settled();
  expect(sandbox.requests('superapp-logs')).toEqual([]);
});

test('incomplete answers are dropped; a condition question without answers is a failure', async () => {
  const option = { detalle: { idRespuesta: 1, definicion: { valor: 'Sim' } } };
  const broken = [null, { detalle: null }, { detalle: { idRespuesta: 2, definicion: null } }];
  const pregunta = { idPregunta: 9, pregunta: 'Liga?', parametro: null };
  sandbox.fault('/specs', { status: 200, body: { pregunta, respuestas: [...broken, option] } });
  sandbox.fault('/aesthetics', { status: 200, body: [{ pregunta, respuestas: broken }] });

  expect(await getSpecsQuestion('1')).toEqual({
    pregunta: { ...pregunta, parametro: '' },
    respuestas: [option],
  });
  expect(await getAestheticsQuestions('102')).toBeNull();
});

test.each([
  ['an error status', { status: 503 }],
  ['an error record', { status: 200, body: { message: 'Timeout' } }],
  ['unreadable answers', { status: 200, body: { pregunta: { idPregunta: 9 }, respuestas: [{}] } }],
])('%s is not the end of the equipment questions', async (_name, fault) => {
  sandbox.fault('/specs', fault);
  await expect(getSpecsQuestion('201')).rejects.toThrow();
});

test.each(['', 'null', '{}', '[]'])('the body %j ends the equipment questions', async (body) => {
  sandbox.fault('/specs', { status: 200, body });
  expect(await getSpecsQuestion('201')).toBeNull();
});
