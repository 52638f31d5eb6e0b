/*
 * Holds the cart and the shared product pages, so a product opened from the cart stays in this
 * tab. The cart's back button goes through leaveCart, which needs the route's parameters to find
 * the origin.
 */
import { navigationBack, stackNavigatorScreenOptions } from '../headerPresets';
import { titled } from '../routeHeaders';
import { screen, Stack } from '../stack';
import { productRoutes } from './productRoutes';
import type { ScreenProps } from '@/navigation/params';
import { handleCartStackHeaderBack, navigateCrossTabBack } from '@/navigation/backTarget';
import { SearchListProvider } from '@/contexts/SearchList/SearchListProvider';

export function ShoppingCartStack() {
  return (
    <SearchListProvider>
      <Stack screenOptions={stackNavigatorScreenOptions}>
        {screen('carrinho', (props) => navigationBack(() => leaveCart(props)), titled)}
        {productRoutes}
      </Stack>
    </SearchListProvider>
  );
}

function leaveCart({ navigation, route }: ScreenProps<'carrinho'>) {
  const back = route.params?.back;
  // An origin given by the opener wins; otherwise the cart's own rule decides where to go.
  if (back) navigateCrossTabBack(navigation, back);
  else handleCartStackHeaderBack(navigation);
}
