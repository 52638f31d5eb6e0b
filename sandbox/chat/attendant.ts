/*
 * Plays the store's side of a live chat by sending JSON frames over the chat's socket and moving
 * its stage from queued to attended to closed. Single steps can be called directly, while the
 * `play…` functions schedule them on the shared `autoplay` timer. `playAttendant` leads from the
 * queue to a recommendation and then hands over to `playGoodbye`.
 */
import { randomUUID } from 'node:crypto';
import { square } from '../pictures/routes.ts';
import type { Chat, ChatState } from './state.ts';

// The service's side of a conversation. Tests call these steps by hand; `playAttendant` runs them
// for someone trying the app.

export const sendFrame = (chat: Chat, action: string, data: object = {}) =>
  chat.socket.send(JSON.stringify({ action, data }));

/** Ends the connection without a closing handshake. */
export const dropConnection = (chat: Chat) => chat.socket.terminate();

export function joinQueue(chat: Chat, position = 3): void {
  chat.stage = 'queued';
  // The protocol number is made of the first ten digits in the hash, or fewer if it has fewer.
  sendFrame(chat, 'CLIENT_PROTOCOL_NUMBER', {
    protocol: chat.hash.replace(/\D/g, '').slice(0, 10),
  });
  sendFrame(chat, 'CLIENT_QUEUE_POSITION', { position, message: null });
}

export function takeOver(chat: Chat): void {
  chat.stage = 'attended';
  sendFrame(chat, 'CLIENT_WAS_PULLED_SUCCESSFULLY', { attendant_name: 'Camila' });
}

export const attendantTypes = (chat: Chat) =>
  sendFrame(chat, 'attendant_typing', { is_typing: true, subscriber_hashconnection: chat.hash });

export const attendantSays = (chat: Chat, message: string, attachments: object[] | null = null) =>
  sendFrame(chat, 'RECEIVE_ATTENDANT_MESSAGE', { message, attachments });

/** Sends a product's picture and a link to its page in the web store. */
export function recommendProduct(state: ChatState, chat: Chat, origin: string) {
  const product = state.catalogue.products[0]!;
  const { itemId, images } = product.items[0]!;
  // The key contains the hash, so each chat has its own picture, and recommending again in one
  // chat reuses the key.
  const key = `chat/${chat.hash}/foto do produto.svg`;
  const { width, height, body } = square(images[0]!.imageId)!;
  state.chatFiles.set(key, {
    type: 'image/svg+xml',
    body: `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">${body}</svg>`,
    signature: randomUUID(),
  });
  const link = `${origin}/store/${product.linkText}/p?skuId=${itemId}`;
  attendantSays(
    chat,
    `Para o seu caso, <strong>recomendo</strong> este: <a href="${link}">${product.productName}</a>`,
    [{ name: 'foto do produto.svg', s3_key: key, type: 'image/svg+xml' }],
  );
  return product;
}

export function attendantCloses(chat: Chat): void {
  chat.stage = 'closed';
  sendFrame(chat, 'ATTENDANT_CLOSING');
}

/**
 * Seconds count from the start of the script, not from the previous step.
 */
type Script = [seconds: number, step: () => unknown][];

function play(state: ChatState, chat: Chat, script: Script, isDue = () => true): void {
  for (const [seconds, step] of script) {
    // The conditions are checked when a step falls due, not when it is scheduled, so closing the
    // chat silences the steps that are still waiting.
    state.autoplay.after(seconds * 1000, () => chat.stage !== 'closed' && isDue() && step());
  }
}

/** Says goodbye and closes after a pause, which starts over whenever the customer types or writes. */
export function playGoodbye(state: ChatState, chat: Chat): void {
  if (!chat.isAnswered) return;
  // Read receipts are left out, since merely reading a message must not hold up the goodbye.
  const activity = () => chat.frames.filter(({ type }) => type !== 'reading_message').length;
  const before = activity();
  const script: Script = [
    [27, () => attendantTypes(chat)],
    [30, () => attendantSays(chat, 'Espero ter ajudado! Se precisar, é só chamar.')],
    [35, () => attendantCloses(chat)],
  ];
  // One new frame from the customer makes the counts differ, and the remaining steps of this
  // script lapse. A new call is needed to start the pause again.
  play(state, chat, script, () => activity() === before);
}

export function playReply(state: ChatState, chat: Chat): void {
  // Before the recommendation the opening script is still running, and this reply refers to the
  // link it sends.
  if (!chat.isAnswered) return;
  play(state, chat, [
    [1, () => attendantTypes(chat)],
    [
      3,
      () => attendantSays(chat, 'Anotado! Os detalhes estão na página do produto, no link acima.'),
    ],
  ]);
}

export function playAttendant(state: ChatState, chat: Chat, origin: string): void {
  function answer() {
    recommendProduct(state, chat, origin);
    // Must be set before the next call, because `playGoodbye` returns at once while it is unset.
    chat.isAnswered = true;
    playGoodbye(state, chat);
  }
  // With no activity from the customer the chat closes after 50 seconds: 15 until the answer and
  // 35 of goodbye.
  play(state, chat, [
    [3, () => sendFrame(chat, 'CLIENT_QUEUE_POSITION', { position: 1 })],
    [6, () => takeOver(chat)],
    [7, () => attendantTypes(chat)],
    [9, () => attendantSays(chat, `Olá, ${chat.name}! Sou a Camila. Já vou ver isso para você.`)],
    [12, () => attendantTypes(chat)],
    [15, answer],
  ]);
}
