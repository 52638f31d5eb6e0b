import { advanceTime } from '../../../test/clock';
import { createConversation } from './createConversation';
import { keyValueStore } from '@/platform/keyValueStore';
import '@/services/chat/ChatConnection';
import type { ChatAvailability } from '@/services/chat/chatApi';
import type { ChathubState } from '@/services/chat/chathub';
import { ChatWebSocketService } from '@/services/chat/ChatWebSocketService';
import { getChatSession as session, updateChatSession } from '@/stores/chat/chatSession';
import { CHAT_TEXTS } from '@/stores/chat/chatTexts';
import { clock } from '@/utils/clock';
import { forgetCustomer } from '@/services/session/currentCustomer';

/** Opens at once and validates the handshake. It reports its close only when the test says so. */
class FakeSocket {
  readyState = 0;
  sent: { type: string; data: Record<string, unknown> }[] = [];
  onopen?: () => void;
  onclose?: () => void;
  onerror?: () => void;
  onmessage?: (event: { data: string }) => void;

  constructor() {
    void Promise.resolve().then(() => this.open());
  }
  open() {
    this.readyState = 1;
    this.onopen?.();
  }
  send(text: string) {
    this.sent.push(JSON.parse(text));
    if (text.includes('identifier_client_message')) this.receive({ action: 'CLIENT_VALIDATED' });
  }
  close() {
    this.readyState = 3;
  }
  receive(frame: unknown) {
    this.onmessage?.({ data: typeof frame === 'string' ? frame : JSON.stringify(frame) });
  }
  of = (type: string) => this.sent.filter((each) => each.type === type).map(({ data }) => data);
}

function setUp() {
  const sockets: FakeSocket[] = [];
  const answer = async (state: ChathubState) => ({ ...state, message: 'Oi', buttons: ['Sim'] });
  const api = {
    getChatAvailable: jest.fn(async (): Promise<ChatAvailability> => ({})),
    sendClientIdentification: jest.fn(async () => {}),
    getS3PresignedUrl: jest.fn(),
  };
  const ports = {
    clock,
    createClient: () =>
      new ChatWebSocketService({
        clock,
        api,
        openSocket: () => sockets[sockets.push(new FakeSocket()) - 1] as never,
        storage: keyValueStore,
      }),
    bot: { postChathubInitial: jest.fn(answer), postChathubSelection: jest.fn(answer) },
    captchaToken: jest.fn(async () => 'token'),
    open: { home: jest.fn(), newTicket: jest.fn(), customerService: jest.fn() },
  };
  const chat = createConversation(ports);
  const press = (label: string) => Promise.all([chat.handleOptionPress(label), advanceTime(2000)]);
  function send(text: string) {
    chat.handleInputChange(text);
    return chat.handleSend();
  }
  async function enterQueue() {
    chat.handleFocus();
    await press(CHAT_TEXTS.optionPreSale);
    await send('Ana');
    await send('11912345678');
    expect(session().interactionPhase).toBe('chatting');
    return sockets.at(-1)!;
  }
  return { ...ports, api, chat, sockets, press, send, enterQueue };
}

const texts = () => session().messages.map((row) => row.content);
const says = (message: string) => ({ action: 'RECEIVE_ATTENDANT_MESSAGE', message });

test.each([
  [{ type: 'client_queue_position', data: { position: 0 } }, 'Você está na posição 0 da fila'],
  [{ action: 'CLIENT_QUEUE_POSITION', message: 'Quase lá', position: 1 }, 'Quase lá'],
  [{ data: { action: 'CLIENT_PROTOCOL_NUMBER', protocol: '77' } }, 'Protocolo: 77'],
  [{ action: 'ATTENDANT_CHANGED' }, 'Você foi transferido para outro atendente.'],
  [{ action: 'CLIENT_DISTRIBUTED', data: { message: '<b>Olá</b>' } }, 'Olá'],
  [says('5 < 6 e 7 > 3'), '5 < 6 e 7 > 3'],
  [{ action: 'X', error_message: 'failed', i18n_message: 'Falhou' }, 'Falhou'],
  [{ action: 'CHAT_ALREADY_CLOSED' }, 'Esta conversa não está mais disponível.'],
])('the frame %j adds its row', async (frame, text) => {
  (await setUp().enterQueue()).receive(frame);
  expect(texts().at(-1)).toBe(text);
});

