import { useState } from 'react';
import { useTicketAlert } from '../../parts/TicketLoginNeeded';
import { isAutomaticResolvedSubject, isClientFeedbackExpired } from './feedbackRules';
import { isHttpError } from '@/platform/http';
import { sameCustomer } from '@/services/session/currentCustomer';
import type { ProtocolId, ProtocolRecord } from '@/services/tickets/protocolRecords';
import { protocolsServices } from '@/services/tickets/protocolsServices';
import { useSubmit } from '@/stores/useSubmit';

const SEND_FAILED = 'Não foi possível enviar sua avaliação. Tente novamente.';

export interface RatingSubmission {
  /** 0 to 5 stars. */
  rating: number;
  comment: string;
  wasIssueSolved: boolean;
  issueSolvedComment: string;
}

/** Decides which rating window is open, and sends the rating. */
export function useRating(
  id: ProtocolId,
  ticket: Partial<ProtocolRecord>,
  reloadTicket: () => Promise<void>,
) {
  const alertFailure = useTicketAlert();
  const [openWindow, setOpenWindow] = useState<'rating' | 'expired' | 'success'>();
  // The record for which the back end refused a rating as too late. The next load replaces it.
  const [refusedTicket, setRefusedTicket] = useState<object>();
  const isExpired = () => ticket === refusedTicket || isClientFeedbackExpired(ticket);

  const { submit, isSubmitting } = useSubmit(async (values: RatingSubmission) => {
    if (isExpired()) return setOpenWindow('expired');
    const isSameCustomer = sameCustomer();
    try {
      await protocolsServices.sendFeedback({
        ticket_id: id,
        was_issue_solved: values.wasIssueSolved,
        issue_solved_comment: (!values.wasIssueSolved && values.issueSolvedComment.trim()) || null,
        channel: 'FALE_CONOSCO',
        is_final_feedback: true,
        ...(!isAutomaticResolvedSubject(ticket) && {
          attendant_score: values.rating,
          attendant_comment: values.comment.trim() || null,
        }),
      });
      await reloadTicket();
      setOpenWindow('success');
    } catch (error) {
      const status = isHttpError(error) && error.response?.status;
      if (status === 400) {
        setRefusedTicket(ticket);
        setOpenWindow('expired');
      } else if (isSameCustomer()) {
        alertFailure(error, status === 404 ? 'Protocolo não encontrado.' : SEND_FAILED);
      }
    }
  });

  return {
    openWindow,
    openModal: () => setOpenWindow(isExpired() ? 'expired' : 'rating'),
    close: () => setOpenWindow(undefined),
    handleSubmitRating: submit,
    isSending: isSubmitting,
  };
}
