import { setOptionShare } from '@/contexts/ShareOption/ShareOptionProvider';
import type { KnownProduct } from '@/navigation/params';
import { getProductsByIds } from '@/services/catalogue/products';

/** `productId` is set by a link. */
export const productToAddress = (params: { product?: KnownProduct; productId?: string }) => ({
  productId: (params.product ?? params).productId,
});

export async function productFromAddress({ productId }: { productId?: string }) {
  const [product] = productId ? await getProductsByIds([productId]) : [];
  if (!product) return undefined;
  // The header's share button offers this product, as it does after the product page.
  setOptionShare(product);
  return { product, productId: product.productId };
}
