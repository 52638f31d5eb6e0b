import type { Server } from 'node:http';
import { WebSocketServer, type WebSocket } from 'ws';
import type { Control } from './http/control.ts';
import type { State } from './state.ts';

type Conversation = (socket: WebSocket, address: URL, state: State) => void;

/** The handler of each socket path; settings.sandbox.json names the same paths. */
const CONVERSATIONS: Record<string, Conversation> = {
  // The portal's legacy chat accepts connections and sends nothing.
  '/portal-chat/Prod': () => {},
};

/**
 * Returns a function that closes all sockets, which would otherwise keep the server from closing.
 */
export function sockets(server: Server, log: Control, state: State): () => void {
  const upgrade = new WebSocketServer({ noServer: true });
  server.on('upgrade', (request, connection, head) => {
    const address = new URL(request.url ?? '/', 'http://sandbox');
    const conversation = CONVERSATIONS[address.pathname];
    if (!conversation) return connection.destroy();
    upgrade.handleUpgrade(request, connection, head, (socket) => {
      const record = log.socket(`${address.pathname}${address.search}`);
      socket.on('message', (frame) => record(String(frame)));
      conversation(socket, address, state);
    });
  });
  return () => upgrade.clients.forEach((socket) => socket.terminate());
}
