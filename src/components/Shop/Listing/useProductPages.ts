import { useEffect, useMemo } from 'react';
import { useStore } from 'zustand';
import { createProductPages, type LoadPage } from './productPages';

/** The end of a list is reached again and again while a back end is down. */
const PAUSE_MS = 1000;

/** The listing that `load` gives, its first page asked for at once. Another `load` starts over. */
export function useProductPages(load: LoadPage) {
  const store = useMemo(() => createProductPages(load), [load]);
  useEffect(() => void store.getState().loadNext(), [store]);

  const listing = useStore(store);
  const { pages, failedAt = 0, loadNext } = listing;
  return {
    ...listing,
    isStarting: !pages && !failedAt,
    loadOnScroll() {
      if (pages && Date.now() - failedAt > PAUSE_MS) void loadNext();
    },
  };
}
