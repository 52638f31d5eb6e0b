import type { ComponentType } from 'react';
import { ErrorBoundary } from '@/components/Shared/ErrorBoundary';
import type { CatalogProduct } from '@/services/catalogue/products';

/** Wraps a product card so that a render error hides only that card. */
export function withCardBoundary<Props extends { product: CatalogProduct }>(
  Card: ComponentType<Props>,
) {
  return function CardBoundary(props: Props) {
    return (
      // The key resets the boundary when the same place is given another product.
      <ErrorBoundary key={props.product.productId} section="ProductCard" fallback={null}>
        <Card {...props} />
      </ErrorBoundary>
    );
  };
}
