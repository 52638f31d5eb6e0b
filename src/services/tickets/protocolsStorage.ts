import { list, readJson, type Reader } from '../http/read';
import { customerStore } from '../session/customerStore';
import {
  type FaleConoscoPrefill,
  faleConoscoPrefill,
  type ProtocolRecord,
  protocolRecord,
  type ProtocolSummary,
} from './protocolRecords';

const TOKEN_KEY = '@norvZuvido:protocols';
const LIST_KEY = '@norvZuvido:protocolsList';
const PREFILL_KEY = '@norvZuvido:faleConoscoPrefill';

/** Null when nothing is stored, or nothing that can be read. */
const readEntry = <Value>(key: typeof LIST_KEY | typeof PREFILL_KEY, declaration: Reader<Value>) =>
  customerStore.get(key).then(
    (json) => readJson(declaration, json) ?? null,
    () => null,
  );

export const getProtocolsToken = () => customerStore.get(TOKEN_KEY);
export const saveIdToken = (token: string) => customerStore.set(TOKEN_KEY, token);
export const removeIdToken = () => customerStore.remove(TOKEN_KEY);

export async function getProtocolsList(): Promise<ProtocolSummary[]> {
  return (await readEntry(LIST_KEY, list(protocolRecord))) ?? [];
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

export const getFaleConoscoPrefill = () => readEntry(PREFILL_KEY, faleConoscoPrefill);

export const saveFaleConoscoPrefill = (prefill: FaleConoscoPrefill) =>
  customerStore.set(PREFILL_KEY, JSON.stringify(prefill));
