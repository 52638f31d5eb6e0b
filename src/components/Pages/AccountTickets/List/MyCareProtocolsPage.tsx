/*
 * Lists the customer's support tickets, each as a card with links to the ticket and to its order.
 * The page loads the tickets, and each card then loads its own order, so tickets can show before
 * their orders arrive. Opening a ticket hands its id and order to shared stores, from which the
 * details screen reads them.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { FooterLink, IconLink } from '../../Orders/parts/IconLink';
import { cardStyles } from '../../Tickets/parts/cardParts';
import { needsTicketLogin, TicketLoginNeeded } from '../../Tickets/parts/TicketLoginNeeded';
import { OrderSummary, TicketSummary, TitledPage, useOpenOrder } from '../parts/ticketCardParts';
import { Loader } from '@/components/Shared/Loader';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { LongList } from '@/components/Shared/LongList';
import { Text } from '@/components/Shared/Text';
import { LoginNeeded } from '@/components/Shop/Login/LoginNeeded';
import { useLoginRedirect } from '@/components/Shop/Login/useLoginRedirect';
import { setDataOrder } from '@/contexts/Cart/useCartProducts';
import { setIdProtocolDetails, useLogin } from '@/contexts/Login/loginSession';
import type { AppNavigation, ScreenProps } from '@/navigation/params';
import type { CommerceOrder } from '@/services/orders/orderRecords';
import { getOrder } from '@/services/orders/orders';
import { getListTickets, type TicketResource } from '@/services/tickets/accountTickets';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';
import { fontSizes } from '@/theme/sizes';
import { getLabel } from '@/utils/orderStatusLabels';

/**
 * Reverses the service's list, so the newest come first only as long as the service returns the
 * oldest first. It is declared outside the component, which gives `useLoad` the same function at
 * each render.
 */
const newestFirst = async () => (await getListTickets()).reverse();
const keyOf = ({ id }: TicketResource) => String(id);
/**
 * Kept outside the component, like `keyOf`, so that the list receives the same function at each
 * render and has no new prop to redraw its rows for.
 */
const renderCard = ({ item }: { item: TicketResource }) => <CardResumedProtocol {...item} />;

export function MyCareProtocolsPage({ navigation }: ScreenProps<'myCareProtocols'>) {
  useLoginRedirect(navigation, 'myCareProtocols');
  const isLogged = useLogin((session) => session.isLogged);
  const { data: tickets, error, reload } = useLoad(newestFirst, [], { forCustomer: true });

  // The order of the checks matters. A customer who is logged out sees the login prompt whatever
  // the load gave. An error that calls for the ticket login must be caught before the general
  // failure, which would otherwise hide that way in. Once errors are ruled out, a missing list
  // means that it has not arrived yet, and only then can its length be read.
  function content() {
    if (!isLogged) return <LoginNeeded paramsBack="myCareProtocols" />;
    if (needsTicketLogin(error)) return <TicketLoginNeeded reload={reload} />;
    if (error) {
      return <LoadFailure text="Não foi possível carregar seus protocolos." onRetry={reload} />;
    }
    if (!tickets) return <Loader size={60} />;
    if (!tickets.length) return <Text style={styles.empty}>Você ainda não tem protocolos.</Text>;
    return (
      <LongList
        data={tickets}
        keyExtractor={keyOf}
        renderItem={renderCard}
        contentContainerStyle={styles.list}
      />
    );
  }

  return <TitledPage title="Meus Protocolos de Atendimento">{content()}</TitledPage>;
}

function CardResumedProtocol(ticket: TicketResource) {
  const { id, orderId } = ticket;
  // Taken from the context because `renderCard` passes on nothing but the ticket.
  const navigation = useNavigation<AppNavigation<'myCareProtocols'>>();
  const openOrder = useOpenOrder('myCareProtocols');
  // A ticket without an order id gets a null loader, so no order is requested for it. The others
  // load one order per card: eight mounted cards with orders start eight loads.
  const { data } = useLoad(orderId ? () => getOrder(orderId) : null, [orderId]);
  // Empty while there is no data, so the ticket's own details need not wait for the order.
  const order: Partial<CommerceOrder> = data ?? {};

  function openDetails(): void {
    // Both stores are filled before `navigate`, because the details screen reads the id and the
    // order from them and gets no route parameters. An order that is still loading goes over as an
    // empty object.
    setIdProtocolDetails(String(id));
    setDataOrder(order);
    navigation.navigate('protocolDetails');
  }

  return (
    <View style={styles.row}>
      <View style={[cardStyles.card, styles.card]}>
        <TicketSummary {...ticket} />
        <OrderSummary
          order={order}
          orderId={orderId}
          status={getLabel(order.status)}
          pictureSize={120}
        >
          {orderId ? (
            <IconLink
              text="Detalhes do Pedido"
              icon={{ set: 'feather', name: 'arrow-right' }}
              onPress={() => openOrder(orderId)}
            />
          ) : null}
        </OrderSummary>
        <View>
          <View style={cardStyles.divider} />
          <FooterLink text="Detalhes do Protocolo" onPress={openDetails} />
        </View>
      </View>
    </View>
  );
}

/**
 * The gap between cards is padding at the top of each row, so the first card also stands 16 below
 * the title.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingBottom: 16 },
  row: { paddingTop: 16 },
  card: { paddingBottom: 0 },
  empty: {
    padding: 32,
    color: colors.tundora,
    fontSize: fontSizes.fixed.subtitle,
    textAlign: 'center',
  },
});
