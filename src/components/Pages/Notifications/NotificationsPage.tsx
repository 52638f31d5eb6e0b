/*
 * Renders the inbox screen from what `useInbox` returns: a skeleton during the first load, the
 * rows in their two sections, or a notice when both lists are empty. A tap goes from a row to
 * `inboxActions`, which marks entries in the notifications store and navigates. The page holds no
 * state of its own, so a row looks read only once the store has changed and `useInbox` has built
 * new rows.
 */
import { useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { markOrderRead, openAllOrders, openOrder, openTicket } from './inboxActions';
import type { ProtocolInboxRow } from './inboxRows';
import { InboxNotice, SectionHeader } from './parts/InboxSections';
import { NotificationItem } from './parts/NotificationItem';
import { OrderNotificationItem } from './parts/OrderNotificationItem';
import { OrderNotificationSkeleton } from './parts/OrderNotificationSkeleton';
import { useInbox } from './useInbox';
import { RefreshableScroll } from '@/components/Shared/RefreshableScroll';
import { WhenLoggedOut } from '@/components/Shop/Login/WhenLoggedOut';
import type { ScreenProps } from '@/navigation/params';
import { colors } from '@/theme/colors';

/** The inbox: notifications about orders, then those about tickets. */
export function NotificationsPage({ navigation }: ScreenProps<'Notifications'>) {
  const inbox = useInbox();
  const { orders, tickets } = inbox;
  // One function serves all ticket rows, since each row passes itself back. It has to keep its
  // identity between renders, or the `memo` around `NotificationItem` would skip nothing.
  const onTicket = useCallback(
    (row: ProtocolInboxRow) => openTicket(navigation, row),
    [navigation],
  );

  // Used in two places below. While `isKnown` is false both lists are empty, so the notice branch
  // is reached and wraps this element in `WhenLoggedOut`.
  const notice = <InboxNotice hasFailed={inbox.hasFailed} onRetry={inbox.reload} />;
  const content = (
    <>
      {orders.length > 0 && (
        <SectionHeader title="Pedidos" onSeeAll={() => openAllOrders(navigation)} />
      )}
      {orders.map((entry) => (
        <OrderNotificationItem
          key={entry.id}
          entry={entry}
          onMarkAsRead={() => void markOrderRead(entry)}
          onPress={() => openOrder(navigation, entry)}
        />
      ))}
      {tickets.length > 0 && (
        <SectionHeader title="Protocolos" onSeeAll={() => navigation.navigate('Protocols')} />
      )}
      {tickets.map((row) => (
        <NotificationItem key={row.key} row={row} onPress={onTicket} />
      ))}
      {!orders.length &&
        !tickets.length &&
        (inbox.isKnown ? notice : <WhenLoggedOut>{notice}</WhenLoggedOut>)}
    </>
  );

  return (
    <View style={styles.page}>
      <RefreshableScroll refreshing={inbox.isRefreshing} onRefresh={inbox.refresh}>
        {inbox.showsSkeleton ? <Skeleton /> : content}
      </RefreshableScroll>
    </View>
  );
}

/**
 * The header gets no `onSeeAll`, so no link shows during loading. `accessible` groups the three
 * placeholders into one element for a screen reader.
 */
const Skeleton = () => (
  <>
    <SectionHeader title="Pedidos" />
    <View accessible role="progressbar" aria-label="Carregando notificações">
      <OrderNotificationSkeleton />
      <OrderNotificationSkeleton />
      <OrderNotificationSkeleton />
    </View>
  </>
);

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.white } });
