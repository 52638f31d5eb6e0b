/*
 * Plays the attendant's side of the older portal chat. Opened sockets are kept in the shared
 * state, and a frame with data schedules one fixed reply through autoplay.
 */
import type { WebSocket } from 'ws';
import { parseFrame } from './parseFrame.ts';
import type { ChatState } from './state.ts';

/** The portal's older chat: ?hash_connection_chat={hash} */
export function portalChat(socket: WebSocket, _address: URL, state: ChatState): void {
  state.portalChatSockets.push(socket);
  socket.on('message', (frame) => {
    // Unparsable frames arrive here as an empty record and get no reply.
    if (!parseFrame(frame).data) return;
    state.autoplay.after(2000, () => portalAttendantSays(socket, 'Um momento, vou verificar.'));
  });
}

export function portalAttendantSays(socket: WebSocket, message: string): void {
  const sender = { from: 'attendant-7', name: 'Rafael', email: null, login: 'rafael.lima' };
  socket.send(JSON.stringify({ message, to: 'client', ...sender }));
}

/**
 * Sends the notice alone; the socket is not closed here.
 */
export const kickOut = (socket: WebSocket) =>
  socket.send(JSON.stringify({ system: { action: 'KICK_OUT' } }));
