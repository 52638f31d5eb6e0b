import { LoadFailure } from '@/components/Shared/LoadFailure';
import { NorvButton } from '@/components/Shared/NorvButton';
import { CategoryProductsSkeleton } from '@/components/Shop/Listing/CategoryProductsSkeleton';
import { NothingFound } from '@/components/Shop/Listing/NothingFound';
import type { CatalogProduct } from '@/services/catalogue/products';
import type { Pages } from '@/stores/usePages';

interface Props extends Pages<CatalogProduct> {
  /** The list was requested by the filter menu, whose failure shows the empty page. */
  isFromFilterMenu: boolean;
}

/** The list's footer: a skeleton, the empty page, or a button that repeats a failed request. */
export function ListEnd(props: Props) {
  const { items, isLoading, isLast, error, loadNext, retry, isFromFilterMenu } = props;
  if (isLoading) return items.length ? null : <CategoryProductsSkeleton />;
  if (error && items.length) {
    return (
      <NorvButton variant="listEnd" onPress={loadNext}>
        Carregar mais produtos
      </NorvButton>
    );
  }
  if (error && !isFromFilterMenu) {
    return <LoadFailure text="Não foi possível carregar os produtos." onRetry={retry} />;
  }
  if (!items.length) return <NothingFound onRetry={error ? retry : undefined} />;
  // A new key for each page: a reused skeleton would shift down when the page is inserted above it.
  return isLast ? null : <CategoryProductsSkeleton key={items.length} compact />;
}
