import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { needsTicketLogin } from '../parts/TicketLoginNeeded';
import { getOrder } from '@/services/orders/orders';
import { getLinkedOrderId, type ProtocolRecord } from '@/services/tickets/protocolRecords';
import { protocolsServices } from '@/services/tickets/protocolsServices';
import { useLoad } from '@/stores/useLoad';
import { afterPaint } from '@/utils/afterPaint';

const TICKET_FAILED =
  'Não foi possível carregar os detalhes do protocolo. Tente novamente mais tarde.';
const NO_TICKET: Partial<ProtocolRecord> = {};

/**
 * Loads a ticket and its order. Only the first load and a retry show the waiting view, and neither
 * waits for the order.
 */
export function useTicketDetails(protocol: ProtocolRecord) {
  const { id } = protocol;
  const [hasStarted, setHasStarted] = useState(false);
  const ticket = useLoad(hasStarted && (() => protocolsServices.getProtocol(id)), [id], {
    forCustomer: true,
  });
  const orderId = hasStarted && getLinkedOrderId(protocol, ticket.data);
  const order = useLoad(orderId ? () => getOrder(orderId) : null, [orderId], { forCustomer: true });
  const reload = () => Promise.all([ticket.reload(), order.reload()]);

  const [isWaiting, setIsWaiting] = useState(true);
  if (isWaiting && hasStarted && !ticket.isLoading) setIsWaiting(false);

  const isFocused = useIsFocused();
  const onFocus = useEffectEvent(() => {
    setHasStarted(true);
    if (!isWaiting) void reload();
  });
  useEffect(() => (isFocused ? afterPaint(() => onFocus()) : undefined), [isFocused]);

  return {
    ticket: ticket.data ?? NO_TICKET,
    order,
    // A ticket that failed to load is requested again when the connection returns.
    isWaiting: isWaiting || (ticket.isLoading && !ticket.data),
    needsLogin: needsTicketLogin(ticket.error),
    errorMessage: ticket.error ? TICKET_FAILED : undefined,
    reloadTicket: ticket.reload,
    retry() {
      void reload();
      setIsWaiting(true);
    },
  };
}
