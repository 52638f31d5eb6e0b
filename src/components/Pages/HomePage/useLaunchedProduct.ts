import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useInitialLink } from '@/contexts/ShareOption/ShareOptionProvider';
import type { AppNavigation } from '@/navigation/params';

/** Opens the product named by the deep link that launched the app. */
export function useLaunchedProduct(): void {
  const navigation = useNavigation<AppNavigation<'initial'>>();
  const initialLink = useInitialLink();
  useEffect(() => {
    // Drop whatever follows the id in the URL, such as campaign parameters.
    const [productId] = initialLink.split(/[&#?/]/);
    if (productId) navigation.push('ProductDetailsPage', { productId });
  }, [initialLink, navigation]);
}
