import { useNavigation } from '@react-navigation/native';
import { CartButton } from './CartButton';
import { navigateToCart } from '@/routes/backTarget';
import type { AppNavigation } from '@/routes/params';

export function HeaderRightIcons() {
  const navigation = useNavigation<AppNavigation>();
  return <CartButton openCart={() => navigateToCart(navigation)} />;
}
