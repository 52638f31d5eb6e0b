import { useRef } from 'react';
import { createSendOnce } from '../../Tickets/createSendOnce';
import {
  type Answer,
  countSent,
  type SentAnswer,
  withSent,
} from '../../Tickets/Messages/messageRows';
import { getTicket, postAnswerCall, type TicketResource } from '@/services/tickets/accountTickets';

/** Sends an answer. It is not sent twice when the customer tries again after a lost response. */
export function useSendAnswer(ticket: TicketResource) {
  const { sendOnce, forgetSent } = useRef(createSendOnce<Answer, boolean, number>()).current;
  /** The thread may not show them yet. */
  const sent = useRef<SentAnswer[]>([]);
  const countIn = ({ marketplaceGenericMessages = [] }: TicketResource, answer: Answer) =>
    countSent(withSent(marketplaceGenericMessages, sent.current), answer);

  return async (message: string): Promise<void> => {
    const answer = { message, attachments: [] };
    await sendOnce(
      answer,
      countIn(ticket, answer),
      () => postAnswerCall(ticket.id, message).then(() => true),
      async (before) => countIn(await getTicket(ticket.id), answer) > before || undefined,
    );
    for (const { content, before } of forgetSent()) {
      sent.current.push({ message: { agent: 'CLIENT', ...content }, before });
    }
  };
}
