import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { useStore } from 'zustand';
import { openLoginForOrders } from '../openLoginForOrders';
import { createOrderPages, isBusy, newestFirst } from './orderPages';
import { markForReading } from './useCardOrder';
import type { LongListHandle, LongListProps } from '@/components/Shared/LongList';
import { handleRequestError } from '@/components/Shared/messages';
import { handleLogout } from '@/contexts/Login/handleLogout';
import { useLogin } from '@/contexts/Login/loginSession';
import type { AppNavigation } from '@/navigation/params';
import { isHttpError } from '@/platform/http';
import { CustomerLeftError } from '@/services/http/customerRequest';
import type { OrderListEntry } from '@/services/orders/orderRecords';
import { printError } from '@/utils/printError';

async function reportFailure(error: unknown): Promise<void> {
  if (error instanceof CustomerLeftError) return;
  printError('Erro ao buscar pedidos:', error);
  if (isHttpError(error) && error.response?.status === 401) {
    await handleLogout(false);
    openLoginForOrders();
  } else {
    handleRequestError('Erro ao buscar pedidos. Tente novamente.');
  }
}

/** Loads page 1 at every focus, except on the way back from an order's details. */
export function useOrderList() {
  const navigation = useNavigation<AppNavigation<'myRequestsList'>>();
  const userLogin = useLogin((session) => session.userLogin);
  const userToken = useLogin((session) => session.userToken);
  const store = useMemo(() => createOrderPages(userLogin), [userLogin]);
  const pages = useStore(store);

  const list = useRef<LongListHandle>(null);
  const savedOffset = useRef(0);
  const isReturningFromDetails = useRef(false);

  useFocusEffect(
    useCallback(() => {
      if (!userLogin || !userToken) return;
      const keepsList = isReturningFromDetails.current && store.getState().items.length > 0;
      isReturningFromDetails.current = false;
      if (!keepsList) void store.getState().reload();

      const offset = keepsList ? savedOffset.current : 0;
      const scroll = () => list.current?.scrollToOffset({ offset, animated: false });
      scroll();
      // A phone may attach the screen's views only in the next frame.
      const frame = requestAnimationFrame(scroll);
      return () => {
        cancelAnimationFrame(frame);
        const { name, params } = navigation.getState().routes.at(-1)!;
        isReturningFromDetails.current = name === 'myRequestProduct';
        const isOpened = ({ orderId }: OrderListEntry) => orderId === Object(params).orderId;
        // The details can change the order.
        store.getState().items.filter(isOpened).forEach(markForReading);
      };
    }, [navigation, store, userLogin, userToken]),
  );

  // A customer who leaves the details for another tab may come back with a new order.
  useEffect(
    () =>
      navigation.getParent()?.addListener('blur', () => {
        isReturningFromDetails.current = false;
      }),
    [navigation],
  );

  useEffect(() => {
    if (pages.error) void reportFailure(pages.error);
  }, [pages.error]);

  const handleOrdersScroll: LongListProps<unknown>['onScroll'] = ({ nativeEvent }) => {
    if (navigation.isFocused()) savedOffset.current = nativeEvent.contentOffset.y;
  };

  return {
    list,
    handleOrdersScroll,
    orders: useMemo(() => newestFirst(pages.items), [pages.items]),
    isEmpty: pages.isLast && !isBusy(pages),
    hasFailed: Boolean(pages.error),
    isLoadingMore: pages.isLoadingMore,
    hasMore: !pages.isLast && !isBusy(pages),
    loadMore: pages.loadNext,
    retry: pages.retry,
  };
}
