import { transport } from './transport.web';
import { createHttpClient } from '.';

test.each([200, 403])('a page sends its cookie by another name, answered %i', async (status) => {
  sandbox.fault('/answered', { status });
  const client = createHttpClient({ ...transport, baseURL: sandbox.origin });

  const result = await client
    .get('/answered', { headers: { Cookie: 'token=x' } })
    .catch((error) => error);

  expect(sandbox.requests()).toMatchObject([{ headers: { cookie: 'token=x' } }]);
  // Whoever sends the request again finds the header as the caller gave it.
  expect(result.config.headers.toJSON()).toMatchObject({ Cookie: 'token=x' });
});
