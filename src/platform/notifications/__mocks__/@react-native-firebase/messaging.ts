import { nativeCall } from '../../../../../test/device';
import { push, type RemoteListener } from '../../../../../test/push';

// Jest stand-in, driven through test/push.ts.
const addTo = (listeners: Set<RemoteListener>) => (_: unknown, listener: RemoteListener) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

export const getMessaging = () => ({});
export const isDeviceRegisteredForRemoteMessages = () => push.isRegistered;
export const registerDeviceForRemoteMessages = nativeCall('push.register', () => {
  push.isRegistered = true;
});
export const getToken = nativeCall('push.token', () => {
  if (!push.isRegistered) throw new Error('messaging/unregistered');
  return 'push-token';
});
export const subscribeToTopic = nativeCall('push.subscribe', (_: unknown, topic: string) => {
  push.topics.push(topic);
});
export const getInitialNotification = nativeCall('push.launchMessage', () => push.launchMessage);
export const onMessage = addTo(push.messageListeners);
export const onNotificationOpenedApp = addTo(push.tapListeners);
export function setBackgroundMessageHandler(_: unknown, handler: RemoteListener) {
  push.backgroundHandler = handler;
}
