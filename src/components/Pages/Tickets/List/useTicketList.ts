import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef } from 'react';
import { needsTicketLogin } from '../parts/TicketLoginNeeded';
import { createTicketPages, PageError } from './ticketPages';
import { useCurrentCustomer } from '@/services/session/currentCustomer';
import { TICKET_CREATED_LATE_EVENT } from '@/services/tickets/protocolRecords';
import { useKeyed } from '@/stores/useLoad';
import { usePages } from '@/stores/usePages';
import { events } from '@/utils/events';

const PAGE_FAILED = 'Não foi possível carregar os protocolos. Tente novamente.';
const LOGIN_FAILED = 'Não foi possível entrar para ver seus protocolos.';

export function useTicketList() {
  const loadPage = useKeyed(createTicketPages, [useCurrentCustomer()]);
  const pages = usePages(loadPage, [loadPage], { keyOf: ({ id }) => id, forCustomer: true });
  const { error, reload } = pages;
  const failedPage = error instanceof PageError ? error.page : undefined;
  const needsLogin = needsTicketLogin(error);
  const hasLoginFailed = Boolean(error) && failedPage === undefined && !needsLogin;

  const reloadsOnFocus = useRef(false);
  useEffect(() => {
    reloadsOnFocus.current = hasLoginFailed;
  }, [hasLoginFailed]);
  useFocusEffect(
    useCallback(() => {
      if (reloadsOnFocus.current) void reload();
      reloadsOnFocus.current = false;
    }, [reload]),
  );
  useEffect(() => events.on(TICKET_CREATED_LATE_EVENT, () => void reload()), [reload]);

  const hasLoadFailed = hasLoginFailed || failedPage === 0;
  return {
    tickets: failedPage === 0 ? [] : pages.items,
    isLoading: pages.isLoading || pages.isReloading,
    isLoadingMore: pages.isLoadingMore,
    hasMore: !pages.isLast && !hasLoadFailed,
    needsLogin,
    loadFailure: hasLoadFailed ? (hasLoginFailed ? LOGIN_FAILED : PAGE_FAILED) : undefined,
    moreFailure: failedPage ? PAGE_FAILED : undefined,
    loadMore: pages.loadNext,
    reload,
    reloadOnNextFocus: () => void (reloadsOnFocus.current = true),
  };
}
