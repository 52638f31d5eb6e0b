/*
 * Drives the whole app through its phone navigators against the sandbox back end, by the roles and
 * texts that a customer perceives. The three tests cover a guest's purchase, the order of dialogs
 * after a company's login, and recovery from an error during rendering. Modals are replaced by a
 * double that records the ones iOS would drop, and the first two tests end by requiring that
 * record to be empty. The record and the biometrics are set up again before each test.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { customers } from '../sandbox/customers/data/customers.ts';
import { iosModals } from '../test/iosModal';
import { playBiometrics } from '../test/playBiometrics';
import { settled } from '../test/settled';
import { App } from './App';
import { navigate } from '@/navigation/navigationRef';
import { userTokenStore } from '@/services/session/userTokenStore';
import * as ageRules from '@/utils/ageRules';

// Dialogs follow the rules of iOS, which drops a modal that opens while another is up or closing.
jest.mock('react-native/Libraries/Modal/Modal', () => require('../test/iosModal'));
// The app's own modal settings must agree with the mocked Modal above, so that its dialogs wait
// for one another as on iOS.
jest.mock('@/platform/nativeModal', () => ({
  nativeModal: { reportsDismiss: true, blocksWhileAnimating: true },
}));

const { adult: maria, company } = customers;
const user = userEvent.setup();

/**
 * Waits until at least one enabled element matches and presses the first. A button that is still
 * disabled while data loads is therefore waited for, not pressed in vain.
 */
async function press(role: string, name: string | RegExp) {
  const [element] = await screen.findAllByRole(role as 'button', { name, disabled: false });
  await user.press(element!);
}

async function logIn({ email, password }: { email: string; password: string }) {
  await user.paste(await screen.findByLabelText('E-mail'), email);
  await user.paste(screen.getByLabelText('Senha'), password);
  await press('button', /^(Fazer login|Entrar)$/i);
}

beforeEach(iosModals.reset);
beforeEach(() => void playBiometrics({ type: 'Biometrics' }));

test('a guest buys with the phone’s navigators: search, product, cart, login, delivery, Pix', async () => {
  await render(<App />);

  await press('button', 'Pesquisar');
  await user.type(await screen.findByPlaceholderText(/./), 'mouse gamer', { submitEditing: true });
  await press('link', /Mouse Gamer/);
  await press('button', 'Comprar');

  await user.press(await screen.findByText('Acesse sua conta para escolher a entrega'));
  await logIn(maria);
  await press('button', 'Agora não');

  await press('checkbox', /Expressa/);
  await press('button', 'Continuar');
  await screen.findByRole('radio', { name: /PIX/ });
  // Choosing a delivery and a payment method can start requests that redraw the page, so each
  // press waits for them to finish.
  await settled();
  await press('radio', /PIX/);
  await settled();
  await press('button', 'Finalizar compra');

  expect(await screen.findByText(/foi concluído com sucesso!/)).toBeOnTheScreen();
  // The order list and the inbox are still loading behind the sheet.
  await settled();
  expect(sandbox.state.purchases.placed).toMatchObject([
    {
      buyer: { email: maria.email },
      form: { items: [{ quantity: 1 }] },
      payments: [{ paymentSystem: '125' }],
    },
  ]);
  expect(iosModals.ignored).toEqual([]);
});

test('a company’s login shows the notice and then the biometric offer', async () => {
  await AsyncStorage.clear();
  await render(<App />);
  await screen.findAllByRole('button', { name: 'Pesquisar' });
  // Holds back the customer-record request, so that the login goes on while the record is still
  // missing. Releasing it only after everything else has settled makes the late answer the one
  // that brings up the notice.
  const record = sandbox.hold('/CL/');
  await act(() => navigate('loginStack', { screen: 'login' }));
  await logIn(company);
  await record.arrived;
  await settled();
  record.release();

  await screen.findByText('Aviso importante:');
  // The biometric offer must not be up together with the notice: iOS would drop the second modal.
  // It is expected only after the notice is dismissed.
  expect(screen.queryByText('Agora não')).toBeNull();
  await press('button', 'Entendi');
  await press('button', 'Agora não');
  await settled();
  expect(iosModals.ignored).toEqual([]);
});

test('a customer whose data makes a provider throw can try again, and log out', async () => {
  const printed = jest.spyOn(console, 'error').mockReturnValue();
  // The real function is taken out before the spy replaces it; calling it through `ageRules`
  // inside the mock would call the mock again without end.
  const { isAgeVerificationBlocked } = ageRules;
  const check = jest.spyOn(ageRules, 'isAgeVerificationBlocked').mockImplementation((status) => {
    // Only a filled status throws. With the customer's 'pending' the error appears, while a guest
    // without a status gets the real answer, which lets the app recover after logging out.
    if (status) throw new TypeError('status.trim is not a function');
    return isAgeVerificationBlocked(status);
  });
  sandbox.state.records.CL[0]!.ageVerificationStatus = 'pending';
  // The session is saved before rendering, so the app starts as this customer and meets the error
  // without passing the login page.
  await userTokenStore.saveToken(sandbox.state.sessions.start(maria.email));
  await render(<App />);

  await press('button', 'Tentar novamente');
  // Trying again meets the same status and fails again, so the way to log out must still be
  // offered after a retry.
  await press('button', 'Sair da conta');
  expect(await screen.findAllByRole('button', { name: 'Pesquisar' })).not.toHaveLength(0);
  // Seeing the home is not enough: a token left in storage would bring the same error back at the
  // next start.
  expect(await userTokenStore.getToken()).toBeFalsy();
  await settled();
  check.mockRestore();
  printed.mockRestore();
});
