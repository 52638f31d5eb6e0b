import { Sessions } from '../identity/sessions.ts';
import { sampleFiles, sampleTickets } from './data/tickets.ts';

export interface TicketMessage {
  agent: 'CLIENT' | 'ATTENDANT';
  date: string;
  message: string | null;
  attachments: { name: string; key: string }[] | null;
}

export interface Ticket {
  id: number;
  /** The e-mail of the customer who can read it, in lower case. */
  owner: string;
  businessType: string;
  status: string;
  subject: string[];
  orderId: string | null;
  createdAt: string;
  closedAt?: string;
  messages: TicketMessage[];
  /** The rating asks only whether the issue was solved. */
  isAutomatic?: boolean;
  feedback?: {
    was_issue_solved: boolean;
    issue_solved_comment: string | null;
    attendant_score: number;
    attendant_comment: string | null;
  };
}

export function createTicketsState() {
  const ticketSessions = new Sessions();
  ticketSessions.life = 1;
  return {
    tickets: sampleTickets(),
    nextTicketId: 123,
    /** Base64 content by key. */
    ticketFiles: sampleFiles(),
    /** The ticket back end's own tokens. `expire()` makes all of them stale. */
    ticketSessions,
    /** The e-mail that is notified of a ticket's status changes, by ticket id. */
    followedTickets: new Map<string, string>(),
    /** The portal's attending hours. */
    isInAttendingTime: true,
  };
}

export type TicketsState = ReturnType<typeof createTicketsState>;
