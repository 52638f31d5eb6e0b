import type { PushService } from './types';

/**
 * Used by phone builds without a Firebase project: a made-up token, and no message ever arrives.
 * With a project, Metro replaces this file with firebasePushService.ts (scripts/outsideServices.ts).
 */
export const pushService: PushService = {
  token: async () => 'sandbox-push-token',
  subscribe: async () => {},
  onMessage: () => () => {},
  handleInBackground: () => {},
  onTap: () => () => {},
  launchMessage: async () => null,
};
