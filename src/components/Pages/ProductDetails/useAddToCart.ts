import { type RefObject, useState } from 'react';
import type { KitSelectionHandle } from './kitSelection';
import { handleRequestError } from '@/components/Shared/messages';
import { handleAddProductsInCart } from '@/contexts/Cart/addProducts';
import { isHttpError } from '@/platform/http';
import { showSnackbar } from '@/platform/snackbar';
import { type CatalogProduct, getProductsByIds } from '@/services/catalogue/products';

const FAILED = 'Ocorreu um erro ao adicionar o produto ao carrinho!';

/** The add-to-cart action and busy flag of one button. Each press adds one more unit. */
export function useAddToCart(kitSelection?: RefObject<KitSelectionHandle>) {
  const [isAdding, setIsAdding] = useState(false);

  async function add(product: CatalogProduct): Promise<void> {
    const kitItems = kitSelection?.current.getSelectedItems() ?? [];
    kitSelection?.current.reset();
    const products = [product];
    await Promise.all(
      kitItems.map(async ({ productId }) => {
        const [record] = await getProductsByIds([productId]);
        if (record) products.push(record);
      }),
    ).catch(() => Promise.reject(new Error(FAILED)));
    await handleAddProductsInCart(products);
    const text =
      products.length > 1
        ? 'Produtos adicionados ao carrinho com sucesso!'
        : 'Produto adicionado ao carrinho com sucesso!';
    showSnackbar({ text });
  }

  /** Shows a success or error message. Never rejects. */
  async function addToCart(product: CatalogProduct): Promise<void> {
    setIsAdding(true);
    await add(product).catch((error: Error) => {
      // The cart's error messages are meant for the customer; the HTTP client's are not.
      const reason = isHttpError(error) ? '' : error.message;
      handleRequestError(reason || FAILED);
    });
    setIsAdding(false);
  }

  return { isAdding, addToCart };
}
