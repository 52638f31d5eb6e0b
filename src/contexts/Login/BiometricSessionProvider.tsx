import { useEffect, type ReactNode } from 'react';
import { handleSessionExpired } from './sessionRenewal';
import { SESSION_EXPIRED_EVENT, sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { events } from '@/utils/events';

/** Renews the customer's session when a request finds it expired. */
export function BiometricSessionProvider({ children }: { children: ReactNode }) {
  useEffect(() => {
    const unsubscribe = events.on(SESSION_EXPIRED_EVENT, handleSessionExpired);
    // The session may have expired while the offline screen was shown; requests are waiting.
    if (sessionExpiryBus.isHandlingSessionExpired()) handleSessionExpired();
    return unsubscribe;
  }, []);
  return children;
}
