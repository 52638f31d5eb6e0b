import type { CatalogProduct } from '@/services/products';

/** The collections whose products ship free. */
export const FRETE_GRATIS = ['290', '291', '292'];
export const COPILOT_PLUS_PC = '412';

const isIn = ({ productClusters = {} }: CatalogProduct, codes: string[]) =>
  codes.some((code) => code in productClusters);

export const shipsFree = (product: CatalogProduct) => isIn(product, FRETE_GRATIS);
export const isCopilotPc = (product: CatalogProduct) => isIn(product, [COPILOT_PLUS_PC]);
