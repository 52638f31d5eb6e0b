import { useNavigation } from '@react-navigation/native';
import { CartButton } from './CartButton';
import { navigateToCart } from '@/navigation/backTarget';
import type { AppNavigation } from '@/navigation/params';

export function HeaderRightIcons() {
  const navigation = useNavigation<AppNavigation>();
  return <CartButton openCart={() => navigateToCart(navigation)} />;
}
