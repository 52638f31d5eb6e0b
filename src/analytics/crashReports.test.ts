const mockLibrary = {
  init: jest.fn(),
  reactNavigationIntegration: jest.fn(),
  addBreadcrumb: jest.fn(),
  captureException: jest.fn(),
};
jest.mock('@sentry/react-native', () => mockLibrary);

const DSN = `https://${'0'.repeat(32)}@falhas.exemplo/1`;

/** Loads the module afresh with this DSN, together with its call recorder. */
function build(dsn: string) {
  let modules!: typeof import('./crashReports') & typeof import('./vendors/calls');
  jest.isolateModules(() => {
    require('@/config/environmentConstants').buildSettings.CRASH_REPORT_DSN = dsn;
    modules = { ...require('./crashReports'), ...require('./vendors/calls') };
  });
  return modules;
}

const library = () => import('./vendors/remoteCrashReporter');

const breadcrumb = {
  category: 'http',
  message: 'GET /orders?token=s3cret → 500',
  level: 'error' as const,
  data: { responseBody: '{"password":"s3cr' },
};
const scope = { tags: { 'http.url': '/orders' }, fingerprint: ['a'], level: 'warning' as const };
const failure = Object.assign(new Error('Request failed'), {
  config: { headers: { Authorization: 'Bearer s3cret' } },
});

test('reports made before the library has loaded are sent afterwards, in order', async () => {
  const { addBreadcrumb, captureException, start } = build(DSN);
  addBreadcrumb(breadcrumb);
  captureException(failure, { ...scope, extras: { 'response.status': 500 } });
  start(library);
  expect(mockLibrary.init).not.toHaveBeenCalled();

  await new Promise((resolve) => mockLibrary.init.mockImplementationOnce(resolve));
  captureException('a text');

  expect(mockLibrary.addBreadcrumb.mock.calls).toEqual([
    [
      {
        ...breadcrumb,
        message: 'GET /orders?token=*** → 500',
        data: { responseBody: '{"password":***' },
      },
    ],
  ]);
  expect(mockLibrary.captureException.mock.calls).toEqual([
    [failure, { ...scope, extra: { 'response.status': 500 } }],
    [new Error('a text'), {}],
  ]);
  const [[options]] = mockLibrary.init.mock.calls;
  expect(options).toMatchObject({ dsn: DSN, environment: 'production', tracesSampleRate: 0.1 });
  expect(options.beforeBreadcrumb({ category: 'console', message: 'x' })).toBeNull();
  expect(options.beforeBreadcrumb({ category: 'http' })).toEqual({ category: 'http' });
  expect(options.beforeSend({ message: 'x' })).toBeNull();
  expect(options.beforeSend({ exception: {} })).toEqual({ exception: {} });
});

test('a build without a DSN only records its reports, without secrets', () => {
  const { addBreadcrumb, captureException, start, calls } = build('');
  start(library);
  addBreadcrumb(breadcrumb);
  captureException(failure, scope);
  expect(calls()).toEqual([
    ['crashReporter.addBreadcrumb', expect.objectContaining({ category: 'http' })],
    ['crashReporter.captureException', 'Error: Request failed', scope],
  ]);
  expect(JSON.stringify(calls())).not.toContain('s3cr');
});
