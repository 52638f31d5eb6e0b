import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { MoreButton } from './parts/MoreButton';
import { useCollectionListing } from './useCollectionListing';
import { useSmartlookTracking } from '@/analytics/sessionRecording';
import type { LongListHandle } from '@/components/Shared/LongList';
import { CompleteDescription } from '@/components/Shop/ListCard/CompleteDescription';
import { CategoryProductsSkeleton } from '@/components/Shop/Listing/CategoryProductsSkeleton';
import { FilterList } from '@/components/Shop/Listing/FilterList';
import { NothingFound } from '@/components/Shop/Listing/NothingFound';

interface Props {
  id: string | number;
  /** What the link that led here calls the collection. */
  title?: string;
}

export function CollectionsProducts({ id, title }: Props) {
  const { name, isStarting, products, total, isLast, failedAt, loadNext } =
    useCollectionListing(id);
  const list = useRef<LongListHandle>(null);

  useSmartlookTracking('CollectionProducts');
  useFocusEffect(
    useCallback(() => list.current?.scrollToOffset({ offset: 0, animated: false }), []),
  );

  if (isStarting) return <CategoryProductsSkeleton />;
  return (
    <CompleteDescription
      ref={list}
      isMoreLink
      products={products}
      ListHeaderComponent={<FilterList title={title || name} count={total} noun="produto" />}
      ListFooterComponent={
        !products.length ? (
          <NothingFound onRetry={failedAt ? loadNext : undefined} />
        ) : isLast || failedAt ? null : (
          <MoreButton onPress={loadNext} />
        )
      }
    />
  );
}
