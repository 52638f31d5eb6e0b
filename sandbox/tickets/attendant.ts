/*
 * Plays the attendant's side of a ticket: writes messages, moves the status and notifies whoever
 * follows the ticket. Status changes go through setTicketStatus, which keeps closedAt in step and
 * decides on the notification. Except for findTicket, the exported functions need the id of an
 * existing ticket and throw otherwise.
 */
import { type NotificationsState, notify } from '../notifications/state.ts';
import type { Ticket, TicketsState } from './state.ts';

// The attendant's steps. Tests call them by hand; the routes schedule them through autoplay.

type State = TicketsState & NotificationsState;

/**
 * Statuses that aren't listed change without a notification.
 */
const ANNOUNCED: Record<string, string> = {
  ANSWERED: 'Aguardando resposta do cliente',
  RESOLVED: 'Resolvido',
  CLOSED: 'Fechado',
};

/**
 * Compares as text, since ids are numbers in the state but strings in paths and bodies.
 */
export const findTicket = (state: TicketsState, id: unknown) =>
  state.tickets.find((ticket) => String(ticket.id) === String(id));

export function setTicketStatus(state: State, id: Ticket['id'], status: string): void {
  const ticket = findTicket(state, id)!;
  // Setting the same status again neither moves closedAt nor notifies twice.
  if (ticket.status === status) return;
  ticket.status = status;
  // Any status other than CLOSED clears the closing time, so a reopened ticket doesn't keep an old
  // one.
  ticket.closedAt = status === 'CLOSED' ? new Date().toISOString() : undefined;
  const follower = state.followedTickets.get(String(id));
  if (!follower || !ANNOUNCED[status]) return;
  notify(state, follower, {
    title: 'Status do protocolo atualizado',
    body: `O protocolo ${id} teve o seu status alterado para ${ANNOUNCED[status]}`,
    refId: String(id),
    data: { name: 'protocol', type: 'redirect', id: String(id) },
  });
}

function write(ticket: Ticket, message: string): void {
  const date = new Date().toISOString();
  ticket.messages.push({ agent: 'ATTENDANT', date, message, attachments: null });
}

export function answerTicket(
  state: State,
  id: Ticket['id'],
  message = 'Olá! Aqui é a Júlia, da Norv. Já estou cuidando do seu caso. Pode me contar mais detalhes?',
): void {
  const ticket = findTicket(state, id)!;
  // An answer that was scheduled before the ticket closed must not reopen it.
  if (ticket.status === 'CLOSED') return;
  write(ticket, message);
  setTicketStatus(state, id, 'ANSWERED');
}

export function closeTicket(state: State, id: Ticket['id']): void {
  write(findTicket(state, id)!, 'Concluímos o seu atendimento. A Norv agradece o contato!');
  setTicketStatus(state, id, 'CLOSED');
}
