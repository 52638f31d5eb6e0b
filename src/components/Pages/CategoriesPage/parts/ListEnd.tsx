import { NorvButton } from '@/components/Shared/NorvButton';
import { CategoryProductsSkeleton } from '@/components/Shop/Listing/CategoryProductsSkeleton';
import { NothingFound } from '@/components/Shop/Listing/NothingFound';
import type { CatalogProduct } from '@/services/products';
import type { Pages } from '@/stores/usePages';

interface Props extends Pages<CatalogProduct> {
  /** The list was requested by the filter menu, whose failure shows the empty page. */
  isFromFilterMenu: boolean;
}

/** The list's footer: a skeleton, the empty page, or a button that repeats a failed request. */
export function ListEnd({ items, isLoading, isLast, error, retry, isFromFilterMenu }: Props) {
  if (isLoading) return items.length ? null : <CategoryProductsSkeleton />;
  if (!items.length && (!error || isFromFilterMenu)) {
    return <NothingFound onRetry={error ? retry : undefined} />;
  }
  if (error) {
    return (
      <NorvButton variant="listEnd" onPress={retry}>
        {items.length ? 'Carregar mais produtos' : 'Tentar novamente'}
      </NorvButton>
    );
  }
  // A new key for each page: a reused skeleton would shift down when the page is inserted above it.
  return isLast ? null : <CategoryProductsSkeleton key={items.length} compact />;
}
