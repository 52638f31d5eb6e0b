import { keyValueStore } from '@/platform/keyValueStore';
import { mapOf, readJson, record, text, type ValueOf } from '@/services/http/read';

const viewedProduct = record(
  {
    productId: text,
    /** The product's name. */
    data: text,
  },
  'productId',
  'data',
);
/** By the time of the view. */
const storedHistory = mapOf(record({ data: viewedProduct }, 'data'));

/** A product that the customer viewed. */
export type HistoryEntry = ValueOf<typeof viewedProduct> & {
  /** The time of the view, in seconds since 1970. */
  id: number;
};

const KEY = '@norvZuvido:history';
const MAX_ENTRIES = 10;

async function write(entries: HistoryEntry[]): Promise<HistoryEntry[]> {
  const stored = entries.map((entry) => [entry.id, { data: entry, productId: entry.productId }]);
  await keyValueStore.set(KEY, JSON.stringify(Object.fromEntries(stored)));
  return entries;
}

/** Newest first. Rejects when the storage fails; an unreadable history counts as empty. */
export async function loadHistory(): Promise<HistoryEntry[]> {
  const stored = readJson(storedHistory, await keyValueStore.get(KEY)) ?? {};
  return Object.entries(stored)
    .map(([second, { data }]) => ({ ...data, id: Number(second) }))
    .filter(({ id, productId }) => id && productId)
    .sort((a, b) => b.id - a.id);
}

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
