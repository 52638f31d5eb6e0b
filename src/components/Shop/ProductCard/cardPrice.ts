import { type CatalogProduct, offerOf } from '@/services/catalogue/products';
import { PIX_CODE } from '@/utils/prices';

/** Only a stock of exactly 0 is sold out. */
export const isSoldOut = (product: CatalogProduct) => offerOf(product).AvailableQuantity === 0;

/** The percentage in the name of the product's Pix cluster, unparsed: "05". */
export function pixPercent({ productClusters }: CatalogProduct): string | undefined {
  const text = productClusters?.[PIX_CODE]?.split('pix')[1]?.trim();
  return text && !isNaN(Number(text)) ? text : undefined;
}

/** How far the price is below the list price, in whole percent; 0 without a discount or a price. */
export function discountPercent(product: CatalogProduct): number {
  const { Price = 0, ListPrice = 0 } = offerOf(product);
  return Price && ListPrice > Price ? Math.round(100 - (100 * Price) / ListPrice) : 0;
}
