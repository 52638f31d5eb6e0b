import { customerStore } from '../session/customerStore';
import type { FaleConoscoPrefill, ProtocolRecord, ProtocolSummary } from './protocolRecords';

const TOKEN_KEY = '@norvZuvido:protocols';
const LIST_KEY = '@norvZuvido:protocolsList';
const PREFILL_KEY = '@norvZuvido:faleConoscoPrefill';

async function readJson(key: typeof LIST_KEY | typeof PREFILL_KEY): Promise<unknown> {
  try {
    return JSON.parse((await customerStore.get(key)) ?? 'null');
  } catch {
    return null;
  }
}

export const getProtocolsToken = () => customerStore.get(TOKEN_KEY);
export const saveIdToken = (token: string) => customerStore.set(TOKEN_KEY, token);
export const removeIdToken = () => customerStore.remove(TOKEN_KEY);

export async function getProtocolsList(): Promise<ProtocolSummary[]> {
  const stored = await readJson(LIST_KEY);
  return Array.isArray(stored) ? stored.filter(Boolean) : [];
}

export function saveProtocolsList(records: ProtocolRecord[]): Promise<void> {
  const summaries = records.map(({ id, ticketStatus, subject, creationDate, orderId }) => ({
    id,
    ticketStatus,
    subject,
    creationDate,
    orderId,
  }));
  return customerStore.set(LIST_KEY, JSON.stringify(summaries));
}

export const getFaleConoscoPrefill = () =>
  readJson(PREFILL_KEY) as Promise<FaleConoscoPrefill | null>;

export const saveFaleConoscoPrefill = (prefill: FaleConoscoPrefill) =>
  customerStore.set(PREFILL_KEY, JSON.stringify(prefill));
