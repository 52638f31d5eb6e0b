/*
 * Handles the server end of two chat sockets. `liveChat` checks the hash and the captcha, finds or
 * creates the chat, and then answers each frame by its type; the first accepted message queues the
 * customer and starts the scripted attendant. `portalChat` keeps no chat record and sends a fixed
 * reply after a delay.
 */
import type { RawData, WebSocket } from 'ws';
import { joinQueue, playAttendant, sendFrame } from './attendant.ts';
import { type Chat, type ChatState, isChatHash, redeemCaptcha } from './state.ts';

function parse(frame: RawData) {
  try {
    // `Object` turns null into an empty object, so callers can destructure whatever was parsed.
    return Object(JSON.parse(String(frame)));
  } catch {
    return {};
  }
}

/** The live chat: /ws/{hash}?recaptcha_token=… */
export function liveChat(socket: WebSocket, address: URL, state: ChatState): void {
  const hash = address.pathname.split('/').at(-1)!;
  if (!isChatHash(hash)) return socket.close(1008);
  if (!redeemCaptcha(state, address.searchParams.get('recaptcha_token'))) {
    socket.send(JSON.stringify({ action: 'NOT_AUTHORIZED_DUE_TO_INVALID_RECAPTCHA' }));
    return socket.close(1008);
  }
  const known = state.chats.find((each) => each.hash === hash);
  const chat: Chat = known ?? { hash, socket, stage: 'new', isValidated: false, frames: [] };
  // A reconnecting customer keeps the stage and frames, but later frames, including scheduled
  // ones, must go to the new socket.
  chat.socket = socket;
  if (!known) state.chats.push(chat);

  socket.on('message', (frame) => {
    const { type, data = {} } = parse(frame);
    // Recorded before the checks below, so rejected frames are kept as well.
    chat.frames.push({ type, data });
    // The hash may come under either name. The default above doesn't cover a null `data`, hence
    // the `?.`.
    if ((data?.hashconnection ?? data?.publisher_hashconnection) !== hash) {
      return sendFrame(chat, 'CLIENT_NOT_VALIDATED');
    }
    const { blocked, is_in_attending_time } = state.chatAvailability;
    switch (type) {
      case 'client_access':
        return sendFrame(chat, `CLIENT_${blocked ? 'NOT_' : ''}IN_AVAILABLE_CHAT`);
      case 'attending_time':
        return sendFrame(chat, `CLIENT_${is_in_attending_time ? '' : 'NOT_'}IN_ATTENDING_TIME`);
      case 'identifier_client_message':
        chat.isValidated = true;
        return sendFrame(chat, 'CLIENT_VALIDATED');
      case 'client_closing_message':
        chat.stage = 'closed';
        return sendFrame(chat, 'CLIENT_CLOSING');
      case 'send_client_message':
        if (!chat.phone) return sendFrame(chat, 'CLIENT_NOT_VALIDATED');
        if (chat.stage === 'closed') return sendFrame(chat, 'CHAT_ALREADY_CLOSED');
        sendFrame(chat, 'RECEIVE_CLIENT_MESSAGE', { message: data.message });
        // Only the first message starts the script; `joinQueue` changes the stage, so later ones
        // stop here.
        if (chat.stage !== 'new') return;
        joinQueue(chat);
        return playAttendant(state, chat, address.origin);
    }
  });
}

/** The portal's older chat: ?hash_connection_chat={hash} */
export function portalChat(socket: WebSocket, _address: URL, state: ChatState): void {
  state.portalChatSockets.push(socket);
  socket.on('message', (frame) => {
    // Frames that are malformed or carry no data get no reply.
    if (!parse(frame).data) return;
    state.autoplay.after(2000, () => portalAttendantSays(socket, 'Um momento, vou verificar.'));
  });
}

/**
 * Here the sender's details sit beside the message, without the `action` and `data` of the live
 * chat.
 */
export function portalAttendantSays(socket: WebSocket, message: string): void {
  const sender = { from: 'attendant-7', name: 'Rafael', email: null, login: 'rafael.lima' };
  socket.send(JSON.stringify({ message, to: 'client', ...sender }));
}

export const kickOut = (socket: WebSocket) =>
  socket.send(JSON.stringify({ system: { action: 'KICK_OUT' } }));
