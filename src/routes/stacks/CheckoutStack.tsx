import { navigationOptionsStyle, navigationStackSearchWithBack } from '../headerPresets';
import { titled, withBack } from '../routeHeaders';
import { screen, Stack } from '../stack';
import { ErrorBoundary } from '@/components/Shared/ErrorBoundary';

export function CheckoutStack() {
  return (
    <ErrorBoundary section="Checkout">
      <Stack screenOptions={navigationOptionsStyle}>
        {screen('CheckoutUserDataResume', withBack, titled)}
        {screen('PaymentSelect', withBack, titled)}
        {screen('ConfirmOrder', withBack, titled)}
        {screen('familyContent', navigationStackSearchWithBack)}
      </Stack>
    </ErrorBoundary>
  );
}
