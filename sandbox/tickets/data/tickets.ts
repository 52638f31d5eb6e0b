/*
 * Builds the tickets that a sandbox starts with, and the files attached to them. Short rows hold
 * what differs between tickets, and ticketOf expands each into a full ticket with a first message
 * and usually a reply. Dates are counted back from the moment of the call, so the tickets keep
 * their age whenever the sandbox starts. Ids follow from the position of a row, and the comments
 * and file keys here name those ids.
 */
import { customers } from '../../customers/data/customers.ts';
import { pdfOf } from '../../orders/invoicePdf.ts';
import type { Ticket, TicketMessage } from '../state.ts';
import { PHOTO } from './photo.ts';

const DAY = 24 * 60 * 60 * 1000;
/**
 * Takes fractions too: ago(1.8) is a little over 43 hours back, which orders messages within a
 * day.
 */
const ago = (days: number) => new Date(Date.now() - days * DAY).toISOString();

/**
 * The message of ticket 113 and sampleFiles share these two objects, so an attachment's key finds
 * its content.
 */
const PHOTO_FILE = { name: 'produto.jpg', key: 'tickets/113/produto.jpg' };
const PDF_FILE = { name: 'postagem.pdf', key: 'tickets/113/autorização de postagem.pdf' };

export const sampleFiles = () =>
  new Map([
    [PHOTO_FILE.key, PHOTO],
    [
      PDF_FILE.key,
      pdfOf(['Autorização de postagem', '', 'Protocolo 113', 'Código 2048 5512']).toString(
        'base64',
      ),
    ],
  ]);

/**
 * The last element overrides any field that ticketOf would set, including the whole message list.
 */
type Row = [daysAgo: number, status: string, subject: string, text: string, rest?: Partial<Ticket>];

function message(
  agent: TicketMessage['agent'],
  daysAgo: number,
  text: string | null,
  attachments: TicketMessage['attachments'] = null,
): TicketMessage {
  // Null attachments are the default; a message that needs an empty list has to pass one.
  return { agent, date: ago(daysAgo), message: text, attachments };
}

/**
 * Every call of sampleTickets uses this same object, so a change to it in one state would show in
 * the others.
 */
const RATED = {
  was_issue_solved: true,
  issue_solved_comment: null,
  attendant_score: 5,
  attendant_comment: 'Atendimento rápido.',
};

/** Oldest first; the ids start at 101. */
const history = (): Row[] => [
  // 101 is rated, and the rating period of 102 is over.
  [280, 'CLOSED', 'Nota Fiscal', 'Não recebi a nota.', { closedAt: ago(278), feedback: RATED }],
  [190, 'CLOSED', 'Pedido', 'Meu Pix foi recusado.', { closedAt: ago(188) }],
  [110, 'AWAITING_REFUND', 'Cancelamento', 'Quero cancelar.', { orderId: 'v90000002nrvs-01' }],
  [60, 'IN_ANALYSIS', 'Norv Club', 'Meus pontos não apareceram.'],
  [40, 'AWAITING_FISCAL', 'Nota Fiscal', 'O endereço da nota está errado.'],
  [30, 'AWAITING_FINANCIAL', 'Pedido', 'A cobrança veio em dobro.'],
  [20, 'AWAITING_CLIENT_POST', 'Troca', 'Quero outra cor.', { subject: ['Garantia', 'Troca'] }],
  // 108, 109 and 110 can be rated; 109 asks only whether the issue was solved.
  [12, 'RESOLVED', 'Cadastro', 'Preciso corrigir meu sobrenome.'],
  [
    6,
    'CLOSED',
    'Entrega/Rastreio',
    'Onde está meu pedido?',
    { closedAt: ago(2), isAutomatic: true },
  ],
  [5, 'CLOSED', 'Suporte Técnico', 'O Wi-Fi cai toda hora.', { closedAt: ago(1) }],
  [4, 'AWAITING_ATTENDANT_ANSWER', 'Pedido', 'Posso mudar o endereço de entrega?'],
  [3, 'NEW', 'Entrega/Rastreio', '', { orderId: 'v90000009nrvs-01' }],
  [
    2,
    'ANSWERED',
    'Garantia',
    '',
    {
      orderId: 'v90000000nrvs-01',
      messages: [
        message('CLIENT', 2, 'A tela do notebook pisca quando abro a tampa.', [PHOTO_FILE]),
        message('ATTENDANT', 1.8, 'Olá, Bruno! Isso também acontece com o carregador ligado?'),
        message('CLIENT', 1.5, 'Sim, com e sem o carregador.', []),
        message('ATTENDANT', 1, 'Vamos consertar pela garantia. Segue a autorização.', [PDF_FILE]),
      ],
    },
  ],
];

function ticketOf(id: number, [daysAgo, status, subject, text, rest]: Row): Ticket {
  // Half a day after the ticket: for the row of 12 days ago, the reply is 11.5 days old. No row
  // may therefore be younger than half a day, or its reply would lie in the future.
  const reply = message('ATTENDANT', daysAgo - 0.5, 'Olá! Recebemos a sua solicitação.');
  // A new ticket has no reply yet, and an empty text becomes null. The rest is spread last so that
  // it wins: ticket 107 gets two subjects instead of "Troca", and 113 replaces both generated
  // messages with its own four.
  return {
    id,
    owner: customers.manyOrders.email,
    businessType: 'B2C',
    status,
    subject: [subject],
    orderId: null,
    createdAt: ago(daysAgo),
    messages: [message('CLIENT', daysAgo, text || null), ...(status === 'NEW' ? [] : [reply])],
    ...rest,
  };
}

/** The customer with many orders has 13 tickets, and the company has one. */
export function sampleTickets(): Ticket[] {
  // Passed as the rest of a row, so it replaces the default owner and business type.
  const company = { owner: customers.company.email, businessType: 'B2B' };
  const rows: Row[] = [...history(), [7, 'OPEN', 'Cadastro', 'Mudamos de endereço.', company]];
  // The first row becomes 101 and the company's, the fourteenth, 114. Add rows at the end: one
  // inserted earlier would shift the ids after it, and with them the ticket that the file keys and
  // comments mean.
  return rows.map((row, at) => ticketOf(101 + at, row));
}
