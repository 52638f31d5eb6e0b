import { createHttpClient, http } from '.';

test('interceptors run in the order of registration, and the plain client has none', async () => {
  sandbox.fault('/answered', { status: 200 });
  const client = createHttpClient({ baseURL: sandbox.origin });
  const answered: string[] = [];
  for (const step of ['a', 'b']) {
    client.interceptors.request.use((config) => {
      config.headers.set('x-steps', `${config.headers.get('x-steps') ?? ''}${step}`);
      return config;
    });
    client.interceptors.response.use((response) => (answered.push(step), response));
  }

  await client.get('/answered');
  await http.get(`${sandbox.origin}/answered`);

  expect(sandbox.requests().map(({ headers }) => headers['x-steps'])).toEqual(['ab', undefined]);
  expect(answered).toEqual(['a', 'b']);
});
