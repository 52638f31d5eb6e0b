import { StyleSheet, View } from 'react-native';
import { OrderRow, OrderRowSkeleton } from './parts/OrderRow';
import { RateAppModal } from './parts/RateAppModal';
import { useOrderList } from './useOrderList';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { useSmartlookTracking } from '@/analytics/sessionRecording';
import { EmptyPage } from '@/components/Shared/EmptyPage';
import { Loader } from '@/components/Shared/Loader';
import { LongList } from '@/components/Shared/LongList';
import { NorvButton } from '@/components/Shared/NorvButton';
import { LoginNeeded } from '@/components/Shop/Login/LoginNeeded';
import { useLoginRedirect } from '@/components/Shop/Login/useLoginRedirect';
import { checkLogin } from '@/contexts/Login/checkLogin';
import { useLogin } from '@/contexts/Login/loginSession';
import type { ScreenProps } from '@/navigation/params';
import type { OrderListEntry } from '@/services/orders/orderRecords';
import { colors } from '@/theme/colors';

const FAILED = 'Não foi possível carregar seus pedidos.';

const keyOf = ({ orderId }: OrderListEntry) => orderId;
const renderRow = ({ item }: { item: OrderListEntry }) => <OrderRow item={item} />;

export function MyRequestsPage({ navigation }: ScreenProps<'myRequestsList'>) {
  useLoginRedirect(navigation, 'myRequestsList');
  useSmartlookTracking('myRequestsList');
  return (
    <View style={styles.page}>
      <MyOrders />
      <RateAppModal />
    </View>
  );
}

function MyOrders() {
  const { list, orders, handleOrdersScroll, ...state } = useOrderList();
  const isGuest = useLogin(({ userToken, isLogged }) => !userToken && !isLogged);
  const hasLoginCheckFailed = useLogin(
    ({ userToken, userLogin, isLoading }) => userToken !== '' && !userLogin && !isLoading,
  );

  if (isGuest) return <LoginNeeded paramsBack="myRequestsList" />;
  if (hasLoginCheckFailed) return <LoadFailure text={FAILED} onRetry={checkLogin} />;
  if (!orders.length && state.hasFailed) {
    return <LoadFailure text={FAILED} onRetry={state.retry} />;
  }
  if (!orders.length && state.isEmpty) {
    return (
      <View style={styles.empty}>
        <EmptyPage icon="note-text-outline" text="Sem compras recentes!" />
      </View>
    );
  }
  if (!orders.length) {
    return (
      <View role="progressbar" aria-label="Carregando pedidos" style={styles.rows}>
        <OrderRowSkeleton />
        <OrderRowSkeleton />
        <OrderRowSkeleton />
      </View>
    );
  }
  return (
    <LongList
      ref={list}
      testID="order-list"
      data={orders}
      keyExtractor={keyOf}
      renderItem={renderRow}
      onScroll={handleOrdersScroll}
      contentContainerStyle={styles.rows}
      ListFooterComponent={
        <>
          {state.hasMore && (
            <NorvButton variant="listEnd" onPress={state.loadMore}>
              Ver mais
            </NorvButton>
          )}
          {state.isLoadingMore && (
            <View style={styles.loadingMore}>
              <Loader />
            </View>
          )}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: colors.white },
  empty: { alignItems: 'center', paddingTop: 32 },
  rows: { paddingHorizontal: 12, paddingTop: 8, paddingBottom: 32 },
  // As high as the button that it replaces, so that the list doesn't move.
  loadingMore: { height: 87 },
});
