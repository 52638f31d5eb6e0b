import type { CollectionHighlight } from '@/services/highlights';
import type { CatalogProduct } from '@/services/products';
import { COPILOT_PLUS_PC } from '@/components/Shop/ProductCard/clusters';

/** Marked by its own cluster, or by a highlight of one of its collections. */
export const isCopilotPc = (
  product: CatalogProduct,
  highlights: readonly CollectionHighlight[] = [],
): boolean =>
  highlights.some(({ copilot }) => copilot) || COPILOT_PLUS_PC in (product.productClusters ?? {});
