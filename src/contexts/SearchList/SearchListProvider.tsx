import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { useStore } from 'zustand';
import { createSearchStore, type SearchStore } from './searchStore';
import { onCustomerLeft } from '@/services/session/currentCustomer';

/** Identifies the tab's store. Its value never changes, so it causes no re-render. */
const SearchListContext = createContext<ReturnType<typeof createSearchStore> | null>(null);

/** Wraps a tab's whole stack, headers included, because every tab keeps its own search. */
export function SearchListProvider({ children }: { children: ReactNode }) {
  const [store] = useState(createSearchStore);
  useEffect(
    () =>
      onCustomerLeft(() => {
        // Also drops a response that is still outstanding.
        store.getState().setFoundResults([]);
        store.setState(store.getInitialState());
      }),
    [store],
  );
  return <SearchListContext value={store}>{children}</SearchListContext>;
}

export function useSearchList<Selected = SearchStore>(
  selector = (search: SearchStore) => search as Selected,
): Selected {
  const store = useContext(SearchListContext);
  if (!store) throw new Error('useSearchList deve ser usado dentro de <SearchListProvider>');
  return useStore(store, selector);
}
