import type { Notifications } from './types';

// The browser build has no push service, so it never asks for the permission.
export const notifications: Notifications = {
  hasPush: false,
  askPermission: async () => 'denied',
  token: async () => null,
  tokenWhenReady: async () => null,
  subscribe: async () => {},
  onMessage: () => () => {},
  handleInBackground: () => {},
  onTap: () => () => {},
  launchMessage: async () => null,
};
