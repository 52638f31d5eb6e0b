interface RemoteMessage {
  notification?: { title?: string; body?: string };
  data?: Record<string, unknown>;
}

export type RemoteListener = (message: RemoteMessage) => unknown;

const emit = (listeners: Set<RemoteListener>) => async (message: RemoteMessage) => {
  await Promise.all([...listeners].map((listener) => listener(message)));
};

const messageListeners = new Set<RemoteListener>();
const tapListeners = new Set<RemoteListener>();

/** The push service in Jest. The token is "push-token"; test/device.ts makes calls refuse or hang. */
export const push = {
  /** Delivers a message while the app is in the foreground. */
  receive: emit(messageListeners),
  tap: emit(tapListeners),
  receiveInBackground: async (message: RemoteMessage): Promise<unknown> =>
    push.backgroundHandler?.(message),
  /** Set it before rendering: the message whose tap launched the app. */
  launchMessage: null as RemoteMessage | null,
  /** The topics that the app subscribed to. */
  topics: [] as string[],

  isRegistered: false,
  messageListeners,
  tapListeners,
  backgroundHandler: undefined as RemoteListener | undefined,

  reset(): void {
    Object.assign(push, { launchMessage: null, topics: [], isRegistered: false });
  },
};
