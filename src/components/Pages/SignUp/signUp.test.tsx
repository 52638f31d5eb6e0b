/*
 * Drives the sign-up screens through the real login stack, with a sandbox in place of the servers.
 * `open` mounts the app at one screen, `fill` and `press` act as the customer, and the tests look
 * at texts, the current route, stored credentials and the requests made. `sandbox.hold` keeps a
 * response back until `release`, which lets a test act in the middle of a request, and
 * `sandbox.fault` makes a route fail a set number of times. Holds and faults have to be in place
 * before the action that sends the request.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { customers, MAILED_CODE, newcomer } from '../../../../sandbox/customers/data/customers.ts';
import { advanceClock } from '../../../../test/advanceClock';
import { settled } from '../../../../test/settled';
import { calls, clearCalls } from '@/analytics/vendors/calls';
import { SnackbarHost } from '@/components/Shared/SnackbarHost';
import { handleLogout } from '@/contexts/Login/handleLogout';
import { LoginProvider } from '@/contexts/Login/LoginProvider';
import { setLogin } from '@/contexts/Login/loginSession';
import { openSession } from '@/contexts/Login/passwordLogin';
import { SERPRO_UNAVAILABLE_MESSAGE, UNDERAGE_MESSAGE } from '@/contexts/SignUp/signUpMessages';
import { useSignUp } from '@/contexts/SignUp/SignUpProvider';
import { navigate, navigationRef } from '@/navigation/navigationRef';
import type { ScreenName } from '@/navigation/params';
import { snackbars } from '@/platform/snackbar';
import { Drawer } from '@/routes/navigators';
import { LoginStack } from '@/routes/stacks/LoginStack';
import { LOGIN_MAX_RETRIES_MESSAGE } from '@/services/identity/loginLimiter';
import { appAccount } from '@/services/session/appAccount';
import { biometricCredentials } from '@/services/session/biometricCredentials';
import { biometricSettings } from '@/services/session/biometricSettings';
import { userTokenStore } from '@/services/session/userTokenStore';

const EMAIL = 'lia@exemplo.com.br';
const PASSWORD = 'Lia&rocha';

/**
 * Saved before each test, so that a test can tell whether a sign-up replaced the stored
 * credentials or left them alone.
 */
const FORMER = { email: 'de@antes.com.br', password: 'antes' };

const Home = () => null;

/**
 * The snackbar host is rendered beside the navigator, so messages can be found as text whichever
 * screen is open.
 */
async function open(name: ScreenName, params?: object) {
  await render(
    <LoginProvider>
      <NavigationContainer ref={navigationRef}>
        <Drawer.Navigator screenOptions={{ headerShown: false }}>
          <Drawer.Screen
            name="loginStack"
            component={LoginStack}
            initialParams={{ screen: name, params } as never}
          />
          <Drawer.Screen name="homepage" component={Home} />
        </Drawer.Navigator>
      </NavigationContainer>
      <SnackbarHost />
    </LoginProvider>,
  );
}

/**
 * Fields are found by label and changed one at a time; the wait for the resulting work comes once,
 * after the last one.
 */
async function fill(fields: Record<string, string>) {
  for (const [label, text] of Object.entries(fields)) {
    await fireEvent.changeText(await screen.findByLabelText(label), text);
  }
  await settled();
}

/**
 * Looked up again on each call, so `press` uses the handler of the latest render.
 */
const button = (name: string) => screen.getByRole('button', { name });
/** Does not wait for the button's action, which may last until the clock is advanced. */
const press = (name: string) =>
  act(async () => void button(name).props.onClick({ nativeEvent: {} }));
const routeName = () => navigationRef.getCurrentRoute()?.name;

/**
 * Opens the step with valid values; an entry in `fields` replaces the default with the same label.
 */
async function openCpfStep(fields?: Record<string, string>) {
  await open('signupcpf');
  await fill({
    'Nome*': 'Lia',
    'Sobrenome*': 'Rocha',
    'CPF*': newcomer.cpf,
    'Data de nascimento*': newcomer.birthDate,
    ...fields,
  });
}

/**
 * Opens the step directly, with `data` standing for what the CPF step would have passed on.
 */
async function openAccountStep(email = EMAIL) {
  const data = { firstName: 'Lia', lastName: 'Rocha', document: '57721566401', birthDate: '' };
  await open('signup', { data });
  await fill({
    'E-mail*': email,
    'Telefone*': '11987654321',
    'Senha*': PASSWORD,
    'Confirmar senha*': PASSWORD,
  });
}

/**
 * The whole code goes into the first digit's field, as a paste would, and spreads over the six.
 */
async function submitCode() {
  await fill({ 'Dígito 1 de 6': MAILED_CODE });
  await press('Verificar e-mail');
}

// Each test starts with the app authenticated, no customer logged in and `FORMER` as the stored
// credentials.
beforeEach(async () => {
  clearCalls();
  await appAccount.handleAuth();
  await userTokenStore.removeToken();
  await biometricCredentials.save(FORMER);
});

