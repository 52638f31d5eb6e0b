import { environmentConstants } from '@/config/environmentConstants';
import { keyValueStore } from '@/platform/keyValueStore';
import { clock } from '@/utils/clock';

const HASH_KEY = '@hashConnection';
const CONVERSATION_KEYS = [
  HASH_KEY,
  '@attendantConnectionData',
  '@customerConnectionData',
  '@customerHasEnteredChat',
];

/** The customer-service portal's chat socket. There is one for the whole app. */
export class ChatConnection {
  private static instance?: ChatConnection;
  private socket?: WebSocket;

  constructor() {
    ChatConnection.instance ??= this;
    return ChatConnection.instance;
  }

  /** Opens a new socket with the stored connection hash. */
  async start(): Promise<void> {
    const hash = (await keyValueStore.get(HASH_KEY)) || newHash();
    await keyValueStore.set(HASH_KEY, hash);
    const socket = new WebSocket(
      `${environmentConstants.PONTIVA_CHAT_WSS}?hash_connection_chat=${hash}`,
    );
    this.socket = socket;
    socket.onopen = () => socket.send(identification(hash));
  }

  async startIfNotConnected(): Promise<void> {
    const { CONNECTING, OPEN } = WebSocket;
    const state = this.socket?.readyState;
    if (state !== CONNECTING && state !== OPEN) await this.start();
  }

  closeIfConnected(): void {
    this.socket?.close();
  }
}

/** Removes the stored data of the last conversation. */
export async function clearChatConnectionInfo(): Promise<void> {
  for (const key of CONVERSATION_KEYS) await keyValueStore.remove(key);
}

const newHash = () => `${clock.now()}-${uuid()}`;

// The id is not a secret, so Math.random is sufficient.
const uuid = () =>
  'xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx'.replace(/x/g, () =>
    Math.floor(Math.random() * 16).toString(16),
  );

const identification = (hash: string) =>
  JSON.stringify({
    action: 'sendmessage',
    identifier: 'client',
    parentURL: 'Zuvido',
    parentTitle: 'Zuvido',
    referrer: '',
    hash_connection_chat: hash,
  });
