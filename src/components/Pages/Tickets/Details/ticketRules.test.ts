/*
 * Tests the rules behind the ticket screens as plain functions, without rendering: rating period,
 * rating eligibility, message rows and order texts. The cases are mostly tables whose last column
 * is the expected result. Dates for the rating period are counted back from the app's clock, so
 * the cases do not age.
 */
import { transformMessages } from '../Messages/messageRows';
import { orderTexts } from './orderTexts';
import { canBeRated, isClientFeedbackExpired } from './rating/feedbackRules';
import { clock } from '@/utils/clock';

/** 23:59 local time, so that less than `days` times 24 hours have passed. */
function lateOn(days: number): string {
  const date = new Date(clock.now());
  // Days below 1 roll into the month before: 7 days back from 3 March 2025 is 24 February.
  date.setDate(date.getDate() - days);
  date.setHours(23, 59, 59, 999);
  return date.toISOString();
}

// The first row would be expired by its creation 30 days ago, so it shows that the feedback's date
// wins. The 6 and 7 day rows mark the two sides of the limit.
test.each([
  ['6 days after the feedback date', 'CLOSED', { date: lateOn(6) }, lateOn(30), false],
  ['7 calendar days after it', 'CLOSED', { date: lateOn(7) }, undefined, true],
  ['an unreadable date counts from the creation', 'CLOSED', { date: 'ontem' }, lateOn(7), true],
  ['no date at all', 'CLOSED', {}, undefined, false],
  ['an old resolved ticket', 'RESOLVED', { date: lateOn(90) }, undefined, false],
  ["the back end's flag", 'RESOLVED', { is_client_feedback_expired: true }, undefined, true],
])('rating period: %s', (_case, status, client_feedback, created_date, isExpired) => {
  expect(isClientFeedbackExpired({ status, client_feedback, created_date })).toBe(isExpired);
});

// A score of 0 leaves the ticket open to rating even with the question answered. For an
// automatically resolved subject it is the reverse: the score of 5 is ignored, and an answer
// counts even if it is false.
test.each([
  ['OPEN', undefined, false],
  ['RESOLVED', undefined, true],
  ['CLOSED', { attendant_score: 0, was_issue_solved: true }, true],
  ['CLOSED', { attendant_score: 1 }, false],
  ['CLOSED', { is_automatic_resolved_subject: true, attendant_score: 5 }, true],
  ['CLOSED', { is_automatic_resolved_subject: true, was_issue_solved: false }, false],
])('a %s ticket with the feedback %j can be rated: %s', (status, client_feedback, expected) => {
  expect(canBeRated({ status, client_feedback })).toBe(expected);
});

test('message rows: files before the text, `agent` over `sender_type`, no row for blanks', () => {
  const attachments = [{ name: 'a', s3_key: 'k/a' }];
  // Three messages give three rows: the first splits into file and text, the blank one gives none.
  // An empty agent falls back to sender_type, and an unreadable date gives an empty time.
  // toMatchObject ignores extra fields but still compares the array's length.
  expect(
    transformMessages([
      { agent: '', sender_type: 'CLIENT', date: '2025-03-05T04:07', message: ' Oi ', attachments },
      { agent: 'CLIENT', message: '  ' },
      { agent: 'BOT', sender_type: 'CLIENT', date: 'ontem', message: 'Olá' },
    ]),
  ).toMatchObject([
    { type: 'user', time: '05/03/2025 às 04:07', attachment: { name: 'a', key: 'k/a' } },
    { type: 'user', content: ' Oi ' },
    { type: 'agent', time: '', content: 'Olá' },
  ]);
});

const paidWith = (payment: object) => ({
  paymentData: { transactions: [{ payments: [payment] }] },
});
const invoiced = (invoiceKey: string) => ({
  packageAttachment: { packages: [{ invoiceKey, issuanceDate: '2025-03-05T12:00' }] },
});

// Amounts are in cents, so -1500 reads as 15,00 without its sign. A missing number of installments
// differs from 1: "À vista" against "1x". A blank invoice key hides the invoice date as well.
test.each([
  [{}, { date: 'N/A', payment: 'Não disponível', installments: 'N/A', total: 'R$ 0,00' }],
  [{ creationDate: 'ontem' }, { date: 'Data inválida' }],
  [paidWith({}), { payment: 'Cartão de crédito', installments: 'À vista' }],
  [paidWith({ installments: 1 }), { installments: '1x' }],
  [{ totals: [{ id: 'Discounts', value: -1500 }] }, { discounts: 'R$\u00a015,00' }],
  [invoiced(' '), { invoice: undefined, invoiceDate: undefined }],
  [invoiced('35'), { invoice: '35', invoiceDate: '05/03/2025' }],
])('the texts of the order %j', (order, texts) => {
  expect(orderTexts(order)).toMatchObject(texts);
});
