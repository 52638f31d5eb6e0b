import { keyValueStore } from '@/platform/keyValueStore';

/** A product that the shopper looked at. */
export interface HistoryEntry {
  productId: string;
  /** The product's name. */
  data: string;
  /** When, in seconds since 1970. */
  id: number;
}

/** Entries by their second. */
type Stored = Record<string, { data?: HistoryEntry; productId: string } | null>;

const KEY = '@norvZuvido:history';
const MOST = 10;

async function read(): Promise<Stored> {
  const text = await keyValueStore.get(KEY);
  try {
    return JSON.parse(text ?? '{}') ?? {};
  } catch {
    // A text that nobody can read is worth as much as none; the next save replaces it.
    return {};
  }
}

/** Newest first. */
const entriesOf = (stored: Stored): HistoryEntry[] =>
  Object.keys(stored)
    .sort((a, b) => Number(b) - Number(a))
    .flatMap((second) => stored[second]?.data ?? [])
    .filter(({ productId }) => productId);

async function write(entries: HistoryEntry[]): Promise<HistoryEntry[]> {
  const stored: Stored = Object.fromEntries(
    entries.map((entry) => [entry.id, { data: entry, productId: entry.productId }]),
  );
  await keyValueStore.set(KEY, JSON.stringify(stored));
  return entries;
}

export const loadHistory = async (): Promise<HistoryEntry[]> => entriesOf(await read());

/** Puts the entry in front, in place of an earlier one of the same product. */
export async function saveHistory(entry: HistoryEntry): Promise<HistoryEntry[]> {
  const others = (await loadHistory()).filter(({ productId }) => productId !== entry.productId);
  // Two products seen within one second: the later one takes the next second that is free.
  const id = Math.max(entry.id, (others[0]?.id ?? 0) + 1);
  return write([{ ...entry, id }, ...others].slice(0, MOST));
}

export async function removeItem({ productId }: HistoryEntry): Promise<HistoryEntry[]> {
  return write((await loadHistory()).filter((entry) => entry.productId !== productId));
}