// `snackbars` is a module object that outlives a rendered tree, so a message could otherwise reach
// the next test.
afterEach(snackbars.dismiss);

test('a press waits for the CPF search and repeats a failed one; a registered CPF offers the login', async () => {
  // Held before the CPF is typed, so that the press comes while the search is still running.
  const slow = sandbox.hold('search/document');
  await openCpfStep({ 'CPF*': customers.manyOrders.record.document });
  await press('Continuar');
  slow.release();
  await settled();
  expect(sandbox.requests('cpf/consultas')).toEqual([]);
  expect(screen.getByText('CPF já cadastrado')).toBeOnTheScreen();
  expect(screen.getByText('Realize o login ou recupere a senha')).toBeOnTheScreen();
  expect(button('Continuar')).toBeDisabled();

  // Two failures are needed: typing the CPF uses up the first, and the press that repeats the
  // search uses up the second. The next press then succeeds.
  sandbox.fault('search/document', { status: 500, times: 2 });
  await fill({ 'CPF*': newcomer.cpf });
  expect(screen.queryByText(/CPF já cadastrado|Realize o login/)).toBeNull();
  await press('Continuar');
  await screen.findByText(SERPRO_UNAVAILABLE_MESSAGE);
  await settled();
  expect(routeName()).toBe('signupcpf');
  expect(sandbox.requests('cpf/consultas')).toEqual([]);

  await press('Continuar');
  await settled();
  expect(routeName()).toBe('signup');
});

test('the CPF step stops at a typed minor, an unavailable registry, a late response and a minor in the registry', async () => {
  // Someone born on 1 January seventeen years ago turns 17 this year, so the date is a minor's on
  // whatever day the test runs.
  const thisYear = new Date().getFullYear();
  await openCpfStep({ 'Data de nascimento*': `01/01/${thisYear - 17}` });
  await press('Continuar');
  await screen.findByText(UNDERAGE_MESSAGE);
  expect(sandbox.requests('cpf/consultas')).toEqual([]);

  await fill({ 'Data de nascimento*': newcomer.birthDate });
  sandbox.fault('cpf/consultas', { status: 500, times: 1 });
  await press('Continuar');
  await screen.findByText(SERPRO_UNAVAILABLE_MESSAGE);
  await settled();
  expect(sandbox.requests('superapp-logs')[0]!.body).toContain('(status: 500, code: ERR_');

  const consult = sandbox.hold('cpf/consultas');
  await press('Continuar');
  // The edit must come after the request has left, or there would be no late response to drop.
  await act(() => consult.arrived);
  await fill({ 'Data de nascimento*': '11/06/1995' });
  consult.release();
  await settled();
  // The dropped response left neither a refusal nor a change of screen, so the same form can be
  // sent again.
  expect(button('Continuar')).toBeEnabled();

  // The typed date is still an adult's, so only the registry's date can cause this refusal.
  sandbox.fault('cpf/consultas', { status: 200, body: { nascimento: `${thisYear - 17}-01-01` } });
  await press('Continuar');
  await screen.findByText(UNDERAGE_MESSAGE);
  expect(routeName()).toBe('signupcpf');
});

test('a domain typed before the blocked list arrives is refused then; a registered e-mail gets no code', async () => {
  // Keeps the list back while the e-mail is typed, so the refusal can come only from the second
  // validation.
  const list = sandbox.hold('invalid-email-domains');
  await openAccountStep('lia@temporario.com.br');
  list.release();
  await screen.findByText('Este e-mail não pode ser cadastrado.');

  await fill({ 'E-mail*': customers.adult.email });
  await press('Criar conta');
  await screen.findByText('Email já cadastrado');
  // The check ends the submit before the code request and before the attribution event.
  expect(sandbox.requests('authentication')).toEqual([]);
  expect(calls('attribution')).toEqual([]);
});

test('two taps e-mail one code; a failed e-mail is reported and the resent code creates the account', async () => {
  // Sets the mark of a logout by hand, so that the last expectation shows the sign-up clearing it.
  await biometricSettings.turnOffByLogout();
  await openAccountStep();
  sandbox.fault('accesskey/send', { status: 500, times: 1 });
  await press('Criar conta');
  await press('Criar conta');
  // A failed e-mail doesn't stop the step: the code screen opens, reports the failure and offers
  // to send again.
  await screen.findByText(`Não foi possível enviar o código para ${EMAIL}`);
  expect(screen.getByText('Erro ao enviar código. Tente novamente.')).toBeOnTheScreen();
  expect(sandbox.requests('accesskey/send')).toHaveLength(1);
  // The registration event is tracked even though the e-mail failed.
  expect(JSON.stringify(calls('attribution'))).toContain(EMAIL);

  await press('Reenviar código');
  await screen.findByText(`Enviamos um código de 6 dígitos para ${EMAIL}`);
  await submitCode();
  await screen.findByText('Cadastro realizado com sucesso!');
  expect(await biometricCredentials.read()).toEqual({ email: EMAIL, password: PASSWORD });
  expect(await biometricSettings.isLoggedOutByHand()).toBe(false);

  // The success message stays up for a moment, and advancing the clock by two seconds leads to the
  // home page.
  await advanceClock(2000);
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: 'homepage',
    params: { screen: 'menu', params: { params: { justLoggedIn: true } } },
  });
  // The record kept for the code step holds the password, so it must be gone once the account
  // exists.
  expect(JSON.stringify(useSignUp.getState())).not.toContain(PASSWORD);
  await settled();
});

