import type { chatApi } from './chatApi';
import { type ChatSocketEvent, readChatEvent } from './chatEvents';
import { environmentConstants } from '@/config/environmentConstants';
import type { KeyValueStore } from '@/platform/keyValueStore/types';
import type { Clock } from '@/utils/clock';
import { printError } from '@/utils/printError';

export interface ChatDevice {
  openSocket(url: string): WebSocket;
  api: typeof chatApi;
  storage: KeyValueStore;
  clock: Clock;
}

/** Shared with the portal chat, whose hashes have another form. Either form is accepted. */
const HASH_KEY = '@hashConnection';
const [CONNECTING, OPEN] = [0, 1];
const WAIT_MS = 10_000;
const POLL_MS = 100;
const REFUSALS = [
  'CLIENT_NOT_VALIDATED',
  'NOT_AUTHORIZED_DUE_TO_INVALID_RECAPTCHA',
  'NOT_AUTHORIZED_DUE_TO_INVALID_TOKEN',
];

/** The live chat's connection: its hash, its socket and the service's validation of it. */
export class ChatSocket {
  hashConnection = '';
  /** Survives a close of the socket. */
  protected clientValidated = false;
  /** The last token given to `connect`. */
  protected recaptchaToken = '';

  private socket?: WebSocket;
  /** Left open by `abandonSession`. Its events are ignored. */
  private abandonedSocket?: WebSocket;
  /** Stays set after a disconnect, so that its close is still reported. */
  private newestSocket?: WebSocket;
  private resets = 0;
  private pendingFrames: string[] = [];
  private readonly listeners = new Set<(event: ChatSocketEvent) => void>();
  private readonly callbacks: Partial<Record<'open' | 'close' | 'error', () => void>> = {};
  private readonly waiters = new Set<(error?: Error) => void>();

  protected readonly device: ChatDevice;

  constructor(device: ChatDevice) {
    this.device = device;
  }

  isConnected = (): boolean => this.socket?.readyState === OPEN;

  isClientValidated = (): boolean => this.clientValidated;

  /** Returns the unsubscribe function. */
  onAction(listener: (event: ChatSocketEvent) => void): () => void {
    this.listeners.add(listener);
    return () => void this.listeners.delete(listener);
  }

  // Each of these replaces the earlier callback of its kind.
  onOpen = (callback: () => void) => void (this.callbacks.open = callback);
  onClose = (callback: () => void) => void (this.callbacks.close = callback);
  onError = (callback: () => void) => void (this.callbacks.error = callback);

  async ensureHashConnection(): Promise<string> {
    if (this.hashConnection) return this.hashConnection;
    const { storage, clock } = this.device;
    const { resets } = this;
    const stored = await storage.get(HASH_KEY);
    if (resets !== this.resets) throw new Error('disconnected');
    const hash = (this.hashConnection ||= stored || generateHash(clock.now()));
    // A full device can't store it, which only matters to the next start of the app.
    if (hash !== stored) {
      await storage.set(HASH_KEY, hash).catch((error) => printError('No chat hash stored:', error));
    }
    return hash;
  }

  /** Resolves when the socket is open. Joins a socket that is open or opening. */
  async connect(token: string): Promise<void> {
    const { resets } = this;
    const hash = await this.ensureHashConnection();
    if (resets !== this.resets) throw new Error('disconnected');
    if (this.isConnected() || this.socket?.readyState === CONNECTING) {
      await this.waitUntilConnected();
      this.recaptchaToken = token;
      return;
    }
    this.recaptchaToken = token;
    this.pendingFrames = [];
    const path = `${encodeURIComponent(hash)}?recaptcha_token=${encodeURIComponent(token)}`;
    const socket = this.device.openSocket(`${environmentConstants.CHAT_WSS_BASE}/ws/${path}`);
    this.socket = this.newestSocket = socket;

    return new Promise((resolve, reject) => {
      // Android waits forever for a server that accepts the connection and never responds.
      this.device.clock.after(WAIT_MS, () => {
        if (socket !== this.socket || socket.readyState !== CONNECTING) return;
        socket.close();
        this.socket = undefined;
        reject(new Error('WebSocket connection timeout'));
      });
      socket.onopen = () => {
        if (socket !== this.socket) {
          // Android can't close a socket that is still connecting.
          socket.close();
          return reject(new Error('disconnected'));
        }
        this.callbacks.open?.();
        this.pendingFrames.splice(0).forEach((frame) => socket.send(frame));
        resolve();
      };
      socket.onmessage = ({ data }) => {
        const event = socket === this.socket && readChatEvent(data, this.hashConnection);
        if (event) this.notify(event);
      };
      socket.onerror = () => {
        if (socket === this.newestSocket) this.callbacks.error?.();
        reject(new Error('WebSocket error'));
      };
      socket.onclose = () => {
        if (socket === this.newestSocket) this.callbacks.close?.();
        if (socket === this.socket) this.settleWaiters(new Error('WebSocket closed'));
        reject(new Error('WebSocket closed'));
      };
    });
  }

