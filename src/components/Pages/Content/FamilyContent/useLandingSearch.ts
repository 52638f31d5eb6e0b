/*
 * Keeps the visitor's choice, the pending request and the last result as separate states. A search
 * stores a request, the request triggers the load, and only a successful load replaces the result,
 * so the products and the sort returned here belong together.
 */
import { useState } from 'react';
import { matching } from '@/components/Shop/Filters/matching';
import { NO_SORT, type SortOption } from '@/components/Shop/Filters/sorting';
import type { FilterValue } from '@/services/catalogue/filters';
import type { BlockOf, ContentBlock } from '@/services/content/contentBlocks';
import { searchLandingCollection } from '@/services/catalogue/listings';
import type { CatalogProduct } from '@/services/catalogue/products';
import { useLoad } from '@/stores/useLoad';
import { PAGE_CONTENT_ENUM } from '@/utils/pageContent';

/**
 * One shared object, so that repeated resets keep the same empty array and don't change the
 * memoised context value of the page.
 */
const NO_RESULT = { filteredProducts: [] as CatalogProduct[], sort: NO_SORT };

interface Search {
  collectionId: string;
  filters: FilterValue[];
  sort: SortOption;
}

/**
 * The collection search behind a landing page's filter menu. The request applies the sort; the
 * filters apply to its products, and are ignored when none matches. A failed search changes nothing.
 */
export function useLandingSearch(blocks: ContentBlock[]) {
  const [selectedFilters, setSelectedFilters] = useState<FilterValue[]>([]);
  // Each search stores a new object, so the load's dependency changes even when the same choice is
  // made again.
  const [request, setRequest] = useState<Search>();
  const [result, setResult] = useState(NO_RESULT);

  useLoad(
    request && (() => searchLandingCollection(request.collectionId, request.sort.content)),
    [request],
    {
      onSuccess(products) {
        const { filters, sort } = request!;
        // If 3 of 20 products match, those 3 are kept; if none match, all 20 are.
        const found = matching(products, filters);
        setResult({ filteredProducts: found.length ? found : products, sort });
      },
    },
  );

  function reset() {
    setSelectedFilters([]);
    setRequest(undefined);
    setResult(NO_RESULT);
  }

  function search(filters: FilterValue[], sort: SortOption) {
    if (!filters.length && !sort.content) reset();
    setSelectedFilters(filters);
    // The last showcase that has products decides the collection. Without one, or without an
    // import id, no request is made.
    const collectionId = blocks.findLast(isShowcase)?.import?.id;
    if (collectionId) setRequest({ collectionId, filters, sort });
  }

  return { ...result, selectedFilters, search, reset };
}

const isShowcase = (block: ContentBlock): block is BlockOf<'showcase'> =>
  block.type === PAGE_CONTENT_ENUM.SHOWCASE && !!block.productsId;
