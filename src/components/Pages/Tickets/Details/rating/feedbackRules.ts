/*
 * Decides from a possibly incomplete ticket whether it can be rated, already was, or is past its
 * period. canBeRated leaves the period out; useRating checks that when opening the window and when
 * sending.
 */
import type { ProtocolRecord } from '@/services/tickets/protocolRecords';
import { getProtocolStatusValue } from '@/services/tickets/protocolStatus';
import { daysAgo, parseIsoDate } from '@/utils/localDays';

type Ticket = Partial<ProtocolRecord>;

const RATING_PERIOD_DAYS = 7;

/** Only a closed ticket expires by date, in calendar days. The back end can expire any ticket. */
export function isClientFeedbackExpired(ticket: Ticket): boolean {
  const feedback = ticket.client_feedback;
  if ([feedback, ticket].some((each) => each?.is_client_feedback_expired === true)) return true;
  if (getProtocolStatusValue(ticket) !== 'CLOSED') return false;
  // The feedback's date wins, and the creation date counts only if that one is missing or
  // unreadable (NaN). With 6 and 30 days the result is 6, so not expired; from 7 on it is.
  const days = [feedback?.date, ticket.created_date]
    .map((date) => daysAgo(parseIsoDate(String(date))))
    .find((count) => !Number.isNaN(count));
  return days !== undefined && days >= RATING_PERIOD_DAYS;
}

export const isAutomaticResolvedSubject = (ticket: Ticket) =>
  ticket.client_feedback?.is_automatic_resolved_subject === true;

export function isFeedbackSubmitted(ticket: Ticket): boolean {
  // A score of 0 means no rating yet.
  const { was_issue_solved, attendant_score } = ticket.client_feedback ?? {};
  return isAutomaticResolvedSubject(ticket)
    ? typeof was_issue_solved === 'boolean'
    : typeof attendant_score === 'number' && attendant_score > 0;
}

export const canBeRated = (ticket: Ticket) =>
  ['CLOSED', 'RESOLVED'].includes(getProtocolStatusValue(ticket) ?? '') &&
  !isFeedbackSubmitted(ticket);
