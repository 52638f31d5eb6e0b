import { useState } from 'react';
import { NO_SORT, type SortOption } from '@/components/Shop/Filters/sorting';
import type { FilterValue } from '@/services/filters';
import type { ContentBlock } from '@/services/home';
import { searchLandingCollection } from '@/services/listings';
import type { CatalogProduct } from '@/services/products';
import { useLoad } from '@/stores/useLoad';
import { PAGE_CONTENT_ENUM } from '@/utils/pageContent';

const NO_RESULT = { filteredProducts: [] as CatalogProduct[], sort: NO_SORT };

/**
 * The collection search behind a landing page's filter menu. It applies the sort only; the ticked
 * filters are just remembered. A failed search changes nothing.
 */
export function useLandingSearch(blocks: ContentBlock[]) {
  const [selectedFilters, setSelectedFilters] = useState<FilterValue[]>([]);
  const [request, setRequest] = useState<{ collectionId: string; sort: SortOption }>();
  const [result, setResult] = useState(NO_RESULT);

  useLoad(
    request && (() => searchLandingCollection(request.collectionId, request.sort.content)),
    [request],
    {
      onSuccess: (filteredProducts) => setResult({ filteredProducts, sort: request!.sort }),
    },
  );

  function reset() {
    setRequest(undefined);
    setResult(NO_RESULT);
  }

  function search(filters: FilterValue[], sort: SortOption) {
    setSelectedFilters(filters);
    if (!filters.length && !sort.content) reset();
    const collectionId = blocks.findLast(isShowcase)?.import?.id;
    if (collectionId) setRequest({ collectionId, sort });
  }

  return { ...result, selectedFilters, search, reset };
}

const isShowcase = ({ type, productsId }: ContentBlock) =>
  type === PAGE_CONTENT_ENUM.SHOWCASE && !!productsId;
