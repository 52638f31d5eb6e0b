/*
 * Drives the ticket screens inside a real navigator against a sandbox back end, and checks both
 * what is shown and what was sent. Each test starts logged in, opens a route by name and then acts
 * through visible texts and labels. The sandbox sets the conditions: a fault makes matching
 * requests fail, a hold keeps them waiting until released, and the recorded requests serve the
 * assertions. Alerts wait in a queue, so a test has to take each one off before it can see the
 * next.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { customers } from '../../../../../sandbox/customers/data/customers.ts';
import {
  answerTicket,
  findTicket,
  setTicketStatus,
} from '../../../../../sandbox/tickets/attendant.ts';
import { advanceClock } from '../../../../../test/advanceClock';
import { network } from '../../../../../test/network';
import { settled } from '../../../../../test/settled';
import { ProtocolDetailsPage } from '../../AccountTickets/Details/ProtocolDetailsPage';
import { MyCareProtocolsPage } from '../../AccountTickets/List/MyCareProtocolsPage';
import { AtendimentoAoCliente } from '../../AccountTickets/Portal/AtendimentoAoCliente';
import { ProtocolServicesPage } from '../../AccountTickets/Portal/ProtocolServicesPage';
import { Chat } from '../Messages/Chat';
import { ProtocolDetails } from './ProtocolDetails';
import { calls, clearCalls } from '@/analytics/vendors/calls';
import { buildSettings } from '@/config/environmentConstants';
import { useCustomerSupport } from '@/contexts/CustomerSupport/CustomerSupportProvider';
import { handleLogout } from '@/contexts/Login/handleLogout';
import { setLogin, setUserToken, updateUserData } from '@/contexts/Login/loginSession';
import { navigationRef } from '@/navigation/navigationRef';
import { dialogs } from '@/platform/dialog';
import { photos } from '@/platform/photos';
import { snackbars } from '@/platform/snackbar';
import { biometricCredentials } from '@/services/session/biometricCredentials';
import { portalTokens } from '@/services/session/portalTokens';
import { getProtocolsToken } from '@/services/tickets/protocolsStorage';

// Alerts stay in their queue, where the tests read them.
jest.mock('@/components/Shared/DialogHost', () => ({ DialogHost: () => null }));

const { manyOrders: bruno } = customers;
const Stack = createStackNavigator<any>();
const Blank = () => null;
/**
 * Keys are the route names that the screens navigate to. The first, start, is the initial route.
 * The blank ones are there to be arrived at or left, not to show anything.
 */
const SCREENS = {
  start: Blank,
  loginStack: Blank,
  ProtocolDetails,
  ProtocolChat: Chat,
  myCareProtocols: MyCareProtocolsPage,
  protocolDetails: ProtocolDetailsPage,
  atendimentoAoCliente: AtendimentoAoCliente,
  protocolServices: ProtocolServicesPage,
};

/**
 * Sets up the stored credentials, the portal token and the user session, which the screens use for
 * different requests. It runs before each test, and once more inside a test that logs out first.
 */
async function logIn() {
  await biometricCredentials.save(bruno);
  await portalTokens.handleIdTokenPontiva('old', sandbox.state.portalSessions.start(bruno.email));
  setUserToken(sandbox.state.sessions.start(bruno.email));
  setLogin(bruno.email);
  updateUserData({ email: bruno.email, document: '52998224725', phone: null });
}

/**
 * act lets the updates caused by the navigation finish before the test goes on. The container must
 * be mounted by then, which is why open renders first.
 */
const go = (name: string, params?: object) =>
  act(async () => (navigationRef.navigate as any)(name, params));
const back = () => act(async () => navigationRef.goBack());

/**
 * Navigates from the blank start route instead of starting on the tested one, so that going back
 * has somewhere to lead. Without animation, a change of screen needs no waiting.
 */
