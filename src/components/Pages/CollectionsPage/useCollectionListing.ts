import { useCallback } from 'react';
import useSWR from 'swr';
import { useProductPages } from '@/components/Shop/Listing/useProductPages';
import { getCollectionById } from '@/services/collections';
import { PAGE_SIZE, searchCatalogue } from '@/services/listings';
import { pathSegment } from '@/utils/pathSegment';

/** A collection of the catalogue, and its products as far as the shopper has asked for them. */
export function useCollectionListing(id: string | number) {
  const collection = useSWR(`collection ${id}`, () => getCollectionById(id), {
    onError: () => console.warn('ERRO: Request products of the collection.'),
  });
  const load = useCallback(
    async (page: number) => {
      const found = await searchCatalogue(`productClusterIds:${pathSegment(id)}`, { page });
      return { ...found, isLast: found.products.length < PAGE_SIZE };
    },
    [id],
  );
  const listing = useProductPages(load);
  const isNamed = Boolean(collection.data || collection.error);
  return {
    ...listing,
    name: collection.data?.Name,
    isStarting: listing.isStarting || !isNamed,
  };
}
