// Stands in for the device in every Jest test: notifications are allowed, and none arrives.
const listen = () => ({ remove() {} });

export const AndroidImportance = { HIGH: 6 };
export const setNotificationChannelAsync = async () => null;
export const requestPermissionsAsync = async () => ({ granted: true });
export const getDevicePushTokenAsync = async () => ({ type: 'android', data: 'push-token' });
export const subscribeToTopicAsync = async () => null;
export const registerTaskAsync = async () => null;
export const addNotificationReceivedListener = listen;
export const addNotificationResponseReceivedListener = listen;
export const getLastNotificationResponseAsync = async () => null;
