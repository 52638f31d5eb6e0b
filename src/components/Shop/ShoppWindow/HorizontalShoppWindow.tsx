/*
 * Renders a `WideCard` for each product that `useInBatches` returns and passes the same look to
 * them all.
 */
import { useInBatches } from './useInBatches';
import { WideCard } from './WideCard';
import type { BadgeInfo } from '@/services/catalogue/badges';
import type { CatalogProduct } from '@/services/catalogue/products';

interface Props {
  products?: CatalogProduct[];
  badge?: BadgeInfo | null;
  border?: boolean;
  theme?: string;
}

/** A column of full-width cards. */
export function HorizontalShoppWindow({ products, ...look }: Props) {
  // A product with an empty id takes its position as the key.
  return useInBatches(products).map((product, at) => (
    <WideCard key={product.productId || at} product={product} {...look} />
  ));
}
