import { appTokenStore } from '../session/appTokenStore';
import { sessionExpiryBus } from '../session/sessionExpiryBus';
import { apiClient } from './apiClient';
import { calls, clearCalls } from '@/analytics/vendors/calls';
import { clock } from '@/utils/clock';
import type { Breadcrumb, ReportScope } from '@/analytics/vendors/crashReporter';

const GUESTS = '/api/dataentities/CL/search?email=maria%40exemplo.com.br&withoutCookie=true';
const CUSTOMERS = '/api/dataentities/CL/search?email=maria%40exemplo.com.br&_fields=firstName';

const statusOf = (call: Promise<{ status: number }>) =>
  call.then(
    ({ status }) => status,
    (error) => error.response?.status,
  );
const signIns = () =>
  sandbox.requests('/user-pool').filter(({ body }) => body.includes('AuthFlow')).length;

beforeEach(async () => {
  await appTokenStore.removeAuthToken();
  clearCalls();
});

describe('the app token', () => {
  test('concurrent 401s on a first start share one sign-in', async () => {
    const answers = await Promise.all(
      Array.from({ length: 10 }, () => statusOf(apiClient.get(GUESTS))),
    );
    expect(answers).toEqual(Array(10).fill(200));
    expect(signIns()).toBe(1);
    const [first] = sandbox.requests('CL/search');
    expect(first!.headers.authorization).toBe('Bearer null');
  });

  test('a second 401 reaches the caller and the request is not sent a third time', async () => {
    sandbox.fault('CL/search', { status: 401 });
    expect(await statusOf(apiClient.get(GUESTS))).toBe(401);
    expect(sandbox.requests('CL/search')).toHaveLength(2);
  });

  test('the caller’s own bearer token is sent unchanged until it is refused', async () => {
    const headers = { Authorization: 'Bearer of-the-portal' };
    expect(await statusOf(apiClient.get(GUESTS, { headers }))).toBe(200);
    const sent = sandbox.requests('CL/search').map((request) => request.headers.authorization);
    expect(sent).toEqual(['Bearer of-the-portal', `Bearer ${await appTokenStore.getAuthToken()}`]);
  });

  test('an invalid user-pool response fails the request with its own 401', async () => {
    sandbox.fault('/user-pool', { status: 200, body: '<html>' });
    expect(await statusOf(apiClient.get(GUESTS))).toBe(401);
  });

  test("a customer's request fails without a 401, which would log him out", async () => {
    sandbox.fault('/user-pool', { status: 500 });
    const token = sandbox.state.sessions.start('maria@exemplo.com.br');
    const headers = { cookie: `VtexIdclientAutCookie=${token}` };
    await expect(apiClient.get(CUSTOMERS, { headers })).rejects.not.toHaveProperty('response');
  });

  test.each([
    ['exact', 0, Date.parse],
    ['ten minutes behind', 600_000, Date.parse],
    ['two hours ahead', -7_200_000, Date.parse],
    ['ten minutes behind, and no readable date in the refusal', 600_000, () => NaN],
  ])('with a clock that is %s, an expired one triggers no session renewal', async (...how) => {
    const [, delay, parse] = how;
    jest.spyOn(clock, 'now').mockImplementation(() => Date.now() - delay);
    jest.spyOn(Date, 'parse').mockImplementation(parse);
    const headers = {
      cookie: `VtexIdclientAutCookie=${sandbox.state.sessions.start('maria@exemplo.com.br')}`,
    };
    sandbox.state.userPool.tokenLife = -60;
    await appTokenStore.saveAuthToken(sandbox.state.userPool.signIn().IdToken);
    sandbox.state.userPool.tokenLife = 3600;

    const answers = [1, 2, 3].map(() => apiClient.get(CUSTOMERS, { headers }));
    for (const { data } of await Promise.all(answers))
      expect(data).toEqual([{ firstName: 'Maria' }]);
    expect(signIns()).toBe(1);
    expect(sessionExpiryBus.isHandlingSessionExpired()).toBe(false);
  });
});

afterEach(() => jest.restoreAllMocks());

describe('crash reports', () => {
  const LONG = 'x'.repeat(1000);

  test.each([
    [400, 'warning', 'http-client-error', 'warning'],
    [401, 'warning', undefined, undefined],
    [403, 'warning', undefined, undefined],
    [404, 'warning', 'http-client-error', 'error'],
    [502, 'error', 'http-server-error', 'error'],
  ])('a response with status %i', async (status, crumbLevel, fingerprint, level) => {
    sandbox.fault('/proxy/vitrine', { status, body: LONG });
    await statusOf(apiClient.get('/vitrine'));

    const [, crumb] = calls('addBreadcrumb')[0] as [string, Breadcrumb];
    expect(crumb).toMatchObject({ message: `GET /vitrine → ${status}`, level: crumbLevel });
    expect(crumb.data!.responseBody).toHaveLength(300);

    const [, , scope] = (calls('captureException')[0] ?? []) as [string, string, ReportScope];
    expect(scope?.fingerprint).toEqual(fingerprint && [fingerprint, String(status), '/vitrine']);
    expect(scope?.level).toBe(level);
    if (fingerprint === 'http-client-error') {
      expect(scope.extras!['response.body']).toHaveLength(500);
    }
  });

  test('a network error', async () => {
    await apiClient.get('http://localhost:1/nada').catch(() => undefined);
    const [, crumb] = calls('addBreadcrumb')[0] as [string, Breadcrumb];
    expect(crumb.message).toBe('GET http://localhost:1/nada → Network Error');
  });
});
