/*
 * Lets people log in to the ticket service, look up a customer's contact data, open a ticket and
 * follow one, all without a token. Opening a ticket stores it and then schedules the attendant's
 * answer and the closing through autoplay. Following only records an e-mail address, which
 * setTicketStatus later reads to send its notifications.
 */
import { Hono } from 'hono';
import type { Autoplay } from '../autoplay.ts';
import type { CustomersState } from '../customers/state.ts';
import type { IdentityState } from '../identity/state.ts';
import type { NotificationsState } from '../notifications/state.ts';
import { answerTicket, closeTicket, findTicket } from './attendant.ts';
import { areUploads, clientMessage } from './records.ts';
import type { TicketsState } from './state.ts';

type State = TicketsState &
  CustomersState &
  IdentityState &
  NotificationsState & { autoplay: Autoplay };

/**
 * Both delays count from the creation of the ticket, so the answer must stay the shorter one: a
 * closed ticket is no longer answered.
 */
const ANSWER_AFTER_MS = 20_000;
const CLOSE_AFTER_MS = 180_000;

/**
 * Makes formatted and bare numbers comparable: "12.345-6" becomes "123456", and a missing value
 * becomes "".
 */
const digits = (value: unknown) => String(value ?? '').replace(/\D/g, '');

/** The routes of the ticket back end that need no token. */
export function openTicketRoutes(state: State): Hono {
  /** A ticket belongs to the customer with its tax number, else to its contact e-mail. */
  function ownerOf(document: string, email: string): string {
    // The document must already be bare digits and not empty, which the validation of the route
    // ensures. An empty one would match any record that lacks either number.
    const customer = state.records.CL.find((record) =>
      [record.document, record.corporateDocument].map(digits).includes(document),
    );
    return String(customer?.email ?? email).toLowerCase();
  }

  return new Hono()
    .get('/ms-chat/is-in-attending-time', (c) => {
      const { isInAttendingTime } = state;
      const message = isInAttendingTime ? '' : 'Atendemos de segunda a sexta, das 08:00 às 18:00.';
      return c.json({ isInAttendingTime, message });
    })
    .post('/ms-ticket/v1/auth-faleconosco/login', async (c) => {
      const { username, password } = await c.req.json();
      // Trimmed and in lower case, so the session belongs to the same form of the address that
      // ownerOf stores in a ticket.
      const email = String(username).trim().toLowerCase();
      // An unknown address has no password to equal the given one, so it gets the same 401 as a
      // wrong password.
      if (!password || state.passwords.get(email) !== password) {
        return c.json({ message: 'Usuário ou senha inválidos' }, 401);
      }
      return c.json({ idToken: state.ticketSessions.start(email) });
    })
    .get('/ms-ticket/v1/tickets/faleconosco/client/vtex/:id', (c) => {
      const record = state.records.CL.find(({ id }) => id === c.req.param('id'));
      if (!record) return c.json({ message: 'Cliente não encontrado' }, 404);
      const isCompany = c.req.query('business_type') === 'B2B';
      // The business type decides which tax number is returned. The phone loses its country code,
      // and an empty result becomes null.
      return c.json({
        full_name: [record.firstName, record.lastName].filter(Boolean).join(' '),
        document: (isCompany ? record.corporateDocument : record.document) ?? null,
        email: record.email,
        phone: String(record.phone ?? '').replace('+55', '') || null,
        purchase_type: isCompany ? 'Uso próprio ' : null,
      });
    })
    .post('/ms-ticket/v1/tickets/faleconosco', async (c) => {
      const body = await c.req.json();
      const { name, email, document, subject, attachments, business_type } = body;
      // The business type picks the length of the tax number: 11 digits for B2C, 14 for B2B. Any
      // other type finds no pattern, which makes the whole check fail. The message itself isn't
      // checked.
      const isValid =
        name &&
        email &&
        { B2C: /^\d{11}$/, B2B: /^\d{14}$/ }[String(business_type)]?.test(document) &&
        Array.isArray(subject) &&
        subject.length > 0 &&
        areUploads(attachments);
      if (!isValid) return c.json({ message: 'Dados inválidos' }, 400);

      // Taken before the ticket is built, because clientMessage needs the id as well.
      const id = state.nextTicketId++;
      state.tickets.push({
        id,
        owner: ownerOf(document, email),
        businessType: business_type,
        status: 'OPEN',
        subject,
        orderId: body.order_id || null,
        createdAt: new Date().toISOString(),
        messages: [clientMessage(state, id, body.message, attachments)],
      });
      // The callbacks keep only the id and look the ticket up when they run, so they see answers
      // and status changes made in the meantime.
      state.autoplay.after(ANSWER_AFTER_MS, () => answerTicket(state, id));
      state.autoplay.after(CLOSE_AFTER_MS, () => closeTicket(state, id));
      return c.json({ message: { key: 'ticket.created', params: [String(id)] } }, 201);
    });
}

/** The admin back end's registration of a ticket for notifications. It needs no token. */
export const ticketRegistration = (state: TicketsState): Hono =>
  new Hono().post('/super-app/protocols', async (c) => {
    const { protocolId, email } = await c.req.json();
    // The id must be a string because it becomes the map key, and setTicketStatus looks followers
    // up by String(id); a number would never be found.
    if (typeof protocolId !== 'string' || !email || !findTicket(state, protocolId)) {
      return c.json({ message: 'Dados inválidos' }, 400);
    }
    // One address per ticket: a later registration replaces the earlier one.
    state.followedTickets.set(protocolId, email);
    return c.body(null, 201);
  });
