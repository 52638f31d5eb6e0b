import { events } from '@/utils/events';

export const SESSION_EXPIRED_EVENT = 'SESSION_VTEX_EXPIRED';
export const SESSION_RENEWED_EVENT = 'SESSION_VTEX_RENEWED';
const SESSION_RENEWAL_FAILED_EVENT = 'SESSION_VTEX_RENEWAL_FAILED';

interface Waiter {
  resolve(renewed: true): void;
  reject(error: Error): void;
}

let expired = false;
let waiters: Waiter[] = [];

/** Swaps the list before releasing it, so a waiter added meanwhile belongs to the next episode. */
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
 * One episode per session expiry, however many requests fail. `apiClient` opens it and waits;
 * `handleSessionExpired` ends it.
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
