import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { kickOut, portalAttendantSays } from '../../../../sandbox/chat/portalChat.ts';
import { ChatContact } from './ChatContact';
import { handleRequestError } from '@/components/Shared/messages';
import { useCustomerSupport } from '@/contexts/CustomerSupport/CustomerSupportProvider';
import { keyValueStore } from '@/platform/keyValueStore';
import { ChatConnection } from '@/services/chat/ChatConnection';

jest.mock('@/components/Shared/messages');

const sockets = () => sandbox.requests('SOCKET /portal-chat');
const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);
const button = (name: string) => screen.getByRole('button', { name });

test('a guest enters the portal chat, talks, is kicked out and hears nothing more', async () => {
  await render(<ChatContact />);
  expect(button('Abra uma solicitação')).toBeTruthy();
  await act(() => useCustomerSupport.setState({ chatIsActive: true }));
  await type('Nome', 'A ');
  await type('E-mail', 'ana@exemplo.com.br');
  expect(button('Falar com atendente')).toBeDisabled();
  await type('Nome', 'Ana');
  await fireEvent.press(button('Falar com atendente'));

  // The screen's two effects both start the client; they share one socket.
  await screen.findByText(/Como podemos ajudá-lo\(a\)\?/);
  await waitFor(() => expect(sockets()[0]?.body).toContain('"identifier":"client"'));
  expect(sockets()).toHaveLength(1);
  const socket = sandbox.state.portalChatSockets[0]!;
  socket.send('no JSON');
  portalAttendantSays(socket, 'Forbidden');
  portalAttendantSays(socket, 'Pois não?');
  await screen.findByText('Pois não?');
  expect(screen.queryByText('Forbidden')).toBeNull();

  await type('Mensagem', ' Oi ');
  await fireEvent.press(button('Enviar'));
  await waitFor(() => expect(sockets()[0]!.body).toContain('"data":"Oi"'));
  expect(JSON.parse(sockets()[0]!.body.split('\n')[1]!)).toMatchObject({
    ...{ to: 'attendant-7', login_to: 'rafael.lima', name: 'Ana', email: 'ana@exemplo.com.br' },
    hash_connection_chat: await keyValueStore.get('@hashConnection'),
  });

  kickOut(socket);
  await screen.findByText('O chat foi encerrado!');
  await waitFor(() => expect(sockets()).toHaveLength(2));
  expect(sockets()[1]!.route).not.toBe(sockets()[0]!.route);
  expect(await keyValueStore.get('@customerHasEnteredChat')).toBeNull();
  expect(button('Enviar')).toBeDisabled();
});

test('a message that could not be sent stays in the field and is not shown', async () => {
  useCustomerSupport.setState({ chatIsActive: true });
  await render(<ChatContact />);
  await type('Nome', 'Ana');
  await type('E-mail', 'ana@exemplo.com.br');
  await fireEvent.press(button('Falar com atendente'));
  await screen.findByText(/Como podemos/);
  new ChatConnection().closeIfConnected();

  await type('Mensagem', 'Oi');
  await fireEvent.press(button('Enviar'));
  await waitFor(() => expect(handleRequestError).toHaveBeenCalled());
  expect(screen.getByDisplayValue('Oi')).toBeTruthy();
  expect(screen.queryByText('Oi')).toBeNull();
});
