import { useEffect } from 'react';
import { useCartProducts } from '@/contexts/Cart/useCartProducts';
import { handleClearProductToCompare, handleProductToCompare } from '@/contexts/Cart/comparison';
import type { CatalogProduct } from '@/services/catalogue/products';

export const picked = () => useCartProducts.getState().productIdCompareToProducts;

export const useIsPicked = ({ productId }: CatalogProduct) =>
  useCartProducts(({ productIdCompareToProducts }) =>
    productIdCompareToProducts.some(({ id }) => id === productId),
  );

export const pick = ({ productId, Modelo, categories }: CatalogProduct) =>
  handleProductToCompare({ id: productId, model: [Modelo].flat()[0] ?? '', categories });

/** Clears the comparison selection when the list leaves compare mode. */
export function useClearPicksAfterCompare(isToCompare = false) {
  useEffect(() => (isToCompare ? handleClearProductToCompare : undefined), [isToCompare]);
}
