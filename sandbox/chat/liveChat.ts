/*
 * Runs the server side of a customer's live-chat socket. A connection needs a well-formed hash and
 * an unused captcha token; it then joins the stored chat of that hash or starts one. Frames are
 * recorded, checked against the hash and answered by type, while the chat's stage and phone decide
 * what a customer message sets off.
 */
import type { WebSocket } from 'ws';
import { joinQueue, playAttendant, playGoodbye, playReply, sendFrame } from './attendant.ts';
import { parseFrame } from './parseFrame.ts';
import { type Chat, type ChatState, isChatHash, redeemCaptcha } from './state.ts';

/** The live chat: /ws/{hash}?recaptcha_token=… */
export function liveChat(socket: WebSocket, address: URL, state: ChatState): void {
  const hash = address.pathname.split('/').at(-1)!;
  // Checked before the captcha, so a malformed hash does not spend the token.
  if (!isChatHash(hash)) return socket.close(1008);
  if (!redeemCaptcha(state, address.searchParams.get('recaptcha_token'))) {
    socket.send(JSON.stringify({ action: 'NOT_AUTHORIZED_DUE_TO_INVALID_RECAPTCHA' }));
    return socket.close(1008);
  }
  const known = state.chats.find((each) => each.hash === hash);
  const chat: Chat = known ?? { hash, socket, stage: 'new', isValidated: false, frames: [] };
  // A reconnection keeps the stage, phone and frames; just the socket is replaced.
  chat.socket = socket;
  if (!known) state.chats.push(chat);

  socket.on('message', (frame) => {
    const { type, data = {} } = parseFrame(frame);
    chat.frames.push({ type, data });
    // The default above does not cover a null `data`, hence the `?.`. Past this check `data` is
    // not null.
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
      case 'typing_message':
        return playGoodbye(state, chat);
      case 'send_client_message':
        // The phone comes from the HTTP identification call, which in turn needs `isValidated`
        // from the case above.
        if (!chat.phone) return sendFrame(chat, 'CLIENT_NOT_VALIDATED');
        if (chat.stage === 'closed') return sendFrame(chat, 'CHAT_ALREADY_CLOSED');
        sendFrame(chat, 'RECEIVE_CLIENT_MESSAGE', { message: data.message });
        playGoodbye(state, chat);
        if (chat.stage !== 'new') return playReply(state, chat);
        joinQueue(chat);
        return playAttendant(state, chat, address.origin);
    }
  });
}
