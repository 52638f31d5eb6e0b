import { useNavigation } from '@react-navigation/native';
import { useShareOption } from '@/contexts/ShareOption/ShareOptionProvider';
import type { AppNavigation } from '@/navigation/params';
import { pushOnce } from '@/navigation/pushOnce';
import type { CatalogProduct } from '@/services/catalogue/products';
import { useProduct } from '@/stores/useProduct';

/**
 * Returns a card's press handler. It caches the product so that the product page renders at once,
 * sets the share target and opens the page.
 */
export function useOpenProduct() {
  const navigation = useNavigation<AppNavigation>();
  const { setOptionShare } = useShareOption();
  return (product: CatalogProduct, isKitLook = false) => {
    useProduct.getState().rememberCard(product);
    setOptionShare(product);
    pushOnce(navigation, 'ProductDetailsPage', { productId: product.productId, isKitLook });
  };
}
