import { act, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';
import { customers } from '../../../../sandbox/customers/data/customers.ts';
import { device } from '../../../../test/device';
import { playBiometrics } from '../../../../test/playBiometrics';
import { settled } from '../../../../test/settled';
import { App } from '@/App';
import { navigate } from '@/navigation/navigationRef';
import { keyValueStore } from '@/platform/keyValueStore';
import { snackbars } from '@/platform/snackbar';
import { masterDataService } from '@/services/customers/masterData';
import { biometricCredentials } from '@/services/session/biometricCredentials';
import { biometricSettings } from '@/services/session/biometricSettings';
import { userTokenStore } from '@/services/session/userTokenStore';

// React Navigation warns that two routes are named "menu".
jest.spyOn(console, 'warn').mockReturnValue();

const { adult: maria, minor } = customers;
const user = userEvent.setup();
const PASSWORD_CHECK = 'Favor inserir sua senha para editar.';

afterEach(snackbars.dismiss);

async function press(role: 'button' | 'link' | 'switch', name: string | RegExp) {
  await user.press((await screen.findAllByRole(role, { name }))[0]!);
}

async function openMenu() {
  await userTokenStore.saveToken(sandbox.state.sessions.start(maria.email));
  await render(<App />);
  await screen.findByRole('button', { name: 'Mais' });
  // A press is lost when the app replaces the button in the middle of it, as it can while it starts.
  await settled();
  await press('button', 'Mais');
}

async function openMenuAsMaria() {
  await openMenu();
  await screen.findByText('Maria Lima');
  await settled();
}

test('with biometric login on, the prompt replaces the password, and a save reaches the CRM first', async () => {
  const { prompts } = playBiometrics({ type: 'Biometrics', answers: [false, true, true] });
  await biometricSettings.setEnabled(true);
  await biometricCredentials.save(maria);
  await openMenuAsMaria();

  await press('link', 'Endereços');
  await press('button', 'Cadastrar Endereço');
  await screen.findByText(PASSWORD_CHECK);
  await press('button', 'Fechar');
  await press('button', 'Editar endereço');
  expect(await screen.findByLabelText('Complemento')).toHaveDisplayValue('Apto 82');

  await act(async () => navigate('user', { screen: 'personalData' }));
  await screen.findByText('Ativado');
  await press('button', 'Editar');
  expect(await screen.findByLabelText('CPF')).toBeDisabled();
  expect(prompts).toEqual([
    'Confirme sua identidade para cadastrar endereço',
    'Confirme sua identidade para editar endereço',
    'Confirme sua identidade para editar seus dados',
  ]);

  await press('button', 'Salvar');
  await screen.findByText('Perfil salvo com sucesso!');
  const writes = sandbox.requests().filter(({ route }) => /crm|^PUT/.test(route));
  expect(writes.map(({ route }) => route)).toEqual([
    'POST /crm/users/portal/10293847541/signup',
    'POST /crm-notifications/users/10293847541/zuvido-tokens',
    'PUT /proxy/api/dataentities/CL/documents',
  ]);
  expect(JSON.parse(writes[0]!.body).user_data).toEqual({
    name: 'Maria Lima',
    email: maria.email,
    data: '{"Telefone":"11900000000","opt_in":"sim"}',
  });
  expect(await keyValueStore.get('LOGIN_DITO')).toBe('{"id":"10293847541"}');
  await settled();
});

test('an address with a new CEP is not saved with the former street', async () => {
  await openMenuAsMaria();
  const [ad] = await masterDataService.getAllAddressesByEmail(maria.email);
  await act(async () => navigate('user', { screen: 'user-edit-adresses', params: { ad: ad! } }));
  await fireEvent.changeText(await screen.findByLabelText('CEP*'), '80020310');
  // On a phone, this press does not take the focus from the field.
  await fireEvent.press(screen.getByRole('button', { name: 'Salvar Endereço' }));
  expect(await screen.findByDisplayValue('Rua XV de Novembro')).toBeOnTheScreen();
  expect(screen.getByLabelText('Número*')).toHaveDisplayValue('');
  expect(sandbox.requests('PUT /proxy/api/dataentities/AD')).toEqual([]);
});

test('credentials of another account turn biometric login off, and the switch turns it on again', async () => {
  const { prompts } = playBiometrics({ type: 'Biometrics', answers: [true] });
  await biometricCredentials.save(minor);
  await biometricSettings.setEnabled(true);
  await openMenuAsMaria();

  await press('link', 'Dados pessoais');
  await press('button', 'Editar');
  await user.paste(await screen.findByLabelText('Senha'), maria.password);
  expect(prompts).toEqual([]);
  expect(await biometricSettings.isEnabled()).toBe(false);
  await press('button', 'Enviar');
  await press('button', 'Cancelar');

  await screen.findByText('Desativado');
  const login = sandbox.hold('classic/validate', { times: 1 });
  await press('switch', /biometria/);
  await press('switch', /biometria/);
  login.release();
  await waitFor(async () => expect(await biometricSettings.isEnabled()).toBe(true));
  await settled();
  expect(prompts).toHaveLength(1);
  expect(await biometricCredentials.read()).toMatchObject({ email: maria.email });
});

test('the right password opens the form on a phone whose secure store refuses it', async () => {
  await openMenuAsMaria();
  device.refuse('secureStore.set');
  await press('link', 'Dados pessoais');
  await press('button', 'Editar');
  await user.paste(await screen.findByLabelText('Senha'), maria.password);
  await press('button', 'Enviar');
  expect(await screen.findByRole('button', { name: 'Salvar' })).toBeOnTheScreen();
  await settled();
});

test('a customer whose record has no name sees his own CPF in the form, and keeps it', async () => {
  const stored = sandbox.state.records.CL.find(({ email }) => email === maria.email)!;
  Object.assign(stored, {
    firstName: null,
    ageVerificationStatus: null,
    ageVerifiedDocument: null,
  });
  await openMenu();
  await settled();
  await act(async () => navigate('user', { screen: 'personalDataForm' }));
  expect(await screen.findByLabelText('CPF')).toHaveDisplayValue(/^102\.?938\.?475-?41$/);
  expect(screen.queryByText(/já cadastrado/)).toBeNull();
  await user.paste(screen.getByLabelText('Nome'), 'Maria');
  await press('button', 'Salvar');
  await screen.findByText('Perfil salvo com sucesso!');
  expect(stored).toMatchObject({ firstName: 'Maria', document: '10293847541' });
  await settled();
});
