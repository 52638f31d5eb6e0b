import { events } from '@/utils/events';

export const SESSION_EXPIRED_EVENT = 'SESSION_VTEX_EXPIRED';
export const SESSION_RENEWED_EVENT = 'SESSION_VTEX_RENEWED';
export const SESSION_RENEWAL_FAILED_EVENT = 'SESSION_VTEX_RENEWAL_FAILED';

interface Waiter {
  resolve(renewed: true): void;
  reject(error: Error): void;
}

let expired = false;
let waiters: Waiter[] = [];

/** The waiters are taken as a whole first: whoever comes later belongs to the next episode. */
function endEpisode(event: string, release: (waiter: Waiter) => void): void {
  expired = false;
  try {
    events.emit(event);
  } finally {
    const released = waiters;
    waiters = [];
    released.forEach(release);
  }
}

/**
 * One episode for each time that the customer's session expires, however many calls it fails:
 * `apiClient` opens it and waits, the renewal ends it.
 */
export const sessionExpiryBus = {
  isHandlingSessionExpired: () => expired,

  emitSessionExpired(): void {
    if (expired) return;
    expired = true;
    events.emit(SESSION_EXPIRED_EVENT);
  },

  emitSessionRenewed(): void {
    endEpisode(SESSION_RENEWED_EVENT, ({ resolve }) => resolve(true));
  },

  emitSessionRenewalFailed(): void {
    const failure = new Error('Session renewal failed');
    endEpisode(SESSION_RENEWAL_FAILED_EVENT, ({ reject }) => reject(failure));
  },

  waitForSessionRenewal: () =>
    new Promise<true>((resolve, reject) => {
      waiters.push({ resolve, reject });
    }),

  /** Starts a renewal or joins the one in progress. Rejects when it fails. */
  renewSession(): Promise<true> {
    const renewal = sessionExpiryBus.waitForSessionRenewal();
    sessionExpiryBus.emitSessionExpired();
    return renewal;
  },
};
