import { act, render, screen } from '@testing-library/react-native';
import { PaymentResultBoundary } from './PaymentResultBoundary';
import { SnackbarHost } from '@/components/Shared/SnackbarHost';
import { Text } from '@/components/Shared/Text';
import { usePaymentState } from '@/contexts/Payment/paymentState';

function Sheet() {
  const { orderId } = usePaymentState((state) => state.paymentInfo);
  if (orderId === 'broken') throw new Error('broken');
  return <Text>{orderId}</Text>;
}

const succeed = (orderId: string) =>
  act(async () => usePaymentState.setState({ paymentSuccess: true, paymentInfo: { orderId } }));

test('a result that fails to render becomes a message, and the next result is shown', async () => {
  // React logs every caught error.
  jest.spyOn(console, 'error').mockReturnValue();
  await render(
    <>
      <PaymentResultBoundary>
        <Sheet />
      </PaymentResultBoundary>
      <SnackbarHost />
    </>,
  );
  await succeed('broken');
  expect(await screen.findByText(/^Pedido realizado/)).toBeTruthy();
  expect(usePaymentState.getState().paymentSuccess).toBe(false);
  await succeed('123');
  expect(screen.getByText('123')).toBeTruthy();
});
