import { render, screen, userEvent } from '@testing-library/react-native';
import { customers } from '../sandbox/customers/data/customers.ts';
import { settled } from '../test/settled';
import { App } from './App';

jest.mock('react-native-webview', () => ({ WebView: () => null }));

const { adult: maria } = customers;

test('a guest buys with the phone’s navigators: search, product, cart, login, delivery, Pix', async () => {
  const user = userEvent.setup();
  const press = async (role: string, name: string | RegExp) => {
    const [element] = await screen.findAllByRole(role as 'button', { name, disabled: false });
    await user.press(element!);
  };
  await render(<App />);

  await press('button', 'Pesquisar');
  await user.type(await screen.findByPlaceholderText(/./), 'mouse gamer', { submitEditing: true });
  await press('link', /Mouse Gamer/);
  await press('button', 'Comprar');

  await user.press(await screen.findByText('Acesse sua conta para escolher a entrega'));
  await user.paste(await screen.findByLabelText('E-mail'), maria.email);
  await user.paste(screen.getByLabelText('Senha'), maria.password);
  await press('button', 'Fazer login');
  await press('button', 'Agora não');

  await press('checkbox', /Expressa/);
  await press('button', 'Continuar');
  await screen.findByRole('radio', { name: /PIX/ });
  await settled();
  await press('radio', /PIX/);
  await settled();
  await press('button', 'Finalizar compra');

  expect(await screen.findByText(/foi concluído com sucesso!/)).toBeOnTheScreen();
  // The order list and the inbox are still loading behind the sheet.
  await settled();
  expect(sandbox.state.purchases.placed).toMatchObject([
    {
      form: { clientProfileData: { email: maria.email }, items: [{ quantity: 1 }] },
      payments: [{ paymentSystem: '125' }],
    },
  ]);
}, 120_000);
