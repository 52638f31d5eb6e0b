/*
 * Keeps track of which rating window is open, whether a send is running and which record was
 * refused as too late. A submission checks the period, posts the rating, reloads the ticket and
 * then shows the success window. If the post fails, the stored ticket is looked up before the
 * failure counts. A remaining error opens the expired window or raises an alert, and after an
 * alert the form stays open for another try.
 */
import { useState } from 'react';
import { OutcomeUnknownError } from '../../createSendOnce';
import { useTicketAlert } from '../../parts/TicketLoginNeeded';
import {
  isAutomaticResolvedSubject,
  isClientFeedbackExpired,
  isFeedbackSubmitted,
} from './feedbackRules';
import { isHttpError } from '@/platform/http';
import { checkFailedWrite } from '@/services/http/checkFailedWrite';
import { isResponseLost, isTimeOut } from '@/services/http/isResponseLost';
import { sameCustomer } from '@/services/session/currentCustomer';
import type { ProtocolId, ProtocolRecord } from '@/services/tickets/protocolRecords';
import { protocolsServices } from '@/services/tickets/protocolsServices';
import { useSubmit } from '@/stores/useSubmit';

const SEND_FAILED = 'Não foi possível enviar sua avaliação. Tente novamente.';
const UNCONFIRMED = 'Não foi possível confirmar o envio da sua avaliação.';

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
  // One value instead of three flags, so two windows cannot be open together.
  const [openWindow, setOpenWindow] = useState<'rating' | 'expired' | 'success'>();
  // The record for which the back end refused a rating as too late. The next load replaces it.
  const [refusedTicket, setRefusedTicket] = useState<object>();
  const isExpired = () => ticket === refusedTicket || isClientFeedbackExpired(ticket);

  async function send(values: RatingSubmission): Promise<void> {
    try {
      // The reason goes along only with a "no", trimmed, and blanks become null. For an
      // automatically resolved subject the two attendant fields are absent, not null.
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
    } catch (error) {
      let current: ProtocolRecord | undefined;
      // The rating is stored if only the response was lost, to this request or to an earlier one.
      const isStored = async () => {
        current = await protocolsServices.getProtocol(id);
        return isFeedbackSubmitted(current);
      };
      // A lost response stays unknown only if the lookup brought no ticket. A timeout stays
      // unknown even after a lookup, since the request may still be processed later. Other errors
      // pass on unchanged, so their status can be read below.
      await checkFailedWrite(error, isStored).catch(() => {
        const isUnknown = isTimeOut(error) || (!current && isResponseLost(error));
        throw isUnknown ? new OutcomeUnknownError() : error;
      });
    }
  }

  const { submit, isSubmitting } = useSubmit(async (values: RatingSubmission) => {
    // Checked again here because the period can run out while the form is open.
    if (isExpired()) return setOpenWindow('expired');
    // Taken before the first await, so that a failure is not announced to a customer who logged in
    // meanwhile.
    const isSameCustomer = sameCustomer();
    try {
      await send(values);
      await reloadTicket();
      setOpenWindow('success');
    } catch (error) {
      // Without an HTTP response this is false or undefined, which matches neither 400 nor 404.
      const status = isHttpError(error) && error.response?.status;
      if (status === 400) {
        setRefusedTicket(ticket);
        setOpenWindow('expired');
      } else if (isSameCustomer()) {
        const text = error instanceof OutcomeUnknownError ? UNCONFIRMED : SEND_FAILED;
        alertFailure(error, status === 404 ? 'Protocolo não encontrado.' : text);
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
