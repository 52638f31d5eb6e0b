import { GREEN_TEXT } from '../ProductCard/cardColors';
import { pick, picked, useIsPicked } from './picks';
import { NorvButton } from '@/components/Shared/NorvButton';
import { handleRemoveProductToCompare, MAX_COMPARE_PRODUCTS } from '@/contexts/Cart/comparison';
import { showSnackbar } from '@/platform/snackbar';
import type { CatalogProduct } from '@/services/catalogue/products';
import { colors } from '@/theme/colors';
import { areCategoriesComparable, getComparisonCategoryInfo } from '@/utils/comparisonRules';

/** Replaces a card's "Comprar" in compare mode. */
export function CompareButton({ product }: { product: CatalogProduct }) {
  const isPicked = useIsPicked(product);
  return (
    <NorvButton
      variant="card"
      aria-label={`${isPicked ? 'Remover' : 'Adicionar à comparação'} ${product.productName}`}
      textColor={isPicked ? colors.darkColor : GREEN_TEXT}
      style={isPicked && PICKED}
      onPress={() =>
        isPicked ? handleRemoveProductToCompare(product.productId) : clickProductToCompare(product)
      }
    >
      {isPicked ? 'Remover' : 'Adicionar à comparação'}
    </NorvButton>
  );
}

function clickProductToCompare(product: CatalogProduct) {
  const info = getComparisonCategoryInfo(product.categories);
  const isComparable = picked().every(({ categories }) =>
    areCategoriesComparable(getComparisonCategoryInfo(categories), info),
  );
  if (picked().length >= MAX_COMPARE_PRODUCTS) {
    showSnackbar({ text: `Selecione até ${MAX_COMPARE_PRODUCTS} produtos para comparar.` });
  } else if (isComparable) pick(product);
  else showSnackbar({ text: 'Só é possível comparar produtos da mesma categoria.' });
}

const PICKED = {
  borderColor: colors.compareMode.selected,
  backgroundColor: colors.compareMode.selected,
};
