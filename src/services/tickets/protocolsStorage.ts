import { sameCustomer } from '../session/currentCustomer';
import { sessionCleanUp } from '../session/sessionCleanUp';
import { tokenEntry } from '../session/tokenEntry';
import type { FaleConoscoPrefill, ProtocolRecord, ProtocolSummary } from './protocolRecords';
import { keyValueStore } from '@/platform/keyValueStore';

// `handleLogout` removes these three entries.
const token = tokenEntry('@norvZuvido:protocols');
const LIST_KEY = '@norvZuvido:protocolsList';
const PREFILL_KEY = '@norvZuvido:faleConoscoPrefill';

let endedSessions = 0;
sessionCleanUp.onSessionEnd(() => (endedSessions += 1));

/**
 * Call before a request whose result will be stored. Unlike `sameCustomer`, the returned function
 * turns false as soon as a logout starts, so nothing is written after the entries were removed.
 */
export function sameSession(): () => boolean {
  const isSameCustomer = sameCustomer();
  const ended = endedSessions;
  return () => isSameCustomer() && ended === endedSessions;
}

async function readJson(key: string): Promise<unknown> {
  try {
    return JSON.parse((await keyValueStore.get(key)) ?? 'null');
  } catch {
    return null;
  }
}

export const getProtocolsToken = token.get;
export const saveIdToken = token.set;
export const removeIdToken = token.remove;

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
  return keyValueStore.set(LIST_KEY, JSON.stringify(summaries));
}

export const getFaleConoscoPrefill = () =>
  readJson(PREFILL_KEY) as Promise<FaleConoscoPrefill | null>;

export const saveFaleConoscoPrefill = (prefill: FaleConoscoPrefill) =>
  keyValueStore.set(PREFILL_KEY, JSON.stringify(prefill));
