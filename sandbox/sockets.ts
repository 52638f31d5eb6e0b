import type { Server } from 'node:http';
import { WebSocketServer, type WebSocket } from 'ws';
import { liveChat } from './chat/liveChat.ts';
import { portalChat } from './chat/portalChat.ts';
import type { Control } from './http/control.ts';
import type { State } from './state.ts';

type Conversation = (socket: WebSocket, address: URL, state: State) => void;

/** The handler of each socket path prefix; settings.sandbox.json names the same paths. */
const CONVERSATIONS: Record<string, Conversation> = {
  '/chat/ws/': liveChat,
  '/portal-chat/Prod': portalChat,
};

/**
 * Returns a function that closes all sockets, which would otherwise keep the server from closing.
 */
export function sockets(server: Server, log: Control, state: State): () => void {
  const upgrade = new WebSocketServer({ noServer: true });
  server.on('upgrade', (request, connection, head) => {
    const address = new URL(request.url ?? '/', `http://${request.headers.host}`);
    const [, conversation] =
      Object.entries(CONVERSATIONS).find(([path]) => address.pathname.startsWith(path)) ?? [];
    if (!conversation) return connection.destroy();
    upgrade.handleUpgrade(request, connection, head, (socket) => {
      const record = log.socket(`${address.pathname}${address.search}`);
      socket.on('message', (frame) => record(String(frame)));
      // Without a listener, a malformed frame would end the process.
      socket.on('error', () => socket.terminate());
      conversation(socket, address, state);
    });
  });
  return () => upgrade.clients.forEach((socket) => socket.terminate());
}
