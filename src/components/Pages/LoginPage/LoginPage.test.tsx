import {
  createNavigatorFactory,
  NavigationContainer,
  TabRouter,
  useNavigationBuilder,
} from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { playBiometrics } from '../../../../test/playBiometrics';
import { device } from '../../../../test/device';
import { settled } from '../../../../test/settled';
import { customers } from '../../../../sandbox/customers/data/customers.ts';
import { LoginPage } from './LoginPage';
import { calls, clearCalls } from '@/analytics/vendors/calls';
import { SnackbarHost } from '@/components/Shared/SnackbarHost';
import { LoginProvider } from '@/contexts/Login/LoginProvider';
import { fetchUserDataObj } from '@/contexts/Login/customerRecord';
import { setLogin, useLoginSession } from '@/contexts/Login/loginSession';
import { openSession } from '@/contexts/Login/passwordLogin';
import { snackbars } from '@/platform/snackbar';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import { appAccount } from '@/services/session/appAccount';
import { automaticBiometricPrompt } from '@/services/session/automaticBiometricPrompt';
import { biometricCredentials } from '@/services/session/biometricCredentials';
import { biometricSettings } from '@/services/session/biometricSettings';
import { userTokenStore } from '@/services/session/userTokenStore';

const { adult: maria, oddCharacters: ana } = customers;

/** Renders one route without a header or a transition. */
function PlainNavigator(props: any) {
  const { state, descriptors, render: draw } = useNavigationBuilder(TabRouter, props);
  return draw(descriptors[state.routes[state.index]!.key]!.render());
}
const Tabs = createNavigatorFactory(PlainNavigator)();
const Home = ({ route }: { route: { params?: object } }) => (
  <Text>{`Chegou: ${JSON.stringify(route.params)}`}</Text>
);

async function openPage() {
  await render(
    <LoginProvider>
      <NavigationContainer ref={navigationRef}>
        <Tabs.Navigator>
          <Tabs.Screen name="login" component={LoginPage} initialParams={{ backTo: 'norvClub' }} />
          <Tabs.Screen name="homepage" component={Home} />
        </Tabs.Navigator>
      </NavigationContainer>
      <SnackbarHost />
    </LoginProvider>,
  );
}

async function logIn({ email = maria.email, password = maria.password }) {
  await fireEvent.changeText(screen.getByLabelText('E-mail'), email);
  await fireEvent.changeText(screen.getByLabelText('Senha'), password);
  await fireEvent(screen.getByLabelText('Senha'), 'submitEditing');
}

const arrived = () => screen.findByText(/Chegou/);
const button = () => screen.getByRole('button', { name: 'Entrar' });
const failures = () => calls('commerceEvents').map(([, event, details]) => [event, details]);

beforeEach(async () => {
  clearCalls();
  jest.spyOn(console, 'info').mockReturnValue();
  await appAccount.handleAuth();
  await userTokenStore.removeToken();
  await biometricSettings.turnOffByLogout();
  await biometricCredentials.save({ email: 'de@antes.com.br', password: 'antes' });
});

afterEach(snackbars.dismiss);

test('a login returns to its origin and stores the credentials for biometric login', async () => {
  await openPage();
  await logIn(ana);
  expect((await arrived()).props.children).toContain(
    '{"screen":"home","params":{"screen":"initial","params":{"justLoggedIn":true,"backTo":"norvClub"}}}',
  );
  expect(await biometricCredentials.read()).toEqual({ email: ana.email, password: ana.password });
  expect(await biometricSettings.isLoggedOutByHand()).toBe(false);
  expect(failures()).toEqual([['login_success', { method: 'email' }]]);
  expect(calls('user.login')).toHaveLength(1);
  const { pushTokens } = sandbox.state.crm;
  await waitFor(() => expect(pushTokens.get(ana.record.document)).toBe('push-token'));
});

test('a customer whose new record the search does not show yet can log in', async () => {
  sandbox.fault('CL/search', { status: 200, body: [], times: 2 });
  await openPage();
  await logIn(maria);
  await arrived();
});

test('a phone whose secure store refuses everything logs its customer in', async () => {
  jest.spyOn(console, 'error').mockReturnValue();
  device.refuse('secureStore.get');
  device.refuse('secureStore.set');
  device.refuse('secureStore.delete');
  await openPage();
  await logIn(ana);
  await arrived();
  await waitFor(() =>
    expect(useLoginSession.getState().userData).toMatchObject({ firstName: 'Ana' }),
  );
});

const WRONG = 'Usuário e/ou senha inválidos!';
const block = (attempts: 'failedLogins' | 'wrongPasswords') => () => {
  for (let time = 0; time < 5; time++) sandbox.state[attempts].fail(maria.email);
};

