/*
 * Builds the blocks that a ticket screen is put together from: a page frame with a heading, a
 * ticket's summary, an order's summary and a hook that opens an order. The components keep no
 * state; they draw their props and place the caller's extra content, passed as children, below
 * their own. Dates go through formatDate and label-value pairs through Field, so both look alike
 * in tickets and orders. Only the hook acts on the app, by navigating to another tab with a note
 * of where to return.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BorderBottom } from '../../Orders/parts/Section';
import { formatDate } from '../../Tickets/formatDate';
import { Field } from '../../Tickets/parts/cardParts';
import { Picture } from '@/components/Shared/Picture';
import { Text } from '@/components/Shared/Text';
import type { AppNavigation } from '@/navigation/params';
import type { CommerceOrder } from '@/services/orders/orderRecords';
import type { TicketResource } from '@/services/tickets/accountTickets';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';
import { fontSizes } from '@/theme/sizes';

// What the account's ticket list and ticket details have in common.

export const TitledPage = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.page}>
    <Text accessibilityRole="header" color={colors.blackGray} style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

/** The top of a ticket's card: number, date, status and subject. */
export const TicketSummary = ({ id, creationDate, slaCounting, subject }: TicketResource) => (
  <>
    <View style={styles.header}>
      <Field label="Protocolo" value={id} color={colors.primaryColor} />
      <Text color={colors.doveGray} size={fontSizes.fixed.smallText}>
        {formatDate(creationDate)}
      </Text>
    </View>
    <Field
      label="Status do Protocolo"
      value={slaCounting === true ? 'Aguardando sua Resposta' : 'Aguardando status'}
      color={colors.tango}
    />
    <Field label="Assunto" value={subject} />
    <BorderBottom />
  </>
);

/**
 * The order is Partial, so OrderSummary reads its lists with optional chaining. The id and status
 * are props of their own and aren't looked up in the order.
 */
interface OrderSummaryProps {
  order: Partial<CommerceOrder>;
  orderId?: string;
  status?: string;
  pictureSize: number;
  children?: ReactNode;
}

export function OrderSummary({ order, orderId, status, pictureSize, children }: OrderSummaryProps) {
  // The picture shows one item, so this counts the rest: three entries give 2 and the badge "+2".
  // One entry gives 0 and a missing list gives -1, and the `> 0` test below hides the badge in
  // both cases. The count comes from itemMetadata, while the picture comes from the order's own
  // items.
  const others = (order.itemMetadata?.Items?.length ?? 0) - 1;
  return (
    <View style={styles.order}>
      <View>
        <Picture uri={order.items?.[0]?.imageUrl} width={pictureSize} height={pictureSize} />
        {others > 0 && <MoreOrder quantity={others} />}
      </View>
      <View style={styles.facts}>
        <Field label="Pedido" value={orderId} />
        <Field label="Data do Pedido" value={formatDate(order.creationDate)} />
        <Field label="Status do Pedido" value={status} color={colors.tango} />
        {children}
      </View>
    </View>
  );
}

/**
 * Lies over the picture's lower left corner, so it has to stay inside the View that wraps the
 * picture.
 */
const MoreOrder = ({ quantity }: { quantity: number }) => (
  <Text color={colors.blackGray} style={styles.more}>{`+${quantity}`}</Text>
);

/** Opens an order in the orders tab; its back arrow returns to `screen` of the user tab. */
export function useOpenOrder(screen: 'myCareProtocols' | 'protocolDetails') {
  // The hook runs during render, and the function returned below is meant for press handlers. The
  // outer name in navigate picks the tab, and the nested `screen` picks the page within it.
  const navigation = useNavigation<AppNavigation>();
  return (orderId: string) =>
    navigation.navigate('myRequests', {
      screen: 'myRequestProduct',
      params: { orderId, back: { name: 'user', screen } },
    });
}

/**
 * `facts` takes the width that the picture leaves, so long values wrap instead of pushing the row
 * off the screen.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.white },
  title: {
    padding: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.alto,
    fontFamily: fonts.semibold,
    fontSize: fontSizes.fixed.subtitle,
  },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingBottom: 12,
    borderBottomWidth: 1,
    borderBottomColor: colors.alto,
  },
  order: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  facts: { flex: 1, gap: 8 },
  more: {
    position: 'absolute',
    bottom: 4,
    left: 4,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderWidth: 1,
    borderColor: colors.alto,
    borderRadius: 6,
    backgroundColor: colors.white,
    fontFamily: fonts.bold,
  },
});
