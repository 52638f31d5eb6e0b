import { useEffect, useEffectEvent, useState } from 'react';
import { getSearchFacets } from '@/services/search/search';
import { useLoad } from '@/stores/useLoad';
import { printError } from '@/utils/printError';

/** The facets of a search text, requested each time the sheet opens. A failure gives none. */
export function useSearchFacets(query: string, isOpen: boolean) {
  // Not `isOpen` itself: the facets must stay while the sheet closes and when it opens again.
  const [openedQuery, setOpenedQuery] = useState<string>();
  if (isOpen && openedQuery !== query) setOpenedQuery(query);

  const { data, isLoading, error, reload } = useLoad(
    openedQuery === query && query.trim() !== '' && (() => getSearchFacets(query)),
    [query],
    { onError: (failure) => printError('Erro ao buscar facets:', failure) },
  );
  const refresh = useEffectEvent(() => !isLoading && reload());
  useEffect(() => {
    if (isOpen) void refresh();
  }, [isOpen]);

  return { facets: (!error && data) || [], isLoading: isLoading && !data };
}
