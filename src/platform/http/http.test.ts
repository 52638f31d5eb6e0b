import { AxiosHeaders } from 'axios';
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

test('cookies that arrive joined in one header are split, but not inside a date', async () => {
  const cookies = ['a=1; expires=Wed, 21 Oct 2026 07:28:00 GMT; path=/', 'b=x=2; httponly'];
  const client = createHttpClient({
    adapter: async (config) => ({
      config,
      status: 200,
      statusText: 'OK',
      data: '{"id":1}',
      // What the XMLHttpRequest adapter makes of React Native's response headers.
      headers: AxiosHeaders.from(`set-cookie: ${cookies.join(', ')}\r\n`),
    }),
  });

  const { data, headers } = await client.get('/');

  expect(headers['set-cookie']).toEqual(cookies);
  expect(data).toEqual({ id: 1 });
});
