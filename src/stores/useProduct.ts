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
    const answer = await getProduct(productId);
    const product = Array.isArray(answer) ? answer[0] : (answer as CatalogProduct);
    const hasFailed = product && !Object.keys(product).length;
    if (hasFailed && get().productMap[productId]) return;
    get().setProductCache(productId, product);
  },

  setProductCache: (productId, product) =>
    set(({ productMap }) => ({ productMap: { ...productMap, [productId]: product } })),

  rememberCard(product) {
    const { productMap, setProductCache } = get();
    if (!productMap[product.productId]?.productId) setProductCache(product.productId, product);
  },
}));
