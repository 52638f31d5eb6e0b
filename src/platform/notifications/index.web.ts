import type { Notifications } from './types';

// No push service stands behind the page, so asking for leave would promise nothing.
export const notifications: Notifications = {
  askPermission: async () => 'denied',
  token: async () => null,
  subscribe: async () => {},
  onMessage: () => () => {},
  handleInBackground: () => {},
  onTap: () => () => {},
  launchMessage: async () => null,
};
