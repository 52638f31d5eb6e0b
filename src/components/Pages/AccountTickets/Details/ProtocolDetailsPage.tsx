/*
 * Shows one support ticket: the order it concerns, its summary and its chat. The ticket's id comes
 * from the login session and the order from the cart store, not from route parameters, so whatever
 * opens this screen must set both first, as the ticket list does. The ticket itself is then loaded
 * by its id. Until it is there, the page shows a loader or a failure message with a way on.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { FooterLink } from '../../Orders/parts/IconLink';
import { cardStyles, Field } from '../../Tickets/parts/cardParts';
import { OrderSummary, TicketSummary, TitledPage, useOpenOrder } from '../parts/ticketCardParts';
import { CardChat } from './CardChat';
import { SensitiveView, useSmartlookTracking } from '@/analytics/sessionRecording';
import { Icon } from '@/components/Shared/Icon';
import { Loader } from '@/components/Shared/Loader';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { Text } from '@/components/Shared/Text';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { useLogin } from '@/contexts/Login/loginSession';
import type { ScreenProps } from '@/navigation/params';
import { KeyboardAwareScrollView } from '@/platform/keyboard/KeyboardAwareScrollView';
import type { CommerceOrder } from '@/services/orders/orderRecords';
import { getTicket, type TicketResource } from '@/services/tickets/accountTickets';
import { useLoad } from '@/stores/useLoad';
import { colors } from '@/theme/colors';
import { fonts } from '@/theme/fonts';

/**
 * Counted in characters: a description of 400 shows its first 150 until the customer expands it.
 */
const COLLAPSED_LENGTH = 150;

export function ProtocolDetailsPage({ navigation }: ScreenProps<'protocolDetails'>) {
  useSmartlookTracking('protocolDetails');
  // The id is empty after a logout; the list is then the only way on.
  const id = useLogin((session) => session.idProtocolDetails);
  // Without an id there is nothing to ask for, so the loader is null. The id is also the load's
  // dependency, so a different id loads a different ticket.
  const load = id ? () => getTicket(id) : null;
  const { data: ticket, isLoading, reload } = useLoad(load, [id], { forCustomer: true });

  // The loader depends on `isLoading` alone and the cards on `ticket` alone; the failure needs
  // both to be missing. Its button repeats the load when there is an id. Otherwise a reload could
  // bring nothing, so it returns to the ticket list, and `popTo` goes back to a list already in
  // the stack without pushing a second one.
  return (
    <SensitiveView style={cardStyles.page}>
      <TitledPage title="Detalhes do Protocolo de Atendimento">
        {isLoading && <Loader size={60} />}
        {!isLoading && !ticket && (
          <LoadFailure
            text="Não foi possível carregar o protocolo."
            onRetry={id ? reload : () => navigation.popTo('myCareProtocols')}
          />
        )}
        {ticket && (
          <KeyboardAwareScrollView
            bottomOffset={24}
            showsVerticalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={cardStyles.list}
          >
            <CardOrder />
            <CardResumedProtocol {...ticket} />
            <CardChat chat={ticket} />
          </KeyboardAwareScrollView>
        )}
      </TitledPage>
    </SensitiveView>
  );
}

function CardOrder() {
  // The ticket list stores this order just before it opens the screen. It may be an empty object,
  // when the ticket has no order or the order had not loaded yet, hence `Partial`. With no
  // `orderId` the footer link is left out, as it would have nothing to open.
  const order: Partial<CommerceOrder> = useCartProducts((cart) => cart.dataOrder);
  const { orderId } = order;
  const openOrder = useOpenOrder('protocolDetails');
  return (
    <View style={cardStyles.card}>
      <OrderSummary order={order} orderId={orderId} status={order.status} pictureSize={115} />
      {orderId && (
        <View style={styles.footer}>
          <View style={cardStyles.divider} />
          <FooterLink text="Detalhes do Pedido" onPress={() => openOrder(orderId)} />
        </View>
      )}
    </View>
  );
}

/** The back end's form of `attachments` is not fixed: a text, a record with a name, or a list. */
const attachmentsText = (attachments: unknown) =>
  [attachments]
    .flat()
    .map((each) => (typeof each === 'string' ? each : (each as { name?: string })?.name))
    .filter(Boolean)
    .join(', ');

function CardResumedProtocol(ticket: TicketResource) {
  const [isExpanded, setIsExpanded] = useState(false);
  // The first message of the thread serves as the description, so the same text also appears in
  // the chat below. A ticket without messages gives an empty text, which shows no link to expand
  // it.
  const description = ticket.marketplaceGenericMessages?.[0]?.message ?? '';
  // All forms end as one text: `'a.jpg'` and `{ name: 'a.jpg' }` both give `a.jpg`, and a list of
  // `'a.jpg'` and `{ name: 'b.jpg' }` gives `a.jpg, b.jpg`. Missing values and records without a
  // name drop out, so a ticket without attachments gives an empty text and no paperclip is drawn.
  const attachments = attachmentsText(ticket.attachments);
  return (
    <View style={cardStyles.card}>
      <TicketSummary {...ticket} />
      <Field
        label="Descrição"
        value={isExpanded ? description : description.slice(0, COLLAPSED_LENGTH)}
      >
        {description.length >= COLLAPSED_LENGTH && (
          <Text onPress={() => setIsExpanded(!isExpanded)} style={styles.link}>
            {isExpanded ? 'Ver menos' : 'Ver mais'}
          </Text>
        )}
      </Field>
      <Field label="Anexo">
        {attachments !== '' && (
          <View style={styles.attachments}>
            <Text style={styles.link}>{attachments}</Text>
            <Icon set="feather" name="paperclip" size={15} color={colors.primaryColorDark} />
          </View>
        )}
      </Field>
    </View>
  );
}

/**
 * `flexShrink` lets a long list of file names wrap within the row, where it would otherwise push
 * the paperclip out.
 */
const styles = StyleSheet.create({
  footer: { marginBottom: -16 },
  attachments: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  link: {
    flexShrink: 1,
    paddingVertical: 4,
    color: colors.primaryColorDark,
    fontFamily: fonts.semibold,
    textDecorationLine: 'underline',
  },
});
