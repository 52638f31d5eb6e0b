import type { ReactNode } from 'react';
import { ErrorBoundary } from '@/components/Shared/ErrorBoundary';
import type { CatalogProduct } from '@/services/catalogue/products';

interface Props {
  /** Names the block in crash reports. */
  name: string;
  /** A refreshed record renders a failed block again. */
  product: CatalogProduct;
  /** Shows the error view with this retry action. Without it a failed block is hidden. */
  onRetry?(): void;
  children: ReactNode;
}

/** The error boundary of one block of the product page. */
export const ProductBlock = ({ name, product, onRetry, children }: Props) => (
  <ErrorBoundary
    section={`Product:${name}`}
    resetKey={product}
    fallback={onRetry ? undefined : null}
    onRetry={onRetry}
  >
    {children}
  </ErrorBoundary>
);
