import { transport } from './transport.web';
import { createHttpClient } from '.';

test.each([200, 403])(
  'a browser sends its cookie under another header name (status %i)',
  async (status) => {
    sandbox.fault('/answered', { status });
    const client = createHttpClient({ ...transport, baseURL: sandbox.origin });

    const result = await client
      .get('/answered', { headers: { Cookie: 'token=x' } })
      .catch((error) => error);

    expect(sandbox.requests()).toMatchObject([{ headers: { cookie: 'token=x' } }]);
    // A retry must find the header under its original name.
    expect(result.config.headers.toJSON()).toMatchObject({ Cookie: 'token=x' });
  },
);
