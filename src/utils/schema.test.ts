import { object, string } from './schema';

const form = object({ email: string().email('E-mail inválido') });

test.each([
  ['ana@exemplo.com.br', 'valid'],
  ['', 'valid'],
  [undefined, 'valid'],
  // Yup's own rule would accept this.
  ['ana@exemplo', 'E-mail inválido'],
])('%p in a form is %s', async (email, outcome) => {
  await expect(
    form.validate({ email }).then(
      () => 'valid',
      ({ message }) => message,
    ),
  ).resolves.toBe(outcome);
});
