import { useEffect } from 'react';
import { notifications } from '@/platform/notifications';
import type { PushMessage } from '@/platform/notifications/types';
import { refreshProductNotifications } from '@/stores/useNotificationsStore';
import { printError } from '@/utils/printError';

// At module level, because a message can start the app's code without mounting a component.
notifications.handleInBackground(async ({ data }) => {
  if (data.order) await refreshProductNotifications();
});

/** A browser gets no token and no message, so it never loads the handlers. */
const withHandlers = (run: (handlers: typeof import('./pushMessages')) => unknown) =>
  void import('./pushMessages').then(run).catch((error) => printError('Push failed:', error));

const onTap = (message: PushMessage | null) =>
  message && withHandlers(({ handleMessage }) => handleMessage(message));

/** Registers the device for push messages and handles them. `useStartUp` asks for the permission. */
export function useAppNotification(): void {
  useEffect(() => {
    void notifications.launchMessage().then(onTap);
    void notifications
      .tokenWhenReady()
      .then((token) => token && withHandlers((it) => it.register(token)));
    notifications.subscribe('all').catch(() => {});
    const listeners = [
      notifications.onTap(onTap),
      notifications.onMessage((message) => withHandlers((it) => it.showInForeground(message))),
    ];
    return () => listeners.forEach((remove) => remove());
  }, []);
}
