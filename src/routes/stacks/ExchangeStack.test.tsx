import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { device } from '../../../test/device';
import { settled } from '../../../test/settled';
import { ExchangeStack } from './ExchangeStack';
import { useSmartExchange } from '@/contexts/SmartExchange/SmartExchangeProvider';
import { dialogs } from '@/platform/dialog';
import { snackbars } from '@/platform/snackbar';
import { forgetCustomer, setCurrentCustomer } from '@/services/session/currentCustomer';

jest.mock('@/platform/readFile', () => ({
  readAsBase64: () => Promise.reject(new Error('The photo was deleted')),
}));

const button = (name: string | RegExp) => screen.findByRole('button', { name });
const press = async (name: string | RegExp) => fireEvent.press(await button(name));
const choose = async (name: string) =>
  fireEvent.press(await screen.findByLabelText(`Opção ${name}`));

/** Unlike `fireEvent`, it does not wait for the validation, whose CEP request may be held. */
async function type(label: string, text: string) {
  const input = await screen.findByLabelText(label);
  await act(async () => void input.props.onChangeText(text));
}

async function answer(question: RegExp, option: string) {
  await press(question);
  await press(option);
}

async function goOn() {
  await waitFor(async () => expect(await button('Próximo passo')).toBeEnabled());
  await press('Próximo passo');
}

test('late responses, a refusing device and a logout leave the trade-in consistent', async () => {
  setCurrentCustomer('maria@exemplo.com.br');
  await render(
    <NavigationContainer>
      <ExchangeStack />
    </NavigationContainer>,
  );
  await press('Iniciar Troca Inteligente');

  // The models of the first brand arrive after those of the second.
  await button(/marca/);
  const models = sandbox.hold('/specs', { times: 1 });
  await answer(/marca/, 'CCE');
  await models.arrived;
  await answer(/marca/, 'Norv');
  await button(/modelo/);
  models.release();
  await settled();
  // Only an empty body ends the chain. After a failure, the price would lack the later answers.
  sandbox.fault('/specs', { status: 503, times: 1 });
  await answer(/modelo/, 'Alísio 14"');
  await screen.findByText('Não foi possível carregar as perguntas.');
  expect(await button('Próximo passo')).toBeDisabled();
  sandbox.fault('/specs', { status: 200, body: '' });
  await press('Tentar novamente');
  await goOn();

  // The quotation of the former answers arrives last.
  const quotation = sandbox.hold('/quotation/', { times: 1 });
  for (const name of ['Liga e funciona', 'Sem riscos nem manchas', 'Como nova']) await choose(name);
  await quotation.arrived;
  expect(await button('Próximo passo')).toBeDisabled();
  await choose('Com marcas de uso');
  await screen.findByText(/540,00/);
  quotation.release();
  await settled();
  expect(screen.getByText(/540,00/)).toBeOnTheScreen();
  await goOn();

  // The modal stays open when the camera is refused.
  await fireEvent.press((await screen.findAllByText('Capturar foto'))[0]!);
  device.refuse('photos.cameraPermission');
  await press('Abrir a câmera');
  await waitFor(() => expect(snackbars.current()?.text).toBe('Não foi possível acessar a câmera'));
  await press('Abrir a galeria');
  await press('Remover foto da tela');
  for (let missing = 8; missing > 0; missing--) {
    await waitFor(() => expect(screen.getAllByText('Capturar foto')).toHaveLength(missing));
    await fireEvent.press(screen.getAllByText('Capturar foto')[0]!);
    await fireEvent.press(await screen.findByText('Abrir a galeria'));
  }
  await goOn();

  // The address of the former CEP arrives last.
  const address = sandbox.hold('/ws/20040');
  await type('CEP*', '20040002');
  await address.arrived;
  expect(await button('Finalizar a venda')).toBeDisabled();
  await type('CEP*', '01310100');
  await screen.findByDisplayValue('Avenida Paulista');
  address.release();
  await settled();
  expect(screen.getByLabelText('Cidade*')).toHaveDisplayValue('São Paulo');

  // A photo that can't be read stops the submission.
  await type('Nome*', 'Maria');
  await type('E-mail*', 'maria@exemplo.com.br');
  await type('CPF*', '57721566401');
  await type('Telefone*', '11987654321');
  await type('Número*', '1');
  await type('Número de série do produto*', 'NX1');
  await press('Finalizar a venda');
  await waitFor(() => expect(dialogs.current()?.text).toBe('Ocorreu um erro ao enviar o pedido.'));
  expect(sandbox.requests('/troca/service')).toEqual([]);

  // The next customer sees nothing of it.
  await act(async () => forgetCustomer());
  await button('Iniciar Troca Inteligente');
  expect(screen.queryByDisplayValue('Maria', { includeHiddenElements: true })).toBeNull();
  expect(useSmartExchange.getState().photos.screen).toBeNull();
});

test('Back does not return from the success page to the form, which could be sent again', async () => {
  useSmartExchange.setState({ isStarted: true, activeStep: 3 });
  const names = ['smartExchangeInstructions', 'personalDataPage', 'successPage'];
  const container = createNavigationContainerRef();
  await render(
    <NavigationContainer
      ref={container}
      initialState={{ index: 2, routes: names.map((name) => ({ name })) }}
    >
      <ExchangeStack />
    </NavigationContainer>,
  );
  await button('Voltar para a ziva');
  await act(async () => container.goBack());
  await waitFor(() => expect(container.getCurrentRoute()?.name).toBe('smartExchangeInstructions'));
});
