export interface PushMessage {
  /** Both missing when the message is for the app only, with nothing to show. */
  title: string | null;
  body: string | null;
  data: Record<string, string>;
}

/** What ends the listening. */
type End = () => void;

export interface Notifications {
  /** Devices before Android 13 allow notifications without asking: "automatic". */
  askPermission(): Promise<'automatic' | 'granted' | 'denied'>;
  /** The device's push token, registering the device first where needed; null in a browser. */
  token(): Promise<string | null>;
  subscribe(topic: string): Promise<void>;
  /** A message that arrives while the shopper has the app in front. */
  onMessage(listener: (message: PushMessage) => void): End;
  /** A message that arrives while the app is out of sight. There is one handler. */
  handleInBackground(handler: (message: PushMessage) => Promise<void>): void;
  /** A tap on a notification that brings the running app back. */
  onTap(listener: (message: PushMessage) => void): End;
  /** The message whose tap started the app, if one did. */
  launchMessage(): Promise<PushMessage | null>;
}
