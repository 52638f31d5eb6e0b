import { type ReactNode, useEffect } from 'react';
import { create } from 'zustand';
import { isSameProduct, loadWish, removeWish, saveWish, type WishEntry } from './wishStorage';
import { EVENT_ADD_TO_WHISHLIST, trackEvent } from '@/analytics/attributionBridge';
import { addInWishListLog } from '@/analytics/commerceDecorators';
import { serialQueue } from '@/utils/serialQueue';

interface WishList {
  /** Newest first; empty until it is loaded. */
  wishList: WishEntry[];
  /** The category ids of all entries, as of the last load. */
  wishListCategories: string[];
}

const useWishes = create<WishList>(() => ({ wishList: [], wishListCategories: [] }));

/** Each change reads the whole list and writes it back: two at once would lose one. */
const inTurn = serialQueue();

const categoriesOf = (wishList: WishEntry[]) =>
  wishList.flatMap(({ categoriesIds = [] }) =>
    categoriesIds.flatMap((path) => path.split('/').filter(Boolean)),
  );

const fetchHistory = () =>
  inTurn(async () => {
    const wishList = await loadWish();
    useWishes.setState({ wishList, wishListCategories: categoriesOf(wishList) });
  });

const without = (productId: string) =>
  useWishes.getState().wishList.filter(({ id }) => !isSameProduct(id, productId));

const add = addInWishListLog(async (entry: WishEntry) => {
  await inTurn(async () => {
    await saveWish(entry);
    trackEvent(EVENT_ADD_TO_WHISHLIST, { id: entry.id, name: entry.data });
    useWishes.setState({ wishList: [entry, ...without(entry.id)] });
  });
  fetchHistory().catch(() => {});
});

const operations = {
  fetchHistory,
  async addInList(entry: WishEntry): Promise<void> {
    if (entry.id) await add(entry);
  },
  removeFromList: (productId: string): Promise<void> =>
    inTurn(async () => {
      await removeWish(productId);
      useWishes.setState({ wishList: without(productId) });
    }),
};

/** Loads the favourites, which stay on the device whoever is logged in. */
export function WishListProvider({ children }: { children: ReactNode }) {
  useEffect(() => {
    // Without its list the shop shows no favourites; there is nothing to tell the shopper.
    fetchHistory().catch(() => {});
  }, []);
  return children;
}

export const useWishList = () => ({ ...useWishes(), ...operations });

/** For the heart of one product, which is drawn again only when this answer changes. */
export const useIsWished = (productId: string): boolean =>
  useWishes(({ wishList }) => wishList.some(({ id }) => id === productId));

/** The operations alone, for whoever doesn't show the list. */
export const { addInList, removeFromList } = operations;
