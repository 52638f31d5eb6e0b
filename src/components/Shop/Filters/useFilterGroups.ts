import { getCategoryFilters, getMenuFilters } from '@/services/catalogue/filters';
import { useLoad } from '@/stores/useLoad';
import { printError } from '@/utils/printError';

interface Source {
  isCustomMenu?: boolean;
  categoryId: string | number;
  categoryPath?: string;
}

/** The filter menu's groups, requested each time it opens. `groups` is undefined after a failure. */
export function useFilterGroups({ isCustomMenu, categoryId, categoryPath = '' }: Source) {
  const { data, isLoading, reload } = useLoad(
    () => (isCustomMenu ? getMenuFilters(categoryId) : getCategoryFilters(categoryPath)),
    [isCustomMenu, categoryId, categoryPath],
    { onError: (error) => printError('Erro ao buscar filtros:', error) },
  );
  return { groups: data?.filter(({ Name }) => Name !== 'Cashback'), isLoading, retry: reload };
}
