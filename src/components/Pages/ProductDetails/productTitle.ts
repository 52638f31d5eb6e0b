import type { CatalogProduct } from '@/services/catalogue/products';

/** Splits the SKU's name into the product title and the model that follows it. */
export function productTitle(product: CatalogProduct): { title: string; model: string } {
  const { name = product.productName, complementName } = product.items?.[0] ?? {};
  const productModel = [product.Modelo ?? ''].flat().join(' ');
  if (!complementName || complementName === name) {
    return { title: name, model: complementName || productModel };
  }
  const [title] = name.split(complementName);
  return title
    ? { title, model: complementName }
    : { title: product.productName || name, model: productModel };
}
