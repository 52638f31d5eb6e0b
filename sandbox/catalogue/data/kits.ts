import { offerOf, type CatalogProduct } from './product.ts';
import { chance } from './variant.ts';

/** A product that costs less when bought together with the one on display. */
export interface KitLookItem {
  productId: string;
  id: string;
  name: string;
  images: { imageUrl: string }[];
  listPrice: number;
  priceWithDiscount: number;
  valueSaved: number;
  link: string;
}

/** Companion product lines by sub-category id. */
const COMPANIONS: Record<number, number[]> = {
  11: [702, 901, 802],
  12: [701, 801, 1102],
  13: [702, 902, 802],
  14: [702, 902],
  21: [301, 601, 701],
  22: [302, 603, 702],
  31: [1003, 701],
  32: [1003, 603],
};

const DISCOUNT = 0.12;

/** The ids of the products offered in a kit with this one. Deterministic. */
export const companionsOf = (productId: string, categoryId: number): string[] =>
  (COMPANIONS[categoryId] ?? []).map(
    (line) => `${line}00${Math.floor(chance(`kit ${productId} ${line}`) * 3)}`,
  );

export function kitItem(product: CatalogProduct): KitLookItem {
  const { Price, ListPrice } = offerOf(product);
  const priceWithDiscount = Math.round(Price * (1 - DISCOUNT) * 100) / 100;
  const sku = product.items[0]!;
  return {
    productId: product.productId,
    id: sku.itemId,
    name: product.productName,
    images: [{ imageUrl: sku.images[0]!.imageUrl }],
    listPrice: ListPrice,
    priceWithDiscount,
    valueSaved: Math.round((ListPrice - priceWithDiscount) * 100) / 100,
    link: product.link,
  };
}
