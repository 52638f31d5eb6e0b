/*
 * Confirms that a ticket has been opened and lets the customer go to its details or back to the
 * list of tickets. The details are fetched only on request, and a 404 is tried again because the
 * new ticket may not be readable yet. Each outcome, the navigation as well as the alert, is
 * dropped if the customer has changed or has left this screen in the meantime.
 */
import { View } from 'react-native';
import { useTicketAlert } from '../parts/TicketLoginNeeded';
import { outcomeStyles as styles } from './outcomeStyles';
import { Icon } from '@/components/Shared/Icon';
import { NorvButton } from '@/components/Shared/NorvButton';
import { Text } from '@/components/Shared/Text';
import type { ScreenProps } from '@/navigation/params';
import { isHttpError } from '@/platform/http';
import { sameCustomer } from '@/services/session/currentCustomer';
import type { ProtocolId } from '@/services/tickets/protocolRecords';
import { protocolsServices } from '@/services/tickets/protocolsServices';
import { colors } from '@/theme/colors';
import { useSubmit } from '@/stores/useSubmit';
import { retry } from '@/utils/retry';

const { titleColor, buttonBackground, backButtonText } = colors.finishedFlow;
const FAILED = 'Não foi possível carregar os detalhes do protocolo. Tente novamente.';

/** The back end may not find a ticket that it has just created. */
const getNewProtocol = (id: ProtocolId, isWaiting: () => boolean) =>
  protocolsServices.getProtocol(id).catch((error) => {
    // Only a 404 can mean that the ticket is not there yet. Another status, or an error without a
    // response, is passed on at once.
    if (!isHttpError(error) || error.response?.status !== 404) throw error;
    // After a logout, a repetition would log in to the ticket back end again.
    const load = () => (isWaiting() ? protocolsServices.getProtocol(id) : Promise.reject(error));
    return retry(load, 3);
  });

export function FinishedFlow({ navigation, route }: ScreenProps<'FinishedFlow'>) {
  const alertFailure = useTicketAlert();
  const { submit: fetchProtocolDetails, isSubmitting } = useSubmit(async () => {
    const id = route.params?.protocol;
    // Called before the request starts, because the function it returns is used later to compare
    // the customer with the one who pressed the button.
    const isSameCustomer = sameCustomer();
    const isWaiting = () => isSameCustomer() && navigation.isFocused();
    try {
      // Thrown inside the `try`, so a missing number ends in the same alert as a failed request.
      if (!id) throw new Error('The back end gave no ticket number');
      const record = await getNewProtocol(id, isWaiting);
      // The record can carry the order under either name, and the details screen gets it as
      // `orderId`. An `order_id` of '12' alone gives '12', and neither gives ''.
      const protocol = { ...record, orderId: record.orderId || record.order_id || '' };
      // Without this check, a late response would pull the customer away from the screen they have
      // moved on to.
      if (isWaiting()) navigation.navigate('ProtocolDetails', { protocol });
    } catch (error) {
      if (isWaiting()) alertFailure(error, FAILED);
    }
  });

  return (
    <View style={styles.page}>
      <View role="alert" style={styles.message}>
        <Icon set="community" name="check-circle-outline" size={60} color={titleColor} />
        <Text color={titleColor} style={styles.title}>
          Protocolo aberto
        </Text>
      </View>
      <NorvButton
        variant="action"
        aria-label="Ver detalhes"
        height={45}
        margin={[40, 0, 20]}
        isBusy={isSubmitting}
        onPress={fetchProtocolDetails}
        style={{ backgroundColor: buttonBackground }}
      >
        {isSubmitting ? null : 'Ver detalhes'}
      </NorvButton>
      <NorvButton
        variant="action"
        isPrimary={false}
        textColor={backButtonText}
        onPress={() => navigation.popTo('Protocols')}
        style={styles.textButton}
      >
        Voltar
      </NorvButton>
    </View>
  );
}
