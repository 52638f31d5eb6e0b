import { pick, picked, useIsPicked } from './picks';
import { CheckBox } from '@/components/Shared/CheckBox';
import { handleRemoveProductToCompare, MAX_COMPARE_PRODUCTS } from '@/contexts/Cart/comparison';
import { showSnackbar } from '@/platform/snackbar';
import type { CatalogProduct } from '@/services/catalogue/products';

/** The check box beside a card in compare mode. */
export function CompareCheckBox({ product }: { product: CatalogProduct }) {
  const isPicked = useIsPicked(product);
  function toggle() {
    if (isPicked) handleRemoveProductToCompare(product.productId);
    else if (picked().length < MAX_COMPARE_PRODUCTS) pick(product);
    else {
      const text = `Selecione apenas ${MAX_COMPARE_PRODUCTS} produtos para comparar.`;
      showSnackbar({ text });
    }
  }
  return (
    <CheckBox
      accessibilityLabel={`Comparar ${product.productName}`}
      value={isPicked}
      onChange={toggle}
    />
  );
}
