import { keyValueStore } from '@/platform/keyValueStore';

/** A wishlist product as it was when it was added. */
export interface WishEntry {
  /** The product's name. */
  data: string;
  /** The product's id. */
  id: string;
  categoriesIds?: string[];
}

const KEY = '@norvZuvido:wishlist';

/** Newest first. */
export async function loadWish(): Promise<WishEntry[]> {
  const stored = JSON.parse((await keyValueStore.get(KEY)) ?? '[]') as ({
    data?: WishEntry;
  } | null)[];
  return Object.values(stored).map((wrapper) => {
    const entry = { ...wrapper?.data } as WishEntry;
    // Entries were stored as the back end sent them, with `null` for an empty list.
    if (entry.categoriesIds !== undefined) {
      entry.categoriesIds = [entry.categoriesIds].flat().filter((path) => typeof path === 'string');
    }
    return entry;
  });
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
