import { nativeCall } from '../../../../test/device';

// Jest stand-in: notifications are allowed.
export const AndroidImportance = { HIGH: 6 };
export const setNotificationChannelAsync = async () => null;
export const requestPermissionsAsync = nativeCall('push.permission', () => ({ granted: true }));
