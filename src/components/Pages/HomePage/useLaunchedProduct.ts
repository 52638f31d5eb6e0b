import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { useInitialLink } from '@/contexts/ShareOption/ShareOptionProvider';
import type { AppNavigation } from '@/navigation/params';

/** Opens the product that the link which launched the app asks for. */
export function useLaunchedProduct(): void {
  const navigation = useNavigation<AppNavigation>();
  const initialLink = useInitialLink();
  useEffect(() => {
    // What follows in the address, such as a campaign's name, is no part of the id.
    const [productId] = initialLink.split(/[&#?/]/);
    if (productId) navigation.push('ProductDetailsPage', { productId });
  }, [initialLink, navigation]);
}
