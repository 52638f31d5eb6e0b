import { createContext, type ReactNode, useContext, useState } from 'react';
import { useStore } from 'zustand';
import { createSearchStore } from './searchStore';

const SearchListContext = createContext<ReturnType<typeof createSearchStore> | null>(null);

/** Stands around a whole tab's stack, headers included: every tab keeps a search of its own. */
export function SearchListProvider({ children }: { children: ReactNode }) {
  const [store] = useState(createSearchStore);
  return <SearchListContext value={store}>{children}</SearchListContext>;
}

export function useSearchList() {
  const store = useContext(SearchListContext);
  if (!store) throw new Error('useSearchList deve ser usado dentro de <SearchListProvider>');
  return useStore(store);
}
