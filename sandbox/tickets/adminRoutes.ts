/*
 * Lets a customer list and read tickets, answer them and open new ones, in the response shapes of
 * the admin back end. It works on the same ticket list as the other ticket routes, so a change
 * made through either shows in both. Reads first resolve the token to a customer and then compare
 * that with the ticket's owner; writes go through clientMessage and, for an answer,
 * setTicketStatus.
 */
import { type Context, Hono } from 'hono';
import type { IdentityState } from '../identity/state.ts';
import type { NotificationsState } from '../notifications/state.ts';
import { findTicket, setTicketStatus } from './attendant.ts';
import { clientMessage } from './records.ts';
import type { Ticket, TicketsState } from './state.ts';

type State = TicketsState & IdentityState & NotificationsState;

const FORBIDDEN = { message: 'Token do portal ausente' };
const INVALID = { message: 'Dados inválidos' };
const NOT_FOUND = { message: 'Protocolo não encontrado' };

/**
 * slaCounting has three states: null for a new ticket, true while the customer's answer is
 * awaited, and false in every other status.
 */
const resourceOf = (ticket: Ticket) => ({
  id: ticket.id,
  creationDate: ticket.createdAt,
  subject: ticket.subject.join(', '),
  slaCounting: ticket.status === 'NEW' ? null : ticket.status === 'ANSWERED',
  orderId: ticket.orderId,
});

/** The admin back end's older routes to the same tickets. Reads need the portal's bare id token. */
export function adminTicketRoutes(state: State): Hono {
  const customerOf = (c: Context) => {
    // The whole header is the token, with no "Bearer " cut off. Sessions of the portal are tried
    // first, then those of the ticket login.
    const token = c.req.header('authorization') ?? '';
    return state.portalSessions.userOf(token) ?? state.ticketSessions.userOf(token);
  };

  return new Hono()
    .get('/tickets/0', (c) => {
      if (!customerOf(c)) return c.json(FORBIDDEN, 403);
      const own = state.tickets.filter(({ owner }) => owner === customerOf(c));
      // Without tickets the answer is an empty object that lacks _embedded, not an empty list.
      return c.json(own.length ? { _embedded: { ticketResourceList: own.map(resourceOf) } } : {});
    })
    .get('/ticket/:id', (c) => {
      if (!customerOf(c)) return c.json(FORBIDDEN, 403);
      const ticket = findTicket(state, c.req.param('id'));
      // Another customer's ticket gets the same 404 as one that doesn't exist. The message ids
      // below are positions counted from 1, so they stay the same only as long as messages are
      // added at the end.
      if (!ticket || ticket.owner !== customerOf(c)) return c.json(NOT_FOUND, 404);
      return c.json({
        ...resourceOf(ticket),
        attachments: ticket.messages[0]?.attachments?.map(({ name }) => name) ?? null,
        marketplaceGenericMessages: ticket.messages.map(({ agent, date, message }, at) => ({
          id: at + 1,
          agent,
          date,
          message,
        })),
      });
    })
    .post('/tickets/send-answer', async (c) => {
      const { ticketId, message } = await c.req.json();
      const ticket = findTicket(state, ticketId);
      if (!ticket) return c.json(NOT_FOUND, 404);
      // A closed ticket takes no more answers. The message must be a string, but an empty one
      // passes.
      if (ticket.status === 'CLOSED' || typeof message !== 'string') return c.json(INVALID, 400);
      ticket.messages.push(clientMessage(state, ticket.id, message, []));
      // This status isn't among the announced ones, so the customer gets no notification about
      // their own answer.
      setTicketStatus(state, ticket.id, 'AWAITING_ATTENDANT_ANSWER');
      return c.body(null, 201);
    })
    .post('/tickets/customerguide', async (c) => {
      const { email, orderNumber, subject, description, recaptchatoken } = await c.req.json();
      if (!email || !subject || !description || !recaptchatoken) return c.json(INVALID, 400);
      const id = state.nextTicketId++;
      // The owner is kept in lower case, as the ticket login starts its sessions with the address
      // in that form and the reads compare the two exactly.
      state.tickets.push({
        id,
        owner: String(email).toLowerCase(),
        businessType: 'B2C',
        status: 'OPEN',
        subject: [subject],
        orderId: orderNumber ?? null,
        createdAt: new Date().toISOString(),
        // The request's attachments carry no content, so none is stored.
        messages: [clientMessage(state, id, description, [])],
      });
      return c.json({ id }, 201);
    });
}
