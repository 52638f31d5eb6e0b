import {
  getInitialNotification,
  getMessaging,
  getToken,
  isDeviceRegisteredForRemoteMessages,
  onMessage,
  onNotificationOpenedApp,
  registerDeviceForRemoteMessages,
  setBackgroundMessageHandler,
  subscribeToTopic,
  type RemoteMessage,
} from '@react-native-firebase/messaging';
import type { PushMessage, PushService } from './types';

const toMessage = ({ notification, data = {} }: RemoteMessage): PushMessage => ({
  title: notification?.title ?? null,
  body: notification?.body ?? null,
  // On iOS the data also holds Firebase's own options, as an object.
  data: Object.fromEntries(
    Object.entries(data).filter((entry): entry is [string, string] => typeof entry[1] === 'string'),
  ),
});

let registration: Promise<void> | undefined;

/** Concurrent callers share one registration, because a second one makes the first reject. */
async function register(): Promise<void> {
  if (isDeviceRegisteredForRemoteMessages(getMessaging())) return;
  registration ??= registerDeviceForRemoteMessages(getMessaging()).finally(() => {
    registration = undefined;
  });
  await registration;
}

export const pushService: PushService = {
  async token() {
    await register();
    return getToken(getMessaging());
  },

  async subscribe(topic) {
    await register();
    await subscribeToTopic(getMessaging(), topic);
  },

  onMessage: (listener) => onMessage(getMessaging(), (message) => listener(toMessage(message))),

  handleInBackground: (handler) =>
    setBackgroundMessageHandler(getMessaging(), (message) => handler(toMessage(message))),

  onTap: (listener) =>
    onNotificationOpenedApp(getMessaging(), (message) => listener(toMessage(message))),

  async launchMessage() {
    const message = await getInitialNotification(getMessaging());
    return message && toMessage(message);
  },
};
