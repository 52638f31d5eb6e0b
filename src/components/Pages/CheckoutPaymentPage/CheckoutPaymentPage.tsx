import { CheckoutPaymentPageComponent } from './CheckoutPaymentPageComponent';
import { useCheckoutSteps } from './useCheckoutSteps';
import type { ScreenProps } from '@/navigation/params';

/** The last step of a purchase. */
export function CheckoutPaymentPage({ navigation }: ScreenProps<'PaymentSelect'>) {
  useCheckoutSteps();
  return <CheckoutPaymentPageComponent navigation={navigation} />;
}
