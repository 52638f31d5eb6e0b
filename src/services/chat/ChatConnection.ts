import { readJson, record, text, type ValueOf } from '../http/read';
import { onCustomerLeft, sameCustomer } from '../session/currentCustomer';
import { customerStore } from '../session/customerStore';
import { environmentConstants } from '@/config/environmentConstants';
import { clock } from '@/utils/clock';
import { printError } from '@/utils/printError';

const HASH_KEY = '@hashConnection';
const ATTENDANT_KEY = '@attendantConnectionData';
const CUSTOMER_KEY = '@customerConnectionData';
/** While it is set, the socket stays open in the background. */
export const ENTERED_CHAT_KEY = '@customerHasEnteredChat';

const personFields = { key: text, name: text, email: text, login: text };
const portalFrame = record({
  ...personFields,
  message: text,
  to: text,
  from: text,
  system: record({ action: text }),
});
type PortalFrame = ValueOf<typeof portalFrame>;
type Person = Pick<PortalFrame, keyof typeof personFields>;

type MessageListener = (frame: PortalFrame & { message: string }) => void;

/** The customer-service portal's chat socket. There is one for the whole app. */
export class ChatConnection {
  private static instance?: ChatConnection;
  private socket?: WebSocket;
  private starting?: Promise<void>;
  private hash = '';
  private attendant: Person = {};
  private customer: Person = {};
  /** They belong to the current socket: a start forgets them. */
  private listeners: MessageListener[] = [];
  private callbackKickout?: () => void;
  /** The socket was opened in a session that has ended. */
  private isStale = false;

  constructor() {
    ChatConnection.instance ??= this;
    return ChatConnection.instance;
  }

  static getInstance(): ChatConnection | undefined {
    return ChatConnection.instance;
  }

  /** Opens a new socket with the stored connection hash, or joins a start that is under way. */
  async start(
    navigateOnOpen = false,
    navigation?: { navigate(route: 'chat'): void },
    setLoading?: (isLoading: boolean) => void,
  ): Promise<void> {
    await (this.starting ??= this.open().finally(() => (this.starting = undefined)));
    if (!navigateOnOpen) return;
    this.socket?.addEventListener('open', () => {
      navigation?.navigate('chat');
      setLoading?.(false);
    });
  }

  async startIfNotConnected(): Promise<void> {
    const { CONNECTING, OPEN } = WebSocket;
    const state = this.isStale ? undefined : this.socket?.readyState;
    await (state === CONNECTING || state === OPEN ? this.starting : this.start());
  }

  /** Ends the conversation on screen. The socket stays open until the next start replaces it. */
  async abandonSession(): Promise<void> {
    await this.starting?.catch(() => {});
    this.isStale = true;
    this.listeners = [];
    this.callbackKickout?.();
    this.callbackKickout = undefined;
  }

  closeIfConnected(): void {
    this.socket?.close();
  }

  async setCustomer(name: string, email: string): Promise<void> {
    this.customer = { name, email };
    if (name && email) await customerStore.set(CUSTOMER_KEY, JSON.stringify(this.customer));
  }

  /** Rejects when the socket is not open. Nothing is queued. */
  async sendMessage(data: string): Promise<void> {
    const customer = parse(await customerStore.get(CUSTOMER_KEY));
    const attendant = parse(await customerStore.get(ATTENDANT_KEY));
    if (this.socket?.readyState !== WebSocket.OPEN) throw new Error('The portal chat is not open');
    const frame = {
      action: 'sendmessage',
      isAttendant: false,
      to: this.attendant.key || attendant.key,
      name_attachment: null,
      data,
      name: this.customer.name || customer.name,
      email: this.customer.email || customer.email,
      lastConnectionIdResponsible: null,
      history: null,
      hash_connection_chat: this.hash,
      login_to: this.attendant.login || attendant.login,
      parentURL: '',
      parentTitle: '',
      template_page: '',
      isZuvido: true,
      url_anexo_raw: null,
    };
    this.socket.send(JSON.stringify(frame));
  }

  onMessage(listener: MessageListener): void {
    this.listeners.push(listener);
  }

  onKickout(callback: () => void): void {
    this.callbackKickout = callback;
  }

  private async open(): Promise<void> {
    const isSameCustomer = sameCustomer();
    const stored = await customerStore.get(HASH_KEY);
    const hash = (isSameCustomer() && stored) || newHash();
    // A full device can't store it, which only matters to the next start of the app.
    await customerStore
      .set(HASH_KEY, hash)
      .catch((error) => printError('No portal chat hash stored:', error));
    if (this.isStale) this.closeIfConnected();
    this.isStale = false;
    const socket = new WebSocket(
      `${environmentConstants.PONTIVA_CHAT_WSS}?hash_connection_chat=${hash}`,
    );
    Object.assign(this, { socket, hash, attendant: {}, customer: {}, listeners: [] });
    socket.onopen = () => socket.send(identification(hash));
    socket.onmessage = ({ data }) => {
      if (socket !== this.socket || this.isStale) return;
      this.receive(parse(data)).catch((error) => printError('Portal chat frame failed:', error));
    };
  }

  private async receive(frame: PortalFrame): Promise<void> {
    const { system, message, to, from, email, name, login } = frame;
    if (system?.action === 'KICK_OUT') {
      this.listeners = [];
      this.callbackKickout?.();
      await clearChatConnectionInfo();
      this.closeIfConnected();
      return this.start();
    }
    if (system || !message || to === from) return;
    if (message !== 'Forbidden') this.listeners.forEach((each) => each({ ...frame, message }));
    if (login === this.attendant.login) return;
    this.attendant = { key: from, email, name, login };
    if (from && name) await customerStore.set(ATTENDANT_KEY, JSON.stringify(this.attendant));
  }
}

/** Removes the stored data of the last conversation. */
async function clearChatConnectionInfo(): Promise<void> {
  for (const key of [HASH_KEY, ATTENDANT_KEY, CUSTOMER_KEY, ENTERED_CHAT_KEY] as const) {
    await customerStore.remove(key);
  }
}

onCustomerLeft(() => ChatConnection.getInstance()?.abandonSession());

const parse = (json: unknown): PortalFrame => readJson(portalFrame, String(json)) ?? {};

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
