/*
 * Combines two independent requests, the collection's name and its product pages, into one listing
 * that counts as loading until both have finished.
 */
import { useCallback } from 'react';
import { useProductPages } from '@/components/Shop/Listing/useProductPages';
import { getCollectionById } from '@/services/catalogue/collections';
import { PAGE_SIZE, searchCatalogue } from '@/services/catalogue/listings';
import { useLoad } from '@/stores/useLoad';
import { pathSegment } from '@/utils/pathSegment';
import { printError } from '@/utils/printError';

/** A collection's name and the pages of its products loaded so far. */
export function useCollectionListing(id: string | number) {
  // A failed name request is only printed, and the products are still listed.
  const name = useLoad(async () => (await getCollectionById(id)).Name, [id], {
    onError: () => printError('ERRO: Request products of the collection.'),
  });
  // Its identity changes only with `id`. A page is the last when `received`, not the number of
  // `items`, falls below `PAGE_SIZE`.
  const load = useCallback(
    async (page: number) => {
      const filter = `productClusterIds:${pathSegment(id)}`;
      const { products, total, received } = await searchCatalogue(filter, { page });
      return { items: products, total, isLast: received < PAGE_SIZE };
    },
    [id],
  );
  const listing = useProductPages(load);
  return { ...listing, name: name.data, isLoading: listing.isLoading || name.isLoading };
}