async function open(name: string, params?: object) {
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        {Object.entries(SCREENS).map(([route, component]) => (
          <Stack.Screen key={route} name={route} component={component as never} />
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
  );
  await go(name, params);
}

/**
 * Takes the last match, because a screen or dialog opened later comes after the ones beneath it,
 * which can hold the same text.
 */
const press = async (text: string) => fireEvent.press((await screen.findAllByText(text)).at(-1)!);
/**
 * Fails if several elements have the label, unlike press.
 */
const pressLabel = async (label: string) => fireEvent.press(await screen.findByLabelText(label));
const bodies = (route: string) => sandbox.requests(route).map(({ body }) => JSON.parse(body));

/**
 * Without a text argument, the alert must have no text either. Dismissing it at the end brings the
 * next alert to the front.
 */
async function expectAlert(title: string, text?: string) {
  await waitFor(() => expect(dialogs.current()?.title).toBe(title));
  expect(dialogs.current()?.text).toBe(text);
  await act(async () => dialogs.dismiss());
}

/**
 * The default is 2 × 1024 × 1024 bytes, the largest size accepted. The picker is replaced for a
 * single call and restored afterwards, so later presses are not affected.
 */
async function attach(name: string, size = 2_097_152) {
  const pick = jest.spyOn(photos, 'pick');
  pick.mockResolvedValueOnce([{ uri: 'file:///a', name, size, base64: 'QUJD' }]);
  await pressLabel('Anexar imagem');
  pick.mockRestore();
}

beforeEach(logIn);
afterEach(() => {
  // An alert left over from a failed test would otherwise be the first one the next test reads.
  while (dialogs.current()) dialogs.dismiss();
});

test('an answer with photo and text is sent once, photo first; a closed ticket is read-only', async () => {
  // The id is a text here and a number further down. Both open the same ticket, and the answers
  // carry it as the number 113.
  await open('ProtocolChat', { protocol: { id: '113' } });
  await screen.findByText('postagem.pdf');
  const rows = () => screen.getAllByTestId('ticket-message');
  // The patterns fix the order as well as the split: a message with a file and a text takes two
  // rows, the file first.
  const starts = [
    /^produto.jpgVocê/,
    /^A tela/,
    /^Olá, Bruno.*Analista/,
    /^Sim/,
    /^postagem/,
    /^Vamos/,
  ];
  expect(rows()).toHaveLength(6);
  starts.forEach((start, at) => expect(rows()[at]).toHaveTextContent(start));

  await attach('tela.png');
  // One byte over the limit. The refusal must not drop tela.png, chosen just before, which is
  // still sent below.
  await attach('enorme.png', 2_097_153);
  await expectAlert('Arquivo selecionado é muito grande, limite é 2MB');
  await fireEvent.changeText(screen.getByLabelText('Envie uma mensagem'), '  Olá  ');
  // Holding the first request makes the second press fall in the middle of a send, where it must
  // add nothing.
  const hold = sandbox.hold('send-answer');
  await pressLabel('Enviar');
  await hold.arrived;
  await pressLabel('Enviar');
  hold.release();
  await waitFor(() => expect(rows()).toHaveLength(8));
  await settled();

  // One answer becomes two requests, the photo without a message and then the text without
  // attachments. The text keeps its outer spaces.
  expect(bodies('send-answer')).toEqual([
    { ticketId: 113, attachments: [{ name: 'tela.png', content: 'QUJD' }] },
    { ticketId: 113, message: '  Olá  ', attachments: [] },
  ]);
  const token = await getProtocolsToken();
  const sentTokens = sandbox.requests('send-answer').map(({ headers }) => headers.authorization);
  expect(sentTokens).toEqual([token, token]);
  expect(rows()[6]).toHaveTextContent(/^tela.pngVocê - \d\d\/\d\d\/\d{4} às \d\d:\d\d$/);
  expect(rows()[7]).toHaveTextContent(/^Olá Você - /);
  expect(screen.getByLabelText('Envie uma mensagem')).toHaveDisplayValue('');
  await press('tela.png');
  // The photo just sent is previewed from the data already in memory, so no file is requested.
  const preview = await screen.findByRole('img', { name: 'tela.png' });
  expect(preview.props.source).toEqual({ uri: 'data:image/jpeg;base64,QUJD' });
  expect(sandbox.requests('/files/')).toEqual([]);
  await pressLabel('Fechar');

  setTicketStatus(sandbox.state, 113, 'CLOSED');
  // Leaving and opening again loads the ticket anew, now closed. Its files still open, while all
  // inputs are disabled.
  await back();
  await go('ProtocolChat', { protocol: { id: 113 } });
  await press('produto.jpg');
  await screen.findByRole('img', { name: 'produto.jpg' });
  await pressLabel('Fechar');
  expect(screen.queryByText(/Responderemos/)).toBeNull();
  for (const label of ['Envie uma mensagem', 'Anexar imagem', 'Enviar']) {
    expect(screen.getByLabelText(label)).toBeDisabled();
  }
});

test('messages: a failed load can be retried, a failed or lost send keeps the answer, a key is only a key', async () => {
  // The keys cover a path that climbs out of its folder, characters with a meaning in URLs, and an
  // empty key.
  findTicket(sandbox.state, 111)!.messages[0]!.attachments = [
    { name: 'subida', key: '../tickets/113' },
    { name: 'sinais', key: 'a/b#c?d' },
    { name: 'sem chave', key: '' },
  ];
  sandbox.fault('/tickets/111', { status: 500, times: 1 });
  await open('ProtocolChat', { protocol: { id: 111 } });
  await expectAlert('Erro', 'Não foi possível carregar as mensagens. Tente novamente mais tarde.');
  // Only the response is lost, so the alert speaks of a send that could not be confirmed, not of
  // one that failed.
  sandbox.fault('send-answer', { loseAnswer: true, times: 1 });
  await fireEvent.changeText(screen.getByLabelText('Envie uma mensagem'), 'Bom dia');
  await pressLabel('Enviar');
  await expectAlert('Erro', 'Não foi possível confirmar o envio da mensagem.');
  // Repeats the load that failed at the start; the attachments pressed below come with it.
  await press('Tentar novamente');

  for (const name of ['subida', 'sinais']) {
    await press(name);
    await expectAlert('Erro', 'Não foi possível carregar a imagem.');
  }
  await press('sem chave');
  await expectAlert('Erro', 'Arquivo não encontrado.');
  // Just one key reaches the back end. Its slash stays, while # and ? are encoded so that they
  // remain part of the path. The climbing key is refused before any request, though the customer
  // sees the same alert.
  const paths = sandbox.requests('/files/').map(({ route }) => route.split('/files/')[1]);
  expect(paths).toEqual(['a/b%23c%3Fd']);

  sandbox.fault('send-answer', { status: 500 });
  await attach('tela.png');
  await fireEvent.changeText(screen.getByLabelText('Envie uma mensagem'), 'Olá');
  await pressLabel('Enviar');
  await expectAlert('Erro', 'Não foi possível enviar a mensagem.');
  // A failed send leaves the text and the chosen photo in place. The last check matches the exact
  // text "tela.png", so it finds a message row but not the line that names the selected file.
  expect(screen.getByLabelText('Envie uma mensagem')).toHaveDisplayValue('Olá');
  expect(screen.getByText('Arquivo selecionado: tela.png')).toBeTruthy();
  expect(screen.queryByText('tela.png')).toBeNull();
});

test('an answer neither vanishes nor shows twice when the messages arrive after it', async () => {
  // Holds the first load only, so the answer can be sent while the list is still empty.
  const load = sandbox.hold('GET /portal/prod/auth/ms-ticket-faleconosco/tickets/113', {
    times: 1,
  });
  await open('ProtocolChat', { protocol: { id: 113 } });
  await load.arrived;
  await fireEvent.changeText(screen.getByLabelText('Envie uma mensagem'), 'Enviei');
  await pressLabel('Enviar');
  const rows = () => screen.getAllByTestId('ticket-message').length;
  await waitFor(() => expect(rows()).toBe(1));
  // These messages were read before the answer.
  load.release();
  // Six rows from the load plus the answer sent meanwhile, which the loaded messages do not
  // contain: 6 + 1 = 7.
  await waitFor(() => expect(rows()).toBe(7));

  answerTicket(sandbox.state, 113, 'Recebemos');
  // Five seconds later the chat has fetched the messages again, now with the customer's own answer
  // among them. Eight rows, not nine, show that it replaced the local copy.
  await advanceClock(5000);
  await screen.findByText('Recebemos');
  expect(rows()).toBe(8);
});

test('a photo that arrived without its text shows, and does not pass for another of its name', async () => {
  await open('ProtocolChat', { protocol: { id: 113 } });
  await screen.findByText('postagem.pdf');
  await attach('foto.jpg');
  await fireEvent.changeText(screen.getByLabelText('Envie uma mensagem'), 'Olá');
  // The photo's request is held until the fault is set, so the photo gets through and the fault
  // hits the text that follows.
  const photo = sandbox.hold('send-answer', { times: 1 });
  await pressLabel('Enviar');
  await photo.arrived;
  sandbox.fault('send-answer', { status: 500, times: 1 });
  photo.release();
  await expectAlert('Erro', 'Não foi possível enviar a mensagem.');
  // Taking the photo out of the selection must not hide it from the messages, because the back end
  // already has it.
  await pressLabel('Remover arquivo');
  await pressLabel('Enviar');
  await screen.findByText('foto.jpg');

  // A second photo of the same name is a new one: its failure has to be reported, not mistaken for
  // success because a foto.jpg is already stored.
  await attach('foto.jpg');
  sandbox.fault('send-answer', { status: 500, times: 1 });
  await pressLabel('Enviar');
  await expectAlert('Erro', 'Não foi possível enviar a mensagem.');
});

test('details: a failed order leaves the ticket readable, and a later focus refreshes in place', async () => {
  // The order fails once more than the ticket, so that after the first retry the ticket is
  // readable while the order still shows its error.
  sandbox.fault('/tickets/113', { status: 500, times: 1 });
  sandbox.fault('oms/pvt/orders', { status: 500, times: 2 });
  await open('ProtocolDetails', { protocol: { id: 113, orderId: 'v90000000nrvs-01' } });
  await screen.findByText(/carregar os detalhes do protocolo/);
  await settled();
  await press('Tentar novamente');
  await screen.findByText(/carregar os detalhes do pedido/);
  expect(screen.getByText('produto.jpg')).toBeOnTheScreen();
  // While the order is being loaded again, the ticket's part must stay on screen.
  let hold = sandbox.hold('oms/pvt/orders');
  await press('Tentar novamente');
  await hold.arrived;
  expect(screen.getByText('produto.jpg')).toBeOnTheScreen();
  hold.release();
  await screen.findByText('v90000000nrvs-01');
  // The ticket is still open, so no rating is offered.
  expect(screen.queryByText('Avaliar atendimento')).toBeNull();

  await press('Conversar com atendente');
  await screen.findByText('Sim, com e sem o carregador.');
  setTicketStatus(sandbox.state, 113, 'CLOSED');
  // Set before going back, so that the refresh on focus is caught halfway. The old content stays
  // until the response arrives, and only then does the button change its wording.
  hold = sandbox.hold('/tickets/113');
  await back();
  await hold.arrived;
  expect(screen.getByText('Conversar com atendente')).toBeTruthy();
  hold.release();
  await screen.findByText('Visualizar histórico');
});

test('details: a ticket that loads when the connection returns shows no empty fields before', async () => {
  sandbox.fault('/tickets/113', { status: 500, times: 1 });
  await open('ProtocolDetails', { protocol: { id: 113 } });
  await screen.findByText(/carregar os detalhes do protocolo/);
  const hold = sandbox.hold('/tickets/113');
  // The load starts again by itself, without a press. While it is held, the page must show that it
  // is loading, not a ticket box filled with fallbacks.
  await act(async () => network.reconnect());
  await hold.arrived;
  expect(screen.getByText(/^Carregando/)).toBeOnTheScreen();
  expect(screen.queryByText('N/A')).toBeNull();
  hold.release();
  await screen.findByText('produto.jpg');
});

test('rating: the checks, a failure that keeps the fields, and a refusal as too late', async () => {
  await open('ProtocolDetails', { protocol: { id: '110' } });
  await press('Avaliar atendimento');
  // Pressed by its label, which the dialog's send button sets explicitly; the button beneath the
  // dialog has the same words as its text.
  await pressLabel('Avaliar atendimento');
  await expectAlert('Atenção', 'Por favor, informe se sua solicitação foi resolvida.');
  await press('Não');
  await pressLabel('Avaliar atendimento');
  await expectAlert('Atenção', 'Por favor, selecione uma avaliação.');
  await pressLabel('2 estrelas');
  // The outer spaces are there to be trimmed: the reason arrives as "Ainda cai", and the blank
  // comment as null.
  await fireEvent.changeText(screen.getByLabelText(/o motivo/), ' Ainda cai ');
  await fireEvent.changeText(screen.getByLabelText(/um comentário/), '  ');

  // After a 404 the form stays open with its fields. The next press sends the same body, as the
  // comparison at the end shows.
  sandbox.fault('client-feedback', { status: 404, times: 1 });
  await pressLabel('Avaliar atendimento');
  await expectAlert('Erro', 'Protocolo não encontrado.');
  sandbox.fault('client-feedback', { status: 400 });
  await pressLabel('Avaliar atendimento');
  await screen.findByText(/O prazo estabelecido/);
  await pressLabel('Fechar');
  // Opening again leads straight to the notice, because the refusal is remembered for this record.
  // No third request is sent.
  await press('Avaliar atendimento');
  await screen.findByText(/O prazo estabelecido/);

  const body = {
    ticket_id: 110,
    was_issue_solved: false,
    issue_solved_comment: 'Ainda cai',
    channel: 'FALE_CONOSCO',
    is_final_feedback: true,
    attendant_score: 2,
    attendant_comment: null,
  };
  expect(bodies('client-feedback')).toEqual([body, body]);
});

test('rating: a lost response is looked up, and unconfirmed if that fails too', async () => {
  await open('ProtocolDetails', { protocol: { id: 110 } });
  await press('Avaliar atendimento');
  await press('Sim');
  await pressLabel('5 estrelas');
  // The rating is stored but its response is lost. The lookup fails too at first, which leaves the
  // outcome unknown. By the second press the lookup works again and finds the rating, so the send
  // ends as a success.
  sandbox.fault('client-feedback', { loseAnswer: true });
  sandbox.fault('/tickets/110', { status: 500, times: 4 });
  await pressLabel('Avaliar atendimento');
  await expectAlert('Erro', 'Não foi possível confirmar o envio da sua avaliação.');
  await pressLabel('Avaliar atendimento');
  await screen.findByText('Avaliação\nEnviada');
});

test('rating: an automatically resolved subject sends only the answer', async () => {
  await open('ProtocolDetails', { protocol: { id: 109 } });
  await press('Avaliar atendimento');
  await press('Sim');
  expect(screen.queryByLabelText('1 estrela')).toBeNull();
  await pressLabel('Avaliar atendimento');
  await screen.findByText('Avaliação\nEnviada');
  // JSON keeps the order in which the body was built, so is_final_feedback as the last key proves
  // that no attendant fields follow it.
  expect(Object.keys(bodies('client-feedback')[0]).at(-1)).toBe('is_final_feedback');
});

test("the account's list loads after the login that it asked for; a failed answer keeps its text", async () => {
  // The page opens without a portal token and must lead to the login by itself.
  await handleLogout();
  expect(await portalTokens.getIdTokenPontiva()).toBeNull();
  await open('myCareProtocols');
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('loginStack'));
  // Makes the first load after the login fail, so that the retry on the list is covered as well.
  sandbox.fault('/admin/tickets/0', { status: 500, times: 1 });
  await act(logIn);
  await back();
  await press('Tentar novamente');
  await fireEvent.press((await screen.findAllByText('Detalhes do Protocolo'))[0]!);

  await fireEvent.changeText(await screen.findByLabelText('Resposta'), 'Enviei');
  const token = await portalTokens.getIdTokenPontiva();
  // These pages authorize with the portal token, whereas the chat above uses the one from
  // getProtocolsToken.
  expect(sandbox.requests('/admin/ticket/113')[0]!.headers.authorization).toBe(token);
  sandbox.fault('/admin/tickets/send-answer', { status: 500, times: 1 });
  await pressLabel('Enviar');
  await waitFor(() => expect(snackbars.current()?.text).toBe('Aconteceu algo inesperado!'));
  // Waits for the button's text to return, a sign that the failed send is over, before pressing
  // again.
  await screen.findByText('Enviar');
  await pressLabel('Enviar');
  await waitFor(() => expect(screen.getByLabelText('Resposta')).toHaveDisplayValue(''));
  const body = { ticketId: 113, message: 'Enviei', attachments: [] };
  // Two equal bodies: the failed send left the text in the field, and the second press sent it
  // unchanged.
  expect(bodies('send-answer')).toEqual([body, body]);

  // The same again, of which only the response is lost.
  await fireEvent.changeText(screen.getByLabelText('Resposta'), 'Enviei');
  sandbox.fault('/admin/tickets/send-answer', { loseAnswer: true, times: 1 });
  await pressLabel('Enviar');
  // The field empties although no response came, so the answer was recognised as stored. The count
  // of three shows that it was not posted again, and the equal text sent before did not confuse
  // the check.
  await waitFor(() => expect(screen.getByLabelText('Resposta')).toHaveDisplayValue(''));
  expect(bodies('send-answer')).toHaveLength(3);
});

test("the account's list offers the login when the stored password is refused", async () => {
  // The token no longer works, and the changed password keeps the stored credentials from getting
  // a new one. That leaves a login by hand as the way on.
  await portalTokens.handleIdTokenPontiva('old', 'revoked');
  sandbox.state.passwords.set(bruno.email, 'changed elsewhere');
  await open('myCareProtocols');
  await screen.findByText('Fazer login');
});

test("the portal's form posts the customer's data and the photo's record, then goes back", async () => {
  await open('protocolServices', { orderId: 'v1', trackingData: [{ State: 'invoiced' }] });
  await screen.findByText('Pedido Enviado');
  // A single space is enough as a subject and is sent as typed. The button stays disabled here
  // because the description is still empty.
  await fireEvent.changeText(screen.getByLabelText('Assunto'), ' ');
  expect(screen.getByLabelText('Enviar')).toBeDisabled();
  await fireEvent.changeText(screen.getByLabelText('Descrição'), 'Não chegou');
  await press('Selecione os arquivos');
  await screen.findByLabelText('Trocar a foto');
  await pressLabel('Enviar');
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('start'));
  // The attachment is a record with uri, name and type, without the photo's content. The captcha
  // token differs per run, so only its start is compared.
  expect(bodies('/tickets/customerguide')).toEqual([
    {
      cpf: '52998224725',
      email: bruno.email,
      orderNumber: 'v1',
      marketplace: 'NORV STORE B2C',
      subject: ' ',
      description: 'Não chegou',
      attachments: [{ uri: 'file:///photo.jpg', fileName: 'photo.jpg', type: 'image/jpeg' }],
      recaptchatoken: expect.stringMatching(/^sandbox-captcha/),
    },
  ]);
});

