import { useNavigation } from '@react-navigation/native';
import { useShareOption } from '@/contexts/ShareOption/ShareOptionProvider';
import type { AppNavigation } from '@/navigation/params';
import type { CatalogProduct } from '@/services/products';
import { useProduct } from '@/stores/useProduct';

/**
 * What a tap on a card does: the header's share icon then shares the product, and its page opens,
 * at once with what the card knows of it.
 */
export function useOpenProduct() {
  const navigation = useNavigation<AppNavigation>();
  const { setOptionShare } = useShareOption();
  return (product: CatalogProduct, isKitLook = false) => {
    useProduct.getState().rememberCard(product);
    setOptionShare(product);
    navigation.push('ProductDetailsPage', { productId: product.productId, isKitLook });
  };
}
