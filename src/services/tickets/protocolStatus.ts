import type { ProtocolRecord } from './protocolRecords';
import { colors } from '@/theme/colors';

const DEFAULT_PROTOCOL_STATUS_LABEL = 'Em andamento';

function row(title: string, entry: keyof typeof colors.protocols.status) {
  const { background, text } = colors.protocols.status[entry];
  return { bg: background, text, title };
}

const STATUS_COLORS = new Map([
  ['CLOSED', row('Fechado', 'closed')],
  ['ANSWERED', row('Aguardando resposta do cliente', 'answered')],
  ['AWAITING_CLIENT_ANSWER', row('Aguardando resposta do cliente', 'answered')],
  ['AWAITING', row('Aguardando resposta da Norv', 'awaiting')],
  ['AWAITING_ATTENDANT_ANSWER', row('Aguardando resposta da Norv', 'awaiting')],
  ['AWAITING_REFUND', row('Aguardando Estorno', 'awaitingRefund')],
  ['AWAITING_FISCAL', row('Aguardando Fiscal', 'awaitingFiscal')],
  ['AWAITING_CLIENT_POST', row('Aguardando Postagem', 'awaitingClientPost')],
  ['AWAITING_FINANCIAL', row('Aguardando Financeiro', 'awaitingFinancial')],
  ['CUSTOMER_RETURN', row('Devolutiva ao Cliente', 'customerReturn')],
  ['Aberto', row('Aberto', 'open')],
  ['OPEN', row('Aberto', 'open')],
  ['NEW', row('Aguardando atendimento', 'awaiting')],
  ['RESOLVED', row('Resolvido', 'resolved')],
]);

export const getStatusColors = (status = '') =>
  STATUS_COLORS.get(status) ?? row(DEFAULT_PROTOCOL_STATUS_LABEL, 'default');

export const getProtocolStatusLabel = (status?: string) => getStatusColors(status).title;

export const getProtocolStatusValue = (record?: Partial<ProtocolRecord> | null) =>
  record?.ticketStatus || record?.status || undefined;
