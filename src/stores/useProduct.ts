import { create } from 'zustand';
import { type CatalogProduct, getProduct } from '@/services/catalogue/products';

interface ProductStore {
  /** The latest record of each product. Entries are never evicted. */
  productMap: Record<string, CatalogProduct | undefined>;
  /** Reloads a record. The cached one stays when the response has no usable record. */
  fetchProduct(productId: string): Promise<void>;
  setProductCache(productId: string, product?: CatalogProduct): void;
  /** Caches a card's record, so that the product page can render before its own request ends. */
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
    // Keep the same object for an unchanged record, so that its page doesn't re-render.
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