test('malformed frames change nothing and the conversation goes on', async () => {
  const socket = await setUp().enterQueue();
  const before = session();
  const incomplete = ['CLIENT_QUEUE_POSITION', 'CLIENT_PROTOCOL_NUMBER', 'CLIENT_DISTRIBUTED', 'X'];
  for (const frame of ['<html>', 'null', '7', [], { action: {} }, says(' <p></p> ')]) {
    socket.receive(frame);
  }
  for (const action of incomplete) socket.receive({ action, data: null, message: { a: 1 } });
  socket.receive({ action: 'RECEIVE_ATTENDANT_MESSAGE', message: [7], attachments: [null] });
  expect(session()).toBe(before);
  socket.receive(says('Olá'));
  expect(texts().at(-1)).toBe('Olá');
});

test('the chat also opens on a device with full storage', async () => {
  jest.spyOn(keyValueStore, 'set').mockRejectedValueOnce(new Error('The disk is full'));
  await setUp().enterQueue();
});

test('the late events of a replaced socket do not disturb the new conversation', async () => {
  const { chat, enterQueue } = setUp();
  const old = await enterQueue();
  chat.handleClose();
  await enterQueue();
  const before = session();
  old.receive(says('Atrasada'));
  old.onerror?.();
  old.onclose?.();
  expect(session()).toBe(before);
});

test('after a logout, the old socket, hash and timers are not used', async () => {
  const { chat, enterQueue, press } = setUp();
  const socket = await enterQueue();
  chat.handleInputChange('Rascunho');
  await forgetCustomer();
  await press(CHAT_TEXTS.optionAfterSale);
  const before = session();
  for (const action of ['typing', 'SUBSCRIBER_OUT', 'ATTENDANT_CLOSING'])
    socket.receive({ action });
  await advanceTime(5000);
  expect(session()).toBe(before);
  expect(before.inputText).toBe('');
  expect(socket.of('typing_message')).toHaveLength(1);
  expect(before.botState!.hashConnection).not.toBe(socket.sent[0]!.data.hashconnection);
  expect(socket.readyState).toBe(1);
  chat.handleClose();
  expect(socket.readyState).toBe(3);
});

test('a destroyed client is replaced by one with its own listeners', async () => {
  const { chat, enterQueue } = setUp();
  await enterQueue();
  const old = chat.getSharedChatWebSocket();
  chat.destroySharedChatWebSocket();
  chat.handleNewAttendance();
  (await enterQueue()).receive(says('Olá'));
  expect(chat.getSharedChatWebSocket()).not.toBe(old);
  expect(texts().filter((text) => text === 'Olá')).toHaveLength(1);
});

test.each<[string, (socket: FakeSocket) => void, string]>([
  ['closed', (socket) => socket.receive({ action: 'ATTENDANT_CLOSING' }), CHAT_TEXTS.sessionClosed],
  ['disconnected', (socket) => socket.onclose?.(), CHAT_TEXTS.connectionError],
])(
  'an identification that ends after the conversation was %s adds no question',
  async (_case, end, text) => {
    const { api, sockets, press, send } = setUp();
    await press(CHAT_TEXTS.optionPreSale);
    api.sendClientIdentification.mockImplementation(async () => end(sockets[0]!));
    await send('Ana');
    expect(texts().at(-1)).toBe(text);
  },
);

test('a reset drops the late results of the bot, of a start and of an identification', async () => {
  const { chat, api, sockets, press, send } = setUp();
  const bot = chat.handleOptionPress(CHAT_TEXTS.optionAfterSale);
  await advanceTime(100);
  chat.handleClose();
  const start = chat.handleOptionPress(CHAT_TEXTS.optionPreSale);
  chat.handleClose();
  await Promise.all([bot, start, advanceTime(2000)]);
  expect([texts().length, sockets.length, session().isLoading]).toEqual([4, 0, false]);

  await press(CHAT_TEXTS.optionPreSale);
  api.sendClientIdentification.mockImplementation(async () => {
    chat.handleClose();
    throw new Error('500');
  });
  await send('Ana');
  expect(texts()).toHaveLength(4);
});

test.each([
  [{ blocked: true }, CHAT_TEXTS.chatUnavailable],
  [{ is_in_attending_time: false, message_not_in_attending_time: 'Só amanhã' }, 'Só amanhã'],
  [{ is_in_attending_time: false, message_not_in_attending_time: '' }, CHAT_TEXTS.outOfHours],
  [undefined, CHAT_TEXTS.startFailed],
])('availability %j offers the options again and says why once', async (availability, text) => {
  const { api, press } = setUp();
  api.getChatAvailable.mockImplementation(async () => availability ?? Promise.reject(new Error()));
  await press(CHAT_TEXTS.optionPreSale);
  await press(CHAT_TEXTS.optionPreSale);
  expect(texts().slice(4)).toEqual([text]);
  expect(session().messages[3]!.selectedOption).toBeUndefined();
});