test.each<[string, () => void, string, string]>([
  [
    'a wrong password',
    () => sandbox.state.passwords.set(maria.email, '?'),
    WRONG,
    'wrong_credentials',
  ],
  [
    'an account that the platform blocks',
    block('wrongPasswords'),
    'Você digitou uma senha incorreta 5 vezes. Seu usuário foi bloqueado por uma hora.',
    'blocked_user',
  ],
  [
    'an account that the limiter blocks',
    block('failedLogins'),
    'Sua conta foi bloqueada por excesso de tentativas. Tente novamente em 1 hora.',
    'unknown',
  ],
  [
    'a platform out of order',
    () => sandbox.fault('POST /login', { status: 500 }),
    WRONG,
    'wrong_credentials',
  ],
  [
    'an answer without a session',
    () => sandbox.fault('classic/validate', { status: 200, body: { authStatus: 'Pending' } }),
    'Erro ao validar conta!',
    'unknown',
  ],
  [
    'an account without a customer record',
    () => void (sandbox.state.records.CL = []),
    WRONG,
    'wrong_credentials',
  ],
])('%s', async (_what, prepare, message, reason) => {
  prepare();
  await openPage();
  await logIn({});
  expect(await screen.findByText(message)).toBeVisible();
  expect(button()).toBeEnabled();
  expect(screen.getByLabelText('Senha').props.value).toBe(maria.password);
  expect(failures()).toEqual([['login_failure', { reason }]]);
  expect(await userTokenStore.getToken()).toBeNull();
  expect(await biometricCredentials.read()).toMatchObject({ password: 'antes' });
});

test('an unreadable session shows a Portuguese message, not the HTTP error', async () => {
  sandbox.fault('authenticated/user', { status: 500 });
  await openPage();
  await logIn({});
  expect(await screen.findByText('Erro ao validar conta!')).toBeVisible();
  expect(button()).toBeEnabled();
});

test('a failing CRM or a missing push token does not fail the login', async () => {
  sandbox.fault('zuvido-tokens', { status: 500 });
  await openPage();
  await logIn({});
  await arrived();
  expect(await biometricCredentials.read()).toMatchObject({ email: maria.email });
  await waitFor(() => expect(sandbox.requests('superapp-logs')).toHaveLength(1));
});

test('a second press during a login does not start another', async () => {
  const start = sandbox.hold('authentication/start');
  await openPage();
  await logIn({});
  await fireEvent(screen.getByLabelText('Senha'), 'submitEditing');
  start.release();
  await arrived();
  expect(sandbox.requests('authentication/start')).toHaveLength(1);
});

test('a customer who leaves the page during the login stays on the new screen', async () => {
  const start = sandbox.hold('authentication/start');
  await openPage();
  await logIn({});
  await act(() => navigate('homepage'));
  start.release();
  await waitFor(() => expect(failures()).toEqual([['login_success', { method: 'email' }]]));
  await settled();
  expect(screen.getByText('Chegou: undefined')).toBeVisible();
});

test('a slow login does not replace the customer who has logged in since', async () => {
  const validation = sandbox.hold('classic/validate', { times: 1 });
  await openPage();
  await logIn(maria);
  await validation.arrived;
  await act(async () => {
    await openSession(ana);
    setLogin(ana.email);
  });
  validation.release();
  await waitFor(() => expect(button()).toBeEnabled());
  expect(await userTokenStore.getOwner()).toBe(ana.email);
  await settled();
  expect(screen.getByLabelText('Senha').props.value).toBe('');
  expect(snackbars.current()).toBeNull();
});

test.each([
  ['refuse', 'push.permission'],
  ['hang', 'push.permission'],
  ['refuse', 'push.token'],
  ['hang', 'push.token'],
] as const)('the login succeeds after "%s" of %s', async (fault, call) => {
  device[fault](call);
  await openPage();
  await logIn({});
  expect(await screen.findByText(/^Chegou/)).toBeVisible();
  expect(failures()).toEqual([['login_success', { method: 'email' }]]);
});

test('the fields are validated before the login', async () => {
  await openPage();
  await fireEvent.press(button());
  expect(await screen.findByText('E-mail é obrigatório.')).toBeVisible();
  expect(screen.getByText('Senha é obrigatória.')).toBeVisible();
  await logIn({ email: 'maria @exemplo.com.br' });
  expect(await screen.findByText('E-mail inválido.')).toBeVisible();
  expect(sandbox.requests('POST /login')).toEqual([]);
});

describe('with biometric login enabled', () => {
  beforeEach(async () => {
    automaticBiometricPrompt.resetAutomaticBiometricPromptSession();
    await biometricCredentials.save(maria);
    await biometricSettings.setEnabled(true);
    await biometricSettings.forgetManualLogout();
  });

  test('prompts once and logs in without the form', async () => {
    const { prompts } = playBiometrics({ type: 'Biometrics', answers: [true] });
    await openPage();
    await arrived();
    expect(prompts).toHaveLength(1);
  });

  test('a logged-in customer stays, for a login or sign-up with another account', async () => {
    const { prompts } = playBiometrics({ type: 'Biometrics', answers: [true] });
    await userTokenStore.saveToken(sandbox.state.sessions.start(maria.email));
    setLogin(maria.email);
    await fetchUserDataObj(maria.email);
    await openPage();
    await settled();
    expect(button()).toBeVisible();
    expect(prompts).toEqual([]);
  });

  test('a customer who counts as a guest because the record failed to load resumes the session', async () => {
    const { prompts } = playBiometrics({ type: 'Biometrics', answers: [true] });
    await userTokenStore.saveToken(sandbox.state.sessions.start(maria.email));
    setLogin(maria.email);
    sandbox.fault('CL/search', { status: 500, times: 1 });
    await openPage();
    await arrived();
    expect(prompts).toEqual([]);
    await waitFor(() =>
      expect(useLoginSession.getState().userData).toMatchObject({ id: maria.record.id }),
    );
  });

  test('does not prompt after a manual logout', async () => {
    await biometricSettings.turnOffByLogout();
    await biometricSettings.setEnabled(true);
    const { prompts } = playBiometrics({ type: 'Biometrics', answers: [true] });
    await openPage();
    await settled();
    expect(prompts).toEqual([]);
  });
});
