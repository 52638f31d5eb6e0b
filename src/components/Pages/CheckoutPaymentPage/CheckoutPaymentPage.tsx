import { CheckoutPaymentPageComponent } from './CheckoutPaymentPageComponent';
import { useBuyerGate } from './useBuyerGate';
import { useCheckoutSteps } from './useCheckoutSteps';
import { Loader } from '@/components/Shared/Loader';
import type { ScreenProps } from '@/navigation/params';

export function CheckoutPaymentPage({ navigation }: ScreenProps<'PaymentSelect'>) {
  useCheckoutSteps();
  const mayPay = useBuyerGate();
  return mayPay ? <CheckoutPaymentPageComponent navigation={navigation} /> : <Loader />;
}
