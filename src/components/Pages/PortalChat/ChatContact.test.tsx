/*
 * Drives the portal chat through its screen against sandbox sockets, with the attendant's side
 * played by the test. The cases follow a guest from the form to the kick-out, a message that fails
 * to send, a change of customer on the same screen, and a start that navigates by itself. They
 * judge by what is on screen, what the sockets received and what remains in the key-value store.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { kickOut, portalAttendantSays } from '../../../../sandbox/chat/portalChat.ts';
import { advanceClock } from '../../../../test/advanceClock';
import { ChatContact } from './ChatContact';
import { handleRequestError } from '@/components/Shared/messages';
import { useCustomerSupport } from '@/contexts/CustomerSupport/CustomerSupportProvider';
import { useLoginSession } from '@/contexts/Login/loginSession';
import { keyValueStore } from '@/platform/keyValueStore';
import { ChatConnection } from '@/services/chat/ChatConnection';
import { forgetCustomer } from '@/services/session/currentCustomer';

jest.mock('@/components/Shared/messages');

/**
 * A socket is recorded as one request whose body gathers the frames the client sent, one per line.
 * The list's length therefore counts connections, not messages.
 */
const sockets = () => sandbox.requests('SOCKET /portal-chat');
const type = (label: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(label), text);
const button = (name: string) => screen.getByRole('button', { name });

test('a guest enters the portal chat, talks, is kicked out and hears nothing more', async () => {
  await render(<ChatContact />);
  expect(button('Abra uma solicitação')).toBeTruthy();
  await act(() => useCustomerSupport.setState({ chatIsActive: true }));
  // "A " holds one character besides the blank, under the minimum of two, so the button stays
  // disabled although the e-mail is valid.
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
  // Neither a frame that is not JSON nor the text "Forbidden" may become a message. The
  // attendant's next line shows that the socket outlived both, and waiting for it makes the check
  // for absence meaningful.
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

  // Two minutes pass so that the first and last messages show different times, which proves that a
  // time is fixed when its message is added.
  await advanceClock(120_000);
  kickOut(socket);
  await screen.findByText('O chat foi encerrado!');
  const times = screen.getAllByText(/^\d\d:\d\d$/).map(({ props }) => props.children);
  expect(times[0]).not.toBe(times.at(-1));
  // The kick-out leads to a second socket under another route and removes the entered mark, yet
  // this conversation stays closed for sending.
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
  // A new instance can close the connection the screen is using, because the instances share it.
  new ChatConnection().closeIfConnected();

  await type('Mensagem', 'Oi');
  await fireEvent.press(button('Enviar'));
  await waitFor(() => expect(handleRequestError).toHaveBeenCalled());
  expect(screen.getByDisplayValue('Oi')).toBeTruthy();
  // Text queries do not match the value of an input, so this looks only for a message in the
  // conversation.
  expect(screen.queryByText('Oi')).toBeNull();
});

test('the next customer does not enter the conversation of one who logged out', async () => {
  const logIn = (userData: object) =>
    act(() => useLoginSession.setState({ userData: userData as never }));
  useCustomerSupport.setState({ chatIsActive: true });
  await logIn({ email: 'ana@exemplo.com.br', firstName: 'Ana', lastName: null });
  await render(<ChatContact />);
  await screen.findByText(/Como podemos/);
  const first = sandbox.state.portalChatSockets.at(-1)!;
  portalAttendantSays(first, 'Oi, Ana');
  await screen.findByText('Oi, Ana');

  await act(() => forgetCustomer());
  // Connection data left in the store could lead the next customer back into this conversation.
  expect(await keyValueStore.get('@customerConnectionData')).toBeNull();
  await logIn({ email: 'rui@exemplo.com.br', firstName: null });
  // The attendant still writes on the first customer's socket after the logout; the last check
  // requires that none of it shows.
  portalAttendantSays(first, 'Seu CPF, Ana');
  await screen.findByText(/Como podemos/);
  await type('Mensagem', 'Olá');
  await fireEvent.press(button('Enviar'));
  // Without a first name the customer's e-mail serves as the name.
  await waitFor(() => expect(sockets()[1]?.body).toContain('"name":"rui@exemplo.com.br"'));
  expect(sockets()[1]!.route).not.toBe(sockets()[0]!.route);
  expect(sockets()[1]!.body).not.toContain('attendant-7');
  expect(screen.queryByText(/Ana/)).toBeNull();
});

test('a start can open the chat route once its socket is open', async () => {
  const [navigate, setLoading] = [jest.fn(), jest.fn()];
  await new ChatConnection().start(true, { navigate }, setLoading);
  // The start resolves before the socket is open; the opening is what ends the loading and
  // navigates.
  expect(navigate).not.toHaveBeenCalled();
  await waitFor(() => expect(setLoading).toHaveBeenCalledWith(false));
  expect(navigate).toHaveBeenCalledWith('chat');
});
