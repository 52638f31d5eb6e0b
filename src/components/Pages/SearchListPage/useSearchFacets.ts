import { useEffect, useState } from 'react';
import { getSearchFacets, type SearchFacet } from '@/services/search';

/** The facets of a text, asked for at each opening of the sheet; without them it can still sort. */
export function useSearchFacets(query: string, isOpen: boolean) {
  const [loaded, setLoaded] = useState<{ query: string; facets: SearchFacet[] }>();

  useEffect(() => {
    if (!isOpen || !query.trim()) return;
    let isWanted = true;
    getSearchFacets(query)
      .catch((error) => {
        console.error('Erro ao buscar facets:', error);
        return [];
      })
      .then((facets) => isWanted && setLoaded({ query, facets }));
    return () => {
      isWanted = false;
    };
  }, [query, isOpen]);

  const isLoaded = loaded?.query === query;
  return {
    facets: isLoaded ? loaded.facets : [],
    isLoading: !isLoaded && query.trim() !== '',
  };
}
