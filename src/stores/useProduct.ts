import { create } from 'zustand';
import { type CatalogProduct, getProduct } from '@/services/products';

interface ProductStore {
  /** The record last seen of each product, for the whole run of the app. */
  productMap: Record<string, CatalogProduct | undefined>;
  /** Loads a record anew; the one already held stays when that fails. */
  fetchProduct(productId: string): Promise<void>;
  setProductCache(productId: string, product?: CatalogProduct): void;
  /** Keeps what a card shows of a product, so that the product's page can open with it. */
  rememberCard(product: CatalogProduct): void;
}

export const useProduct = create<ProductStore>((set, get) => ({
  productMap: {},

  async fetchProduct(productId) {
    const response = await getProduct(productId);
    const product = Array.isArray(response) ? response[0] : (response as CatalogProduct);
    const known = get().productMap[productId];
    // A failed or empty refresh must not take the record off the screen.
    if (known?.productId && !product?.productId) return;
    // A record that hasn't changed stays the same one: its page needn't be drawn again.
    if (JSON.stringify(known) === JSON.stringify(product)) return;
    get().setProductCache(productId, product);
  },

  setProductCache: (productId, product) =>
    set(({ productMap }) => ({ productMap: { ...productMap, [productId]: product } })),

  rememberCard(product) {
    const { productMap, setProductCache } = get();
    if (!productMap[product.productId]?.productId) setProductCache(product.productId, product);
  },
}));
