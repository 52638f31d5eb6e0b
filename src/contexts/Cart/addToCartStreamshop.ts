import { useLoginSession } from '../Login/loginSession';
import { handleAddProductsInCart } from './addProducts';
import { showSnackbar } from '@/platform/snackbar';
import {
  getProductBySku,
  getProductsByIds,
  type CatalogProduct,
} from '@/services/catalogue/products';
import { getPurchaseRestriction } from '@/utils/ageRules';
import { getPurchaseBlockedMessage } from '@/utils/purchaseBlocked';

/** A product shown in a live video. Any of these ids may identify it in the catalogue. */
export interface VideoProduct {
  productId?: string | number | null;
  id?: string | number | null;
  sku?: string | number | null;
}

async function findProduct({ productId, id, sku }: VideoProduct) {
  for (const candidate of [productId, id]) {
    const [product] = candidate ? await getProductsByIds([candidate]) : [];
    if (product) return product;
  }
  return sku ? getProductBySku(sku) : undefined;
}

/** Adds a product tapped in a live video and shows the outcome in a snackbar. */
export async function addToCartStreamshop(videoProduct: VideoProduct): Promise<void> {
  const restriction = getPurchaseRestriction(useLoginSession.getState().userData || null);
  if (restriction) return showSnackbar({ text: getPurchaseBlockedMessage(restriction) });
  try {
    const product: CatalogProduct | undefined = await findProduct(videoProduct);
    if (!product) throw new Error('Unknown product');
    await handleAddProductsInCart([product]);
    showSnackbar({ text: 'Produto adicionado ao carrinho com sucesso!' });
  } catch {
    showSnackbar({ text: 'Não foi possível adicionar este produto ao carrinho.' });
  }
}