test('a socket that never opens ends the start', async () => {
  const { chat } = setUp();
  jest.spyOn(FakeSocket.prototype, 'open').mockImplementationOnce(() => {});
  void chat.handleOptionPress(CHAT_TEXTS.optionPreSale);
  await advanceTime(11_000);
  expect(texts().at(-1)).toBe(CHAT_TEXTS.startFailed);
});

test('late frames of a failed start do not close a running bot conversation', async () => {
  const { press, sockets } = setUp();
  jest.spyOn(FakeSocket.prototype, 'send').mockImplementationOnce(function (this: FakeSocket) {
    this.receive({ action: 'CLIENT_NOT_VALIDATED' });
  });
  await press(CHAT_TEXTS.optionPreSale);
  await advanceTime(10_000);
  expect(texts().at(-1)).toBe(CHAT_TEXTS.startFailed);
  await press(CHAT_TEXTS.optionAfterSale);
  sockets[0]!.receive({ action: 'CHAT_ALREADY_CLOSED' });
  expect(session()).toMatchObject({ interactionPhase: 'chathub', postChatStage: 'none' });
});

test('a failed bot step shows the responding row for two seconds, then its buttons again', async () => {
  const { chat, bot, press } = setUp();
  await press(CHAT_TEXTS.optionAfterSale);
  bot.postChathubSelection.mockRejectedValue(new Error('500'));
  void chat.handleOptionPress('Sim');
  await advanceTime(1000);
  expect(session().isLoading).toBe(true);
  await advanceTime(1000);
  expect([session().isLoading, texts().at(-1)]).toEqual([false, CHAT_TEXTS.stepFailed]);
  const options = session().messages.filter(({ type }) => type === 'options');
  expect(options.map((row) => row.selectedOption)).toEqual([CHAT_TEXTS.optionAfterSale, undefined]);
});

test.each([
  [{ flowType: 'posvenda', step: -4 }, {}, 'Sim', 'closed', 'newTicket'],
  [{}, { flowType: 'posvenda', step: -4 }, 'Sim', 'none', undefined],
  [{}, { tag: 'encerramento', step: 0 }, ' Fale Conosco', 'none', 'customerService'],
  [{}, { message: ['A Norv agradece o seu contato.'] }, 'Não', 'closed', undefined],
  [{}, { tag: 'encerramento', step: -4, feedback: true }, 'Não', 'none', undefined],
  [{}, { tag: 'encerramento', step: -4, feedback: true, buttons: [] }, 'Não', 'closed', undefined],
])(
  'bot state %j, answer %j, button "%s": stage %s',
  async (offered, next, label, stage, opened) => {
    const { chat, bot, open, press } = setUp();
    chat.handleFocus();
    await press(CHAT_TEXTS.optionAfterSale);
    const state = session().botState!;
    updateChatSession({ botState: { ...state, ...offered } });
    bot.postChathubSelection.mockResolvedValue({ ...state, ...next } as never);
    await press(label);
    expect(session().postChatStage).toBe(stage);
    expect(Object.entries(open).find(([, each]) => each.mock.calls.length)?.[0]).toBe(opened);
  },
);

test.each(['Abrir protocolo de atendimento', 'Fale conosco'])(
  'the bot\'s "%s" opens nothing after the customer has left the chat',
  async (label) => {
    const { chat, open, press } = setUp();
    chat.handleFocus();
    await press(CHAT_TEXTS.optionAfterSale);
    const answered = press(label);
    chat.handleBlur();
    await answered;
    expect([open.newTicket, open.customerService].flatMap((each) => each.mock.calls)).toEqual([]);
  },
);

test('typing ends 3 s after the last change; the attendant’s 5 s after the last signal', async () => {
  const { chat, enterQueue } = setUp();
  const socket = await enterQueue();
  const flags = () => socket.of('typing_message').map((data) => data.is_typing);
  for (const text of ['O', 'Oi']) {
    chat.handleInputChange(text);
    socket.receive({ action: 'attendant_typing' });
    await advanceTime(2000);
  }
  expect(flags()).toEqual([true]);
  await advanceTime(2000);
  expect([flags(), session().attendantTyping]).toEqual([[true, false], true]);
  await advanceTime(1000);
  expect(session().attendantTyping).toBe(false);
});

