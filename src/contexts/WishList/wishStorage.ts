import { keyValueStore } from '@/platform/keyValueStore';
import { list, orNull, readJson, record, text, type ValueOf } from '@/services/http/read';

const storedEntry = record(
  {
    /** The product's name. */
    data: text,
    /** The product's id. */
    id: text,
    /** Older versions stored the catalogue's `null` for an empty list. */
    categoriesIds: orNull(list(text)),
  },
  'id',
);
const wrappers = list(record({ data: storedEntry }, 'data'));

/** A wishlist product as it was when it was added. */
export type WishEntry = Omit<ValueOf<typeof storedEntry>, 'categoriesIds'> & {
  categoriesIds?: string[];
};

const KEY = '@norvZuvido:wishlist';

/** Newest first. Rejects when the storage fails; an unreadable list counts as empty. */
export async function loadWish(): Promise<WishEntry[]> {
  const json = await keyValueStore.get(KEY);
  // The list may also be stored as a record of its positions.
  const stored = readJson((value) => wrappers(Object.values(Object(value)), ''), json) ?? [];
  return stored.map(({ data: { categoriesIds, ...entry } }) =>
    categoriesIds === undefined ? entry : { ...entry, categoriesIds: categoriesIds ?? [] },
  );
}

const write = (entries: WishEntry[]) =>
  keyValueStore.set(KEY, JSON.stringify(entries.map((data) => ({ data }))));

/** Ids are compared as numbers, so a leading zero makes no difference. */
export const isSameProduct = (a: string, b: string): boolean => Number(a) === Number(b);

function without(entries: WishEntry[], productId: string): WishEntry[] {
  const first = entries.findIndex(({ id }) => isSameProduct(id, productId));
  return entries.filter((_, at) => at !== first);
}

export async function saveWish(entry: WishEntry): Promise<void> {
  await write([entry, ...without(await loadWish(), entry.id)]);
}

/** Returns the remaining entries. */
export async function removeWish(productId: string): Promise<WishEntry[]> {
  const left = without(await loadWish(), productId);
  await write(left);
  return left;
}

export async function checkIfIsInList(productId: string): Promise<boolean> {
  return (await loadWish()).some(({ id }) => id === productId);
}
