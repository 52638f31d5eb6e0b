import { useEffect, useState } from 'react';
import { type FilterGroup, getCategoryFilters, getMenuFilters } from '@/services/filters';

interface Source {
  isCustomMenu?: boolean;
  categoryId: string | number;
  categoryPath?: string;
}

/** What the menu offers, asked for anew whenever it opens. Without groups the load has failed. */
export function useFilterGroups({ isCustomMenu, categoryId, categoryPath = '' }: Source) {
  const [groups, setGroups] = useState<FilterGroup[]>();
  const [isLoading, setIsLoading] = useState(true);

  useEffect(() => {
    if (!isLoading) return;
    let isWanted = true;
    (isCustomMenu ? getMenuFilters(categoryId) : getCategoryFilters(categoryPath))
      .then(
        (loaded) => isWanted && setGroups(loaded.filter(({ Name }) => Name !== 'Cashback')),
        (error) => console.error('Erro ao buscar filtros:', error),
      )
      .finally(() => isWanted && setIsLoading(false));
    return () => {
      isWanted = false;
    };
  }, [isLoading, isCustomMenu, categoryId, categoryPath]);

  return { groups, isLoading, retry: () => setIsLoading(true) };
}
