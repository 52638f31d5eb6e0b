/*
 * Shows one support ticket with its rating, its linked order and the windows for rating it.
 * `useTicketDetails` supplies the ticket, the order and the loading state, and its `reloadTicket`
 * is handed to `useRating`. Login, failure and waiting each replace the whole page, and the boxes
 * are drawn when none of them applies.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { AttachmentPreview } from '../attachments/AttachmentPreview';
import { useAttachmentPreview } from '../attachments/useAttachmentPreview';
import { cardStyles } from '../parts/cardParts';
import { Loading } from '../parts/Loading';
import { TicketLoginNeeded } from '../parts/TicketLoginNeeded';
import { Box } from './parts/Box';
import { OrderBoxes } from './parts/OrderBoxes';
import { RatingBox } from './parts/RatingBox';
import { TicketBox } from './parts/TicketBox';
import { isFeedbackSubmitted } from './rating/feedbackRules';
import { ModalRating } from './rating/ModalRating';
import { ModalExpired, ModalSuccess } from './rating/ratingNotices';
import { useRating } from './rating/useRating';
import { useTicketDetails } from './useTicketDetails';
import { useSmartlookTracking } from '@/analytics/sessionRecording';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import type { ScreenProps } from '@/navigation/params';
import { getLinkedOrderId } from '@/services/tickets/protocolRecords';

type Props = ScreenProps<'ProtocolDetails'>;

/** The key starts the page over when the open route is given another ticket. */
export function ProtocolDetails(props: Props) {
  useSmartlookTracking('ProtocolDetails');
  return <Details key={props.route.params.protocol.id} {...props} />;
}

/**
 * All hooks run before the early returns below, since React needs them called in the same order on
 * every render.
 */
function Details({ navigation, route }: Props) {
  const { protocol } = route.params;
  const details = useTicketDetails(protocol);
  // `ticket` may not have an id yet, in which case the route's `protocol.id` is used for the
  // rating.
  const { ticket, order, errorMessage, retry } = details;
  // An id from a browser address is text, whichever type the back end uses.
  const rating = useRating(ticket.id ?? protocol.id, ticket, details.reloadTicket);
  // The hook's result is split: `preview` feeds the `AttachmentPreview` at the end, and the
  // remaining members go to `TicketBox` as `opener`.
  const { preview, ...opener } = useAttachmentPreview('Não foi possível carregar o arquivo.');

  // The order of the checks matters. Login comes first because it takes precedence over an error
  // message, and an error is tested before waiting so that it isn't hidden behind the loader.
  // `retry` serves both the login and the error page.
  if (details.needsLogin) return <TicketLoginNeeded reload={retry} />;
  if (errorMessage) {
    return (
      <View style={[cardStyles.page, styles.content]}>
        <Box title="Erro">
          <LoadFailure text={errorMessage} onRetry={retry} />
        </Box>
      </View>
    );
  }
  if (details.isWaiting) return <Loading title="Carregando protocolo" />;

  // The rating box needs submitted feedback, and the order boxes need an order id linked to the
  // ticket. `openWindow` holds a single value, so at most one of the three rating windows is open.
  // They and the preview stand outside the `ScrollView` and don't take part in its layout or gaps.
  return (
    <>
      <ScrollView style={cardStyles.page} contentContainerStyle={styles.content}>
        <TicketBox
          ticket={ticket}
          opener={opener}
          onOpenMessages={() => navigation.navigate('ProtocolChat', { protocol })}
          onRate={rating.openModal}
        />
        {isFeedbackSubmitted(ticket) && <RatingBox ticket={ticket} />}
        {getLinkedOrderId(ticket) !== undefined && <OrderBoxes {...order} />}
      </ScrollView>
      <AttachmentPreview {...preview} />
      <ModalRating
        isOpen={rating.openWindow === 'rating'}
        ticket={ticket}
        loading={rating.isSending}
        onSubmit={rating.handleSubmitRating}
        handleClose={rating.close}
      />
      <ModalExpired isOpen={rating.openWindow === 'expired'} handleClose={rating.close} />
      <ModalSuccess isOpen={rating.openWindow === 'success'} handleClose={rating.close} />
    </>
  );
}

const styles = StyleSheet.create({ content: { gap: 16, padding: 16 } });
