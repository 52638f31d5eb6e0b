import { keyValueStore } from '@/platform/keyValueStore';

/** A product that the customer viewed. */
export interface HistoryEntry {
  productId: string;
  /** The product's name. */
  data: string;
  /** The time of the view, in seconds since 1970. */
  id: number;
}

/** Entries keyed by their `id`. */
type Stored = Record<string, { data?: HistoryEntry; productId: string } | null>;

const KEY = '@norvZuvido:history';
const MAX_ENTRIES = 10;

async function read(): Promise<Stored> {
  const text = await keyValueStore.get(KEY);
  try {
    return JSON.parse(text ?? '{}') ?? {};
  } catch {
    // Invalid JSON counts as an empty history, and the next save replaces it.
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

/** Stores the entry as the newest and removes an earlier entry of the same product. */
export async function saveHistory(entry: HistoryEntry): Promise<HistoryEntry[]> {
  const others = (await loadHistory()).filter(({ productId }) => productId !== entry.productId);
  // Ids are storage keys, so a second view within the same second takes the next free id.
  const id = Math.max(entry.id, (others[0]?.id ?? 0) + 1);
  return write([{ ...entry, id }, ...others].slice(0, MAX_ENTRIES));
}

export async function removeItem({ productId }: HistoryEntry): Promise<HistoryEntry[]> {
  return write((await loadHistory()).filter((entry) => entry.productId !== productId));
}
