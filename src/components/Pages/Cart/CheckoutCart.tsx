import { Cart } from './Cart';
import { ScrollViewTop } from '@/components/Shared/ScrollViewTop';
import type { ScreenProps } from '@/navigation/params';

/** The cart as the first checkout step, scrolled to the top whenever it is shown. */
export const CheckoutCart = (props: ScreenProps<'CheckoutUserDataResume'>) => (
  <ScrollViewTop>
    <Cart {...props} />
  </ScrollViewTop>
);
