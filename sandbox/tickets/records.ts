/*
 * Shapes stored tickets into the two JSON forms that the ticket routes answer with, and turns an
 * upload into a stored message. The routes run areUploads on the files before clientMessage writes
 * them to state.ticketFiles; the key used there is also put in the message, which is how a file is
 * later traced to its ticket.
 */
import { randomUUID } from 'node:crypto';
import type { Ticket, TicketMessage, TicketsState } from './state.ts';

const RATING_PERIOD_MS = 7 * 24 * 60 * 60 * 1000;
const MAX_FILES = 4;

/**
 * A ticket without closedAt has no deadline; a closed one is over from exactly seven days on.
 */
export const isRatingOver = ({ closedAt }: Ticket) =>
  closedAt !== undefined && Date.now() - Date.parse(closedAt) >= RATING_PERIOD_MS;

/** A ticket as an entry of a page. */
export const listEntry = (ticket: Ticket) => ({
  id: ticket.id,
  ticketStatus: ticket.status,
  subject: ticket.subject,
  creationDate: ticket.createdAt,
  orderId: ticket.orderId,
});

/**
 * Null only while the ticket is neither closed nor rated. A rated ticket without closedAt is dated
 * at the moment of the request.
 */
function clientFeedback({ closedAt, feedback, isAutomatic = false }: Ticket) {
  if (!closedAt && !feedback) return null;
  const unrated = { was_issue_solved: null, attendant_score: 0 };
  const date = closedAt ?? new Date().toISOString();
  return { date, ...(feedback ?? unrated), is_automatic_resolved_subject: isAutomatic };
}

/** The one-ticket route uses the other set of field names. */
export const fullRecord = (ticket: Ticket) => ({
  id: ticket.id,
  status: ticket.status,
  subject: ticket.subject,
  created_date: ticket.createdAt,
  order_id: ticket.orderId,
  generic_messages: ticket.messages.map(({ agent, date, message, attachments }) => ({
    sender_type: agent,
    date,
    message,
    attachments: attachments?.map(({ name, key }) => ({ name, s3_key: key })) ?? null,
  })),
  client_feedback: clientFeedback(ticket),
  is_client_feedback_expired: isRatingOver(ticket),
});

type Upload = { name: string; content: string };

/**
 * An empty list passes, but a file with empty content does not, since the pattern needs at least
 * one character.
 */
export const areUploads = (files: unknown): files is Upload[] =>
  Array.isArray(files) &&
  files.length <= MAX_FILES &&
  files.every((file) => file?.name && /^[\w+/]+=*$/.test(file.content ?? ''));

/** Stores the files and returns the customer's message. */
export function clientMessage(
  state: TicketsState,
  ticketId: number,
  message: string | undefined,
  files: Upload[],
): TicketMessage {
  const attachments = files.map(({ name, content }) => {
    // The random part keeps two files of the same name in one ticket apart.
    const key = `tickets/${ticketId}/${randomUUID().slice(0, 8)}-${name}`;
    state.ticketFiles.set(key, content);
    return { name, key };
  });
  return { agent: 'CLIENT', date: new Date().toISOString(), message: message ?? null, attachments };
}