  async waitUntilConnected(limit = WAIT_MS): Promise<void> {
    const { clock } = this.device;
    const end = clock.now() + limit;
    while (!this.isConnected()) {
      if (clock.now() >= end) throw new Error('WebSocket connection timeout');
      await new Promise<void>((resolve) => clock.after(POLL_MS, resolve));
    }
  }

  async waitForClientValidated(limit = WAIT_MS): Promise<void> {
    if (this.clientValidated) return;
    return new Promise((resolve, reject) => {
      const settle = (error?: Error) => {
        cancel();
        this.waiters.delete(settle);
        if (error) reject(error);
        else resolve();
      };
      const timeOut = () => settle(new Error('CLIENT_VALIDATED timeout'));
      const cancel = this.device.clock.after(limit, timeOut);
      this.waiters.add(settle);
    });
  }

  /**
   * Forgets the hash and stops using the socket. A validated socket stays open until the next
   * `resetSession`.
   */
  abandonSession(): void {
    if (this.clientValidated) this.abandonedSocket ??= this.socket;
    else this.socket?.close();
    this.resets += 1;
    this.socket = undefined;
    this.pendingFrames = [];
    this.hashConnection = '';
    this.clientValidated = false;
    this.settleWaiters(new Error('session reset'));
  }

  /** Closes the socket and forgets the hash. Resolves when the stored hash is removed. */
  resetSession(): Promise<void> {
    this.abandonSession();
    this.abandonedSocket?.close();
    this.abandonedSocket = undefined;
    return this.device.storage.remove(HASH_KEY);
  }

  disconnect(): void {
    this.resetSession().catch((error) => printError('Could not remove the chat hash:', error));
  }

  destroy(): void {
    this.disconnect();
    this.listeners.clear();
  }

  /** A frame sent while the socket is connecting goes out on open. Any other unsent one is lost. */
  protected send(type: string, data: object): void {
    const frame = JSON.stringify({ type, data });
    if (this.isConnected()) this.socket?.send(frame);
    else this.pendingFrames.push(frame);
  }

  private settleWaiters(error?: Error): void {
    [...this.waiters].forEach((settle) => settle(error));
  }

  private notify(event: ChatSocketEvent): void {
    if (event.action === 'CLIENT_VALIDATED') {
      this.clientValidated = true;
      this.settleWaiters();
    }
    if (event.action && REFUSALS.includes(event.action)) {
      this.settleWaiters(new Error(event.action));
    }
    for (const listener of [...this.listeners]) {
      try {
        listener(event);
      } catch (error) {
        printError('A chat listener failed:', error);
      }
    }
  }
}

/** 19 digits: the local time as YYMMDDhhmmss, the milliseconds and four random digits. */
function generateHash(now: number): string {
  const at = new Date(now);
  const pad = (value: number, length: number) => String(value).padStart(length, '0');
  const date = [at.getFullYear() % 100, at.getMonth() + 1, at.getDate()];
  const time = [at.getHours(), at.getMinutes(), at.getSeconds()];
  const seconds = [...date, ...time].map((value) => pad(value, 2)).join('');
  return seconds + pad(at.getMilliseconds(), 3) + pad(Math.floor(Math.random() * 10_000), 4);
}
