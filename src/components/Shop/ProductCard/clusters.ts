import type { CollectionHighlight } from '@/services/catalogue/highlights';
import type { CatalogProduct } from '@/services/catalogue/products';

/** The collections whose products ship free. */
const FRETE_GRATIS = ['290', '291', '292'];
const COPILOT_PLUS_PC = '412';

const isIn = ({ productClusters }: CatalogProduct, codes: string[]) =>
  codes.some((code) => code in (productClusters ?? {}));

export const shipsFree = (product: CatalogProduct) => isIn(product, FRETE_GRATIS);

/** True when the product is in the Copilot cluster or one of its highlights sets `copilot`. */
export const isCopilotPc = (
  product: CatalogProduct,
  highlights: readonly CollectionHighlight[] = [],
): boolean => highlights.some(({ copilot }) => copilot) || isIn(product, [COPILOT_PLUS_PC]);
