import { device } from '../../../test/device';
import { appAccount } from './appAccount';
import { appTokenStore } from './appTokenStore';
import { environmentConstants } from '@/config/environmentConstants';
import { apiClient } from '@/services/http/apiClient';

const { ADMIN_API } = environmentConstants;

const signIns = () =>
  sandbox.requests('/user-pool').filter(({ body }) => body.includes('AuthFlow'));

test('start-up reuses the stored token until it expires', async () => {
  await appAccount.handleAuth();
  expect(signIns()).toHaveLength(0);

  sandbox.state.userPool.tokenLife = -60;
  await appTokenStore.saveAuthToken(sandbox.state.userPool.signIn().IdToken);
  sandbox.state.userPool.tokenLife = 3600;
  await appAccount.handleAuth();
  expect(signIns()).toHaveLength(1);
  expect(sandbox.state.userPool.accepts((await appTokenStore.getAuthToken())!)).toBe(true);
});

test('requests get a token although the device can neither read nor store one', async () => {
  const printed = jest.spyOn(console, 'error').mockReturnValue();
  device.refuse('secureStore.get');
  device.refuse('secureStore.set');
  expect((await apiClient.get('/super-app/homes/active', { baseURL: ADMIN_API })).status).toBe(200);
  printed.mockRestore();
});

test('a failing sign-in at start-up is tried twice and does not reject', async () => {
  const printed = jest.spyOn(console, 'error').mockReturnValue();
  await appTokenStore.removeAuthToken();
  const body = { __type: 'NotAuthorizedException', message: 'Incorrect username or password.' };
  sandbox.fault('/user-pool', { status: 400, body });
  await appAccount.handleAuth();
  expect(signIns()).toHaveLength(2);
  expect(printed.mock.calls).toEqual([
    ['Auth retry failed:', expect.stringContaining('Incorrect')],
  ]);
  expect(await appTokenStore.getAuthToken()).toBeNull();
});

test('callers that wait for a failing sign-in share it, and a later caller tries again', async () => {
  await appTokenStore.removeAuthToken();
  sandbox.fault('/user-pool', { status: 500, times: 1 });
  const waiting = [1, 2, 3].flatMap(() => [
    appAccount.updateAuthToken(null),
    appAccount.handleAuth(),
  ]);
  expect(await Promise.all(waiting)).toEqual(Array(6).fill(undefined));
  expect(signIns()).toHaveLength(1);
  expect(await appAccount.updateAuthToken(null)).toBeTruthy();
});
