import {
  AndroidImportance,
  requestPermissionsAsync,
  setNotificationChannelAsync,
} from 'expo-notifications';
import { Platform } from 'react-native';
import { pushService } from './pushService';
import type { Notifications } from './types';
import { printError } from '@/utils/printError';
import { withTimeout } from '@/utils/time';

const FIRST_ANDROID_THAT_ASKS = 33;
const TIMEOUT_MS = 5000;

/** Listeners are added during start-up, where an exception would take the whole app down. */
function listen(addListener: () => (() => void) | void): () => void {
  try {
    return addListener() ?? (() => {});
  } catch (error) {
    printError('Push messages are unavailable:', error);
    return () => {};
  }
}

async function tokenOrNull(read: () => Promise<string | null>): Promise<string | null> {
  try {
    return await read();
  } catch {
    printError('[FCM] Falha ao obter token FCM');
    return null;
  }
}

// Expo only asks for the permission. Its listeners never fire beside Firebase's Android service,
// and on iOS it returns Apple's token instead of Firebase's.
export const notifications: Notifications = {
  hasPush: true,

  async askPermission() {
    if (Platform.OS === 'android') {
      // Android 13 shows the prompt only once a channel exists. firebase.json names the same channel.
      await setNotificationChannelAsync('default', {
        name: 'Avisos',
        importance: AndroidImportance.HIGH,
      });
      if (Platform.Version < FIRST_ANDROID_THAT_ASKS) return 'automatic';
    }
    const { granted } = await requestPermissionsAsync();
    return granted ? 'granted' : 'denied';
  },

  token: () => tokenOrNull(() => withTimeout(pushService.token(), TIMEOUT_MS)),
  tokenWhenReady: () => tokenOrNull(() => pushService.token()),

  subscribe: (topic) => pushService.subscribe(topic),
  onMessage: (listener) => listen(() => pushService.onMessage(listener)),
  handleInBackground: (handler) => void listen(() => pushService.handleInBackground(handler)),
  onTap: (listener) => listen(() => pushService.onTap(listener)),
  launchMessage: () => withTimeout(pushService.launchMessage(), TIMEOUT_MS).catch(() => null),
};

// Android starts a background task for every message, and that task needs a handler from the start.
notifications.handleInBackground(async () => {});
