import {
  AndroidImportance,
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  getDevicePushTokenAsync,
  getLastNotificationResponseAsync,
  registerTaskAsync,
  requestPermissionsAsync,
  setNotificationChannelAsync,
  subscribeToTopicAsync,
  type Notification,
} from 'expo-notifications';
import { defineTask } from 'expo-task-manager';
import { AppState, Platform } from 'react-native';
import type { Notifications, PushMessage } from './types';

const FIRST_ANDROID_THAT_ASKS = 33;
const BACKGROUND_TASK = 'push-message';

const toMessage = ({ request: { content } }: Notification): PushMessage => ({
  title: content.title,
  body: content.body,
  data: (content.data ?? {}) as PushMessage['data'],
});

// The device may start the app's code for one message alone, so the task stands before any screen.
let inBackground: ((message: PushMessage) => Promise<void>) | undefined;
defineTask<{ notification?: Partial<PushMessage>; data?: PushMessage['data'] }>(
  BACKGROUND_TASK,
  async ({ data: { notification, data } }) => {
    if (AppState.currentState === 'active') return;
    const { title = null, body = null } = notification ?? {};
    await inBackground?.({ title, body, data: data ?? {} });
  },
);

export const notifications: Notifications = {
  async askPermission() {
    if (Platform.OS === 'android' && Platform.Version < FIRST_ANDROID_THAT_ASKS) return 'automatic';
    // Android asks only for an app that has a channel to notify by.
    await setNotificationChannelAsync('default', {
      name: 'Avisos',
      importance: AndroidImportance.HIGH,
    });
    const { granted } = await requestPermissionsAsync();
    return granted ? 'granted' : 'denied';
  },

  token: async () => (await getDevicePushTokenAsync()).data,

  async subscribe(topic) {
    await subscribeToTopicAsync(topic);
  },

  onMessage(listener) {
    const subscription = addNotificationReceivedListener((notification) =>
      listener(toMessage(notification)),
    );
    return () => subscription.remove();
  },

  handleInBackground(handler) {
    inBackground = handler;
    void registerTaskAsync(BACKGROUND_TASK);
  },

  onTap(listener) {
    const subscription = addNotificationResponseReceivedListener(({ notification }) =>
      listener(toMessage(notification)),
    );
    return () => subscription.remove();
  },

  async launchMessage() {
    const tap = await getLastNotificationResponseAsync();
    return tap && toMessage(tap.notification);
  },
};
