import { NorvButton } from '@/components/Shared/NorvButton';
import { CategoryProductsSkeleton } from '@/components/Shop/Listing/CategoryProductsSkeleton';
import { NothingFound } from '@/components/Shop/Listing/NothingFound';
import type { useProductPages } from '@/components/Shop/Listing/useProductPages';

/** What stands below the cards that have come: more on their way, or why there are none. */
export function ListEnd(listing: ReturnType<typeof useProductPages>) {
  const { products, isStarting, isLast, failedAt, loadNext } = listing;
  if (isStarting) return products.length ? null : <CategoryProductsSkeleton />;
  if (!products.length) return <NothingFound onRetry={failedAt ? loadNext : undefined} />;
  if (isLast) return null;
  // Each page has a placeholder of its own, which gives way to it: the same one would jump below it.
  if (!failedAt) return <CategoryProductsSkeleton key={products.length} compact />;
  return (
    <NorvButton variant="listEnd" onPress={loadNext}>
      Carregar mais produtos
    </NorvButton>
  );
}