test("the portal's channels page reports each tap, and loads the hours at each focus", async () => {
  // Replaced so that no tap tries to leave the app; the recorded calls are compared below.
  const openURL = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const isChatActive = () => useCustomerSupport.getState().chatIsActive;
  await open('atendimentoAoCliente');
  await waitFor(() => expect(isChatActive()).toBe(true));
  // Drops what was reported while opening the page, so that the list below holds the taps alone.
  clearCalls();
  for (const text of ['Telefone', 'Abra uma Solicitação', 'Veja as Perguntas Frequentes']) {
    await press(text);
  }
  const token = buildSettings.EVENT_CLICK_CALL_SERVICE;
  const attribution = ['attribution.trackEvent', { token, callbackParameters: [] }];
  const tap = (channel: string) => ['commerceEvents.log', 'support_contact_tap', { channel }];
  // The two web channels report an attribution event before the tap, while the phone reports the
  // tap alone. The order of the calls is part of the check.
  expect(calls()).toEqual([
    tap('phone'),
    ...[attribution, tap('new_protocol_web')],
    ...[attribution, tap('faq_web')],
  ]);
  expect(openURL.mock.calls.flat()).toEqual([
    expect.stringMatching(/^tel:\d+$/),
    expect.stringContaining('/novo-protocolo'),
    expect.stringContaining('/perguntas-frequentes'),
  ]);

  // The hours were loaded once on opening. Leaving and coming back gives a second focus and so a
  // second request, and its failure has to switch the chat off instead of keeping the earlier
  // answer.
  sandbox.fault('is-in-attending-time', { status: 500 });
  await go('loginStack');
  await back();
  await waitFor(() => expect(isChatActive()).toBe(false));
  expect(sandbox.requests('is-in-attending-time')).toHaveLength(2);
});
