import { getAnalytics, logEvent } from '@react-native-firebase/analytics';
import type { CommerceEvents } from '../commerceEvents';

export const commerceEvents: CommerceEvents = {
  // `logEvent` throws synchronously for an invalid event; `async` turns that into a rejection.
  log: async (event, parameters) => logEvent(getAnalytics(), event, parameters),
};
