export interface PushMessage {
  /** Both are null for a data-only message. */
  title: string | null;
  body: string | null;
  /** Untrusted input. */
  data: Record<string, string>;
}

type Unsubscribe = () => void;

/** The push provider. Any call may throw, reject or never settle. */
export interface PushService {
  token(): Promise<string | null>;
  subscribe(topic: string): Promise<void>;
  /** Listens for messages that arrive while the app is in the foreground. */
  onMessage(listener: (message: PushMessage) => void): Unsubscribe;
  /**
   * Sets the one handler for messages that arrive in the background. Call it at module level: a
   * message can start the app's code without mounting any component.
   */
  handleInBackground(handler: (message: PushMessage) => Promise<void>): void;
  /** Listens for taps on a notification that bring the running app to the foreground. */
  onTap(listener: (message: PushMessage) => void): Unsubscribe;
  /** The message whose tap launched the app, if any. */
  launchMessage(): Promise<PushMessage | null>;
}

/** Only `askPermission` and `subscribe` can reject or stay pending: don't make anything wait for them. */
export interface Notifications extends PushService {
  /** False in a browser, which has no push service. */
  hasPush: boolean;
  /** Devices before Android 13 allow notifications without asking: "automatic". */
  askPermission(): Promise<'automatic' | 'granted' | 'denied'>;
  /**
   * The device's push token; registers the device first where needed. Null in a browser, and null
   * with a console warning when the service fails or takes longer than 5 seconds.
   */
  token(): Promise<string | null>;
  /** The same without the time limit: the first start after an installation can take longer. */
  tokenWhenReady(): Promise<string | null>;
}
