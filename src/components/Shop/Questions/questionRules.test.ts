import { firstAnswerText, questionSchema } from './questionRules';

test.each([
  ['<p>Sim, <b>tem</b> &amp; mais</p>', 'Sim, tem &amp; mais'],
  ['Pesa < 2 kg', 'Pesa < 2 kg'],
])('the answer %s is shown as %s', (Answer, text) => {
  expect(firstAnswerText({ Question: '', Answers: [{ Answer }, { Answer: 'outra' }] })).toBe(text);
});

test.each([
  [{ name: 'Al', question: ' '.repeat(10) }, []],
  [{ name: 'a'.repeat(25), question: 'é'.repeat(200) }, []],
  [{ email: '' }, ['E-mail é obrigatório.']],
  [{ email: 'ana@' }, ['O E-mail deve ser válido']],
  [{ name: '' }, ['Nome deve ter mais de 2 caracteres']],
  [{ name: undefined }, ['Nome é obrigatório.']],
  [{ name: 'a'.repeat(26) }, ['Nome deve ter menos de 25 caracteres']],
  [{ question: '' }, ['Pergunta deve ter mais de 10 caracteres']],
  [{ question: 'a'.repeat(201) }, ['Pergunta deve ter menos de 200 caracteres']],
])('validates form %#', async (fields, messages) => {
  const form = { email: 'ana@exemplo.com.br', name: 'Ana', question: 'Tem teclado?', ...fields };
  const errors = await questionSchema.validate(form, { abortEarly: false }).then(
    () => [],
    (error) => error.errors,
  );
  expect(errors).toEqual(messages);
});
