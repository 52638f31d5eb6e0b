import { type ReactNode, useEffect } from 'react';
import { useLogin } from '../Login/loginSession';
import { stopRuns } from './useProtocols';
import { CREDENTIALS_SAVED_EVENT } from '@/services/session/biometricCredentials';
import { SESSION_EXPIRED_EVENT, SESSION_RENEWED_EVENT } from '@/services/session/sessionExpiryBus';
import { events } from '@/utils/events';
import { printError } from '@/utils/printError';

const onLoadFailure = (error: unknown) => printError('Error loading the ticket watcher:', error);
const check = () =>
  void import('./statusWatcher').then(
    ({ checkProtocolsChanges }) => checkProtocolsChanges(),
    onLoadFailure,
  );
const repeatIfIncomplete = () =>
  void import('./statusWatcher').then(
    ({ repeatIncompleteCheck }) => repeatIncompleteCheck(),
    onLoadFailure,
  );

/** Checks the customer's tickets for status changes at every login and session renewal. */
export function ProtocolsProvider({ children }: { children: ReactNode }) {
  const userToken = useLogin((session) => session.userToken);
  // Undefined until the record has loaded: the business type decides which tickets are listed.
  const isCorporate = useLogin(({ userData }) => (userData ? !!userData.isCorporate : undefined));

  useEffect(() => {
    if (!userToken) return stopRuns();
    if (isCorporate === undefined) return undefined;
    check();
    const subscriptions = [
      events.on(SESSION_EXPIRED_EVENT, stopRuns),
      events.on(SESSION_RENEWED_EVENT, check),
      // A password login publishes its token before it stores the password.
      events.on(CREDENTIALS_SAVED_EVENT, repeatIfIncomplete),
    ];
    return () => subscriptions.forEach((unsubscribe) => unsubscribe());
  }, [userToken, isCorporate]);

  return children;
}
