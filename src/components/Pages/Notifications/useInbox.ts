/*
 * Loads the notifications into the store and turns what the store holds into the rows and flags
 * the page draws. `loadNotifications` returns no data: it writes the local list, then refreshes
 * the remote one, and the selectors here pick up both.
 */
import { useIsFocused } from '@react-navigation/native';
import { useMemo } from 'react';
import { inboxRows } from './inboxRows';
import { useLogin } from '@/contexts/Login/loginSession';
import { getNotifications } from '@/services/notifications/localNotifications';
import { sameCustomer, useCurrentCustomer } from '@/services/session/currentCustomer';
import { sessionExpiryBus } from '@/services/session/sessionExpiryBus';
import { useLoad } from '@/stores/useLoad';
import {
  refreshProductNotifications,
  setLocalProtocolNotifications,
  useNotificationsStore,
} from '@/stores/useNotificationsStore';
import { wait } from '@/utils/time';
import { useSubmit } from '@/stores/useSubmit';

const INDICATOR_STAYS_MS = 1000;

async function loadNotifications(): Promise<void> {
  // While an expired session is being dealt with, the local list is emptied and nothing is
  // fetched.
  if (sessionExpiryBus.isHandlingSessionExpired()) return setLocalProtocolNotifications([]);
  // Must be taken before the wait. If the customer changes while the local list is read, that list
  // is dropped and does not reach another customer's inbox.
  const isSameCustomer = sameCustomer();
  const local = await getNotifications();
  if (!isSameCustomer()) return;
  setLocalProtocolNotifications(local);
  await refreshProductNotifications();
}

/** Loads the inbox whenever it gains focus or the session changes. */
export function useInbox() {
  // The record may fail to load, and the notifications don't need it.
  const isKnown = useCurrentCustomer() !== '';
  const userToken = useLogin((session) => session.userToken);
  const isLoggingIn = useLogin((session) => session.isLoading && !session.userLogin);
  const remote = useNotificationsStore((state) => state.productNotifications);
  const local = useNotificationsStore((state) => state.localProtocolNotifications);
  const hasFailed = useNotificationsStore((state) => state.hasFailed);

  const shouldLoad = useIsFocused() && userToken !== '';
  const { isLoading, reload } = useLoad(shouldLoad && loadNotifications, [userToken], {
    forCustomer: true,
  });
  // Finishes a second after the reload, so that the indicator of a quick refresh doesn't just
  // flash. The retry button calls `reload` directly.
  const { submit: refresh, isSubmitting: isRefreshing } = useSubmit(async () => {
    await reload();
    await wait(INDICATOR_STAYS_MS);
  });

  // The memo keeps row objects stable between renders, which the memoized ticket rows need. A
  // reload shows the skeleton only while there are no remote entries, so rows already present stay
  // visible.
  return {
    isKnown,
    ...useMemo(
      () => (isKnown ? inboxRows(remote, local) : inboxRows([], [])),
      [isKnown, remote, local],
    ),
    showsSkeleton: isLoggingIn || (isLoading && remote.length === 0),
    hasFailed,
    reload,
    refresh,
    isRefreshing,
  };
}
