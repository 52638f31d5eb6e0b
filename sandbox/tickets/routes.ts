/*
 * Serves customers their own tickets: the list, one ticket, an attached file, and the posting of
 * answers and ratings. A middleware first refuses requests whose token has no session, then the
 * handlers search only the tickets owned by that session's customer, so another customer's ticket
 * gives the same 404 as one that doesn't exist. Answers and ratings change the shared state in
 * place, and an answer also plans an automatic reply through autoplay.
 */
import { type Context, Hono } from 'hono';
import type { Autoplay } from '../autoplay.ts';
import type { NotificationsState } from '../notifications/state.ts';
import { answerTicket, setTicketStatus } from './attendant.ts';
import { areUploads, clientMessage, fullRecord, isRatingOver, listEntry } from './records.ts';
import type { TicketsState } from './state.ts';

type State = TicketsState & NotificationsState & { autoplay: Autoplay };

const REPLY_AFTER_MS = 15_000;
const REPLY = 'Obrigada pelo retorno! Encaminhei as informações para a equipe responsável.';
const NOT_FOUND = { message: 'Protocolo não encontrado' };

/** The routes of the ticket back end that need its own token. */
export function ticketRoutes(state: State): Hono {
  /** The answer route takes the bare token, all others "Bearer " and the token. */
  function customerOf(c: Context): string | undefined {
    const header = c.req.header('authorization') ?? '';
    const token = c.req.path.endsWith('/send-answer') ? header : /^Bearer (.+)/.exec(header)?.[1];
    return state.ticketSessions.userOf(token ?? '');
  }
  const ownTickets = (c: Context) => state.tickets.filter(({ owner }) => owner === customerOf(c));
  // Ids are compared as text because the path gives a string while a JSON body may hold a number.
  const ownTicket = (c: Context, id: unknown) =>
    ownTickets(c).find((ticket) => String(ticket.id) === String(id));

  return new Hono()
    .use(async (c, next) => (customerOf(c) ? next() : c.json({ message: 'Unauthorized' }, 401)))
    .get('/tickets/', (c) => {
      // Pages count from zero: page 1 with a size of 10 holds the entries at positions 10 to 19.
      const number = Number(c.req.query('page') ?? 0);
      const size = Number(c.req.query('per_page') ?? 10);
      // The filters return new arrays, so sorting and reversing here leave the order of
      // state.tickets alone. The id settles equal creation dates.
      const all = ownTickets(c)
        .filter(({ businessType }) => businessType === c.req.query('business_type'))
        .sort((a, b) => a.createdAt.localeCompare(b.createdAt) || a.id - b.id);
      if (c.req.query('sort') === 'created_date,desc') all.reverse();
      const entries = all.slice(number * size, (number + 1) * size).map(listEntry);
      // Spreading a length of 0 adds nothing, so an empty page has no _embedded at all. With 25
      // tickets and a size of 10, totalPages is 3.
      return c.json({
        ...(entries.length && { _embedded: { ticketFaleConoscoPageableResourceList: entries } }),
        page: { size, number, totalElements: all.length, totalPages: Math.ceil(all.length / size) },
      });
    })
    .get('/tickets/:id', (c) => {
      const ticket = ownTicket(c, c.req.param('id'));
      return ticket ? c.json(fullRecord(ticket)) : c.json(NOT_FOUND, 404);
    })
    .get('/files/:key{.+}', (c) => {
      const key = c.req.param('key');
      // A key is served only if a message in one of the customer's tickets lists it; being in
      // ticketFiles is not enough.
      const isOwn = ownTickets(c)
        .flatMap(({ messages }) => messages)
        .some(({ attachments }) => attachments?.some((file) => file.key === key));
      const content = isOwn && state.ticketFiles.get(key);
      return content ? c.json({ content }) : c.json({ message: 'Arquivo não encontrado' }, 404);
    })
    .post('/tickets/send-answer', async (c) => {
      const { ticketId, message, attachments } = await c.req.json();
      const ticket = ownTicket(c, ticketId);
      if (!ticket) return c.json(NOT_FOUND, 404);
      if (ticket.status === 'CLOSED') return c.json({ message: 'Protocolo fechado' }, 400);
      // The list of attachments must be there even when it is empty; the message may be left out
      // only if there is a file.
      if (!areUploads(attachments) || (!message && !attachments.length)) {
        return c.json({ message: 'Dados inválidos' }, 400);
      }
      ticket.messages.push(clientMessage(state, ticket.id, message, attachments));
      setTicketStatus(state, ticket.id, 'AWAITING_ATTENDANT_ANSWER');
      state.autoplay.after(REPLY_AFTER_MS, () => {
        // Looks at the ticket when the delay is over, not when it was planned, so an attendant's
        // message that came in between suppresses the reply.
        if (ticket.messages.at(-1)?.agent === 'CLIENT') answerTicket(state, ticket.id, REPLY);
      });
      return c.json({ message: { key: 'ticket.answered' } });
    })
    .post('/tickets/send-client-feedback-from-fale-conosco', async (c) => {
      const body = await c.req.json();
      const ticket = ownTicket(c, body.ticket_id);
      if (!ticket) return c.json(NOT_FOUND, 404);
      if (isRatingOver(ticket)) return c.json({ message: 'Prazo de avaliação expirado' }, 400);
      // The default of 0 is for automatic tickets, which need no score; on any other ticket it
      // fails the 1 to 5 check and gives a 422.
      const { was_issue_solved, attendant_score = 0 } = body;
      const isValid =
        ['CLOSED', 'RESOLVED'].includes(ticket.status) &&
        typeof was_issue_solved === 'boolean' &&
        (ticket.isAutomatic || [1, 2, 3, 4, 5].includes(attendant_score));
      if (!isValid) return c.json({ message: 'Avaliação inválida' }, 422);
      // A new rating replaces the earlier one as a whole.
      ticket.feedback = {
        was_issue_solved,
        issue_solved_comment: body.issue_solved_comment ?? null,
        attendant_score,
        attendant_comment: body.attendant_comment ?? null,
      };
      return c.json({ message: { key: 'ticket.rated' } });
    });
}