test.each([
  ['user-can-login', { status: 429 }, LOGIN_MAX_RETRIES_MESSAGE],
  ['validate', { status: 500 }, 'Conta não encontrada! Crie uma conta para fazer login.'],
  ['validate', { status: 200, body: { authStatus: 'Pending' } }, 'Aconteceu algo inesperado!'],
])(
  'when %s answers %j after the sign-up, the form returns and its code logs in',
  async (route, fault, message) => {
    await openAccountStep();
    await press('Criar conta');
    // Set after the code was requested, so the failure hits the steps that follow the code.
    sandbox.fault(route, { ...fault, times: 1 });
    await submitCode();
    await screen.findByText('Erro ao realizar cadastro!');
    expect(screen.getByText(message)).toBeOnTheScreen();
    await advanceClock(2000);
    // The form returns with the digits still in it, so the customer can press again without
    // retyping.
    expect(screen.getByLabelText('Dígito 6 de 6')).toHaveDisplayValue('6');
    expect(await biometricCredentials.read()).toEqual(FORMER);

    // The fault was good for one request, so the same code now goes through.
    await press('Verificar e-mail');
    await screen.findByText('Cadastro realizado com sucesso!');
    await advanceClock(2000);
  },
);

test.each([200, 500])(
  'a customer who logs in while a sign-up waits for its record stays logged in (%i)',
  async (status) => {
    await openAccountStep();
    await press('Criar conta');
    if (status === 500) sandbox.fault('CL/documents', { status });
    const creation = sandbox.hold('CL/documents');
    await submitCode();
    // Waits until the record's creation is under way, so the other login lands in the middle of
    // the sign-up.
    await creation.arrived;
    await act(async () => {
      await openSession(customers.manyOrders);
      setLogin(customers.manyOrders.email);
    });
    creation.release();
    await settled();
    // Whether the creation succeeds or fails, the session belongs to the customer who logged in
    // meanwhile, and no sign-up message appears.
    expect(await userTokenStore.getOwner()).toBe(customers.manyOrders.email);
    expect(await userTokenStore.getToken()).not.toBeNull();
    expect(snackbars.current()).toBeNull();
    expect(JSON.stringify(calls('user'))).not.toContain('Lia');
  },
);

test('a sign-up that hangs while another customer logs in and out logs nobody in', async () => {
  await openAccountStep();
  await press('Criar conta');
  // Stops the sign-up at the password request, while another customer's whole session begins and
  // ends.
  const password = sandbox.hold('setpassword');
  await submitCode();
  await password.arrived;
  await act(async () => {
    await openSession(customers.manyOrders);
    setLogin(customers.manyOrders.email);
    await handleLogout();
  });
  password.release();
  await settled();
  // An empty session after the logout is no permission to continue: the released sign-up must not
  // store a token.
  expect(await userTokenStore.getToken()).toBeNull();
  expect(snackbars.current()).toBeNull();
});

test('the code step without a sign-up in progress opens the login', async () => {
  await open('signupsetcode');
  await screen.findByText('Não sei a minha senha');
});

test('the legacy screens post a record without a cookie and start a sign-up with an e-mail alone', async () => {
  await open('signupcheckemail');
  await fill({ 'E-mail': EMAIL });
  await press('Enviar');
  await settled();
  // The trailing slash is part of the route that creates a record.
  const [post] = sandbox.requests('CL/documents/');
  expect([post!.body, post!.headers.cookie]).toEqual([JSON.stringify({ email: EMAIL }), undefined]);

  // Makes the record just posted findable, so the next screen refuses its e-mail as registered.
  sandbox.state.searchIndex.catchUp();
  await act(() => navigate('loginStack', { screen: 'signupsetpassword' }));
  await fill({ 'Nova senha': PASSWORD, 'Repita a nova senha': PASSWORD, 'E-mail': EMAIL });
  await press('Cadastrar senha');
  await screen.findByText('Usuário já cadastrado!');

  await fill({ 'E-mail': 'outra@exemplo.com.br' });
  await press('Cadastrar senha');
  await screen.findByText('Reenviar código');
  expect(JSON.stringify(calls('commerceEvents'))).toContain('password_code_sent');
});