test('a message on a socket that is not open stays in the field until it is reconnected', async () => {
  const { chat, sockets, enterQueue, send } = setUp();
  (await enterQueue()).close();
  await send('Oi');
  expect([texts().at(-1), session().inputText]).toEqual([CHAT_TEXTS.connectionError, 'Oi']);

  await chat.restoreConnectionIfNeeded();
  await chat.handleSend();
  expect(sockets[1]!.of('send_client_message')).toMatchObject([{ message: 'Oi' }]);
  expect(texts().at(-1)).toBe('Oi');
});

test('reconnection gives up after four attempts, and is not tried after a reported close', async () => {
  const { chat, captchaToken, enterQueue } = setUp();
  const socket = await enterQueue();
  socket.close();
  captchaToken.mockClear().mockRejectedValue(new Error('recaptcha timeout'));
  await Promise.all([chat.restoreConnectionIfNeeded(), advanceTime(7000)]);
  expect(texts().at(-1)).toBe(CHAT_TEXTS.reconnectFailed);
  socket.onclose?.();
  await chat.restoreConnectionIfNeeded();
  expect(captchaToken).toHaveBeenCalledTimes(4);
});

test('a reconnection opens the field again when a close was reported meanwhile', async () => {
  const { chat, captchaToken, enterQueue } = setUp();
  const socket = await enterQueue();
  socket.close();
  captchaToken.mockImplementationOnce(async () => {
    socket.onclose?.();
    throw new Error('recaptcha timeout');
  });
  await Promise.all([chat.restoreConnectionIfNeeded(), advanceTime(1000)]);
  chat.handleInputChange('Oi');
  expect(session().inputText).toBe('Oi');
});

test('an unsent message goes into the next conversation after a lost connection, but not to the next customer', async () => {
  const { chat, enterQueue } = setUp();
  async function loseConnectionWith(text: string) {
    const socket = await enterQueue();
    chat.handleInputChange(text);
    socket.close();
    socket.onclose?.();
    chat.handleNewAttendance();
    expect(session().inputText).toBe('');
  }
  await loseConnectionWith('Rascunho');
  await enterQueue();
  expect(session().inputText).toBe('Rascunho');
  chat.handleClose();

  await loseConnectionWith('Segredo');
  await forgetCustomer();
  await enterQueue();
  expect(session().inputText).toBe('');
});

test('messages that arrived before the connection dropped are read on return', async () => {
  const { chat, enterQueue } = setUp();
  const socket = await enterQueue();
  chat.handleBlur();
  socket.receive(says('Olá'));
  socket.close();
  socket.onclose?.();
  expect(session().unreadChatCount).toBe(1);
  chat.handleFocus();
  expect([session().unreadChatCount, socket.of('reading_message')]).toEqual([0, []]);
});

test('a refused reconnection opens no conversation under a new hash', async () => {
  const { chat, sockets, enterQueue } = setUp();
  (await enterQueue()).close();
  const restored = chat.restoreConnectionIfNeeded();
  await advanceTime(0);
  sockets[1]!.receive({ action: 'NOT_AUTHORIZED_DUE_TO_INVALID_RECAPTCHA' });
  await Promise.all([restored, advanceTime(7000)]);
  expect([sockets.length, texts().at(-1)]).toEqual([2, CHAT_TEXTS.notValidated]);
});

test('a conversation closed without an attendant has no survey and is gone on return', async () => {
  const { chat, enterQueue } = setUp();
  const socket = await enterQueue();
  socket.receive({ action: 'ATTENDANT_CLOSING' });
  expect([session().postChatStage, socket.readyState]).toEqual(['closed', 3]);
  const lastRow = Number(session().messages.at(-1)!.id.slice(1));
  chat.handleFocus();
  expect(texts()).toHaveLength(4);
  await enterQueue();
  expect(session().messages[4]!.id).toBe(`m${lastRow + 1}`);
});

test('leaving a conversation with an attendant sends the closing frame and offers the survey', async () => {
  const { chat, open, enterQueue } = setUp();
  const socket = await enterQueue();
  socket.receive({ action: 'CLIENT_PROTOCOL_NUMBER', protocol: 1 });
  socket.receive(says('Olá'));
  chat.handleClose();
  chat.handleLeave();
  chat.handleLeave();
  socket.receive({ action: 'CLIENT_CLOSING' });
  expect(socket.of('client_closing_message')).toHaveLength(1);
  expect([session().postChatStage, socket.readyState]).toEqual(['survey', 1]);
  chat.handleClose();
  expect([session().postChatStage, socket.readyState]).toEqual(['thanks', 3]);
  expect(open.home).not.toHaveBeenCalled();
});
