import { type ReactNode, useEffect } from 'react';
import { create } from 'zustand';
import { isSameProduct, loadWish, removeWish, saveWish, type WishEntry } from './wishStorage';
import { EVENT_ADD_TO_WHISHLIST, trackEvent } from '@/analytics/attributionBridge';
import { addInWishListLog } from '@/analytics/commerceDecorators';
import { serialQueue } from '@/utils/serialQueue';

/** Each change reads the whole list and writes it back, so overlapping changes would lose one. */
const enqueue = serialQueue();

const without = (productId: string): WishEntry[] =>
  useWishList.getState().wishList.filter(({ id }) => !isSameProduct(id, productId));

const fetchHistory = (): Promise<void> =>
  enqueue(async () => {
    useWishList.setState({ wishList: await loadWish() });
  });

const add = addInWishListLog(async (entry: WishEntry): Promise<void> => {
  await enqueue(async () => {
    await saveWish(entry);
    trackEvent(EVENT_ADD_TO_WHISHLIST, { id: entry.id, name: entry.data });
    useWishList.setState({ wishList: [entry, ...without(entry.id)] });
  });
  fetchHistory().catch(() => {});
});

export async function addInList(entry: WishEntry): Promise<void> {
  // The wishlist screen counts only entries that have `categoriesIds`, and some products have none.
  if (entry.id) await add({ ...entry, categoriesIds: entry.categoriesIds ?? [] });
}

export const removeFromList = (productId: string): Promise<void> =>
  enqueue(async () => {
    await removeWish(productId);
    useWishList.setState({ wishList: without(productId) });
  });

export const useWishList = create(() => ({
  /** Newest first; empty until it is loaded. */
  wishList: [] as WishEntry[],
  addInList,
  removeFromList,
  fetchHistory,
}));

export const useIsWished = (productId: string): boolean =>
  useWishList(({ wishList }) => wishList.some(({ id }) => id === productId));

/** Loads the stored wishlist. It belongs to the device, not to the logged-in customer. */
export function WishListProvider({ children }: { children: ReactNode }) {
  useEffect(() => {
    // A failed load leaves the wishlist empty and shows no message.
    fetchHistory().catch(() => {});
  }, []);
  return children;
}
