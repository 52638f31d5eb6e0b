/*
 * Shows a collection's products in one long list, with the flash offer and the title above and a
 * paging control below. The listing hook supplies the pages, and `loadNext` serves both the button
 * and the retry after an error. A skeleton takes the list's place until the listing and the offer
 * are both settled.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { useCollectionListing } from './useCollectionListing';
import { useSmartlookTracking } from '@/analytics/sessionRecording';
import type { LongListHandle } from '@/components/Shared/LongList';
import { NorvButton } from '@/components/Shared/NorvButton';
import { LightningOffer, useFlashOffer } from '@/components/Shop/Blocks/LightningOffer';
import { CompleteDescription } from '@/components/Shop/ListCard/CompleteDescription';
import { CategoryProductsSkeleton } from '@/components/Shop/Listing/CategoryProductsSkeleton';
import { FilterList } from '@/components/Shop/Listing/FilterList';
import { NothingFound } from '@/components/Shop/Listing/NothingFound';

interface Props {
  id: string | number;
  /** Shown instead of the collection's own name. */
  title?: string;
}

export function CollectionsProducts({ id, title }: Props) {
  const { name, items, total, isLoading, isLoadingMore, isLast, error, loadNext } =
    useCollectionListing(id);
  const { offer, isPending } = useFlashOffer(!isLoading);
  const list = useRef<LongListHandle>(null);

  useSmartlookTracking('CollectionProducts');
  // Each focus returns the list to its top. The stable callback keeps later renders from scrolling
  // it again, and `?.` covers the skeleton, when no list is mounted.
  useFocusEffect(
    useCallback(() => list.current?.scrollToOffset({ offset: 0, animated: false }), []),
  );

  if (isLoading || isPending) return <CategoryProductsSkeleton />;
  // An empty list offers a retry only after an error. The last page has no footer.
  return (
    <CompleteDescription
      ref={list}
      isMoreLink
      products={items}
      ListHeaderComponent={
        <>
          <LightningOffer offer={offer} />
          <FilterList title={title || name} count={total} noun="produto" />
        </>
      }
      ListFooterComponent={
        !items.length ? (
          <NothingFound onRetry={error ? loadNext : undefined} />
        ) : isLast ? null : (
          <NorvButton disabled={isLoadingMore} variant="listEnd" onPress={loadNext}>
            {isLoadingMore ? 'Carregando...' : 'Carregar mais produtos'}
          </NorvButton>
        )
      }
    />
  );
}
