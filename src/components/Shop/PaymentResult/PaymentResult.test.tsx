import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { getStringAsync } from 'expo-clipboard';
import { PaymentResult } from '.';
import { PaymentProvider } from '@/contexts/Payment/PaymentProvider';
import {
  noPaymentResult,
  setLoadingPayment,
  usePaymentState,
} from '@/contexts/Payment/paymentState';
import { snackbars } from '@/platform/snackbar';
import { navigationRef } from '@/navigation/navigationRef';
import { useModalStore } from '@/stores/useModalStore';

const show = (state: Partial<typeof noPaymentResult>) =>
  act(async () => usePaymentState.setState({ ...noPaymentResult, ...state }));

const opened: unknown[] = [];

beforeEach(async () => {
  opened.length = 0;
  navigationRef.current = {
    isReady: () => true,
    navigate: (...target: unknown[]) => opened.push(target),
  } as never;
  useModalStore.setState({ openRateModal: false });
  usePaymentState.setState(noPaymentResult);
  await render(
    <PaymentProvider>
      <PaymentResult />
    </PaymentProvider>,
  );
});

test('while the order is placed only the loader shows, then its sheet', async () => {
  await show({ loadingPayment: true, paymentSuccess: true });
  await screen.findByText('Processando Pagamento');
  expect(screen.queryByText('Finalização da compra')).toBeNull();
  await act(async () => setLoadingPayment(false));
  expect(screen.queryByText('Processando Pagamento')).toBeNull();
  expect(screen.getByText('Finalização da compra')).toBeTruthy();
});

test.each([
  [{ paymentType: 'credit', amountParcels: 1 }, 'Pagamento à vista no cartão', 0],
  [{ paymentType: 'credit', amountParcels: 3 }, undefined, 0],
  [{ paymentType: 'boleto', url: 'https://boleto' }, 'Pagamento à vista no boleto', 0],
  [{ paymentType: 'boleto', url: 'https://b', barCode: '23' }, 'Pagamento à vista no boleto', 3],
  [{ paymentType: 'pix', pixCode: '0002' }, 'Pagamento à vista no Pix', 3],
  [{ paymentType: 'ame', url: 'ame://pay' }, 'Pagamento na AME', 2],
  [{ paymentType: 'pix', totalValue: 0 }, 'Pagamento com vale presente', 0],
] as const)('%j', async (paymentInfo, method, steps) => {
  await show({ paymentSuccess: true, paymentInfo: { orderId: 'v1-01', ...paymentInfo } });
  await screen.findByText('Finalização da compra');
  expect(screen.getByText('v1-01')).toBeTruthy();
  const methods = screen.queryAllByText(/^Pagamento /).map(({ children }) => children[0]);
  expect(methods).toEqual(method ? [method] : []);
  expect(screen.queryAllByText(/^[123]$/)).toHaveLength(steps);
});

test('a Pix order without its code says so and leads to the order', async () => {
  await show({ paymentSuccess: true, paymentInfo: { orderId: 'v1-01', paymentType: 'pix' } });
  expect(await screen.findByText('Não foi possível obter o código Pix.')).toBeVisible();
  await fireEvent.press(screen.getByRole('button', { name: 'Ver pedido' }));
  const params = { screen: 'myRequestProduct', params: { orderId: 'v1-01' } };
  expect(opened).toEqual([['homepage', { screen: 'myRequests', params }]]);
});

test('the code is copied to the clipboard unchanged', async () => {
  const pixCode = '00020126580014br.gov.bcb.pix 5802BR***6304';
  await show({ paymentSuccess: true, paymentInfo: { paymentType: 'pix', pixCode } });
  await fireEvent.press(await screen.findByRole('button', { name: 'Copiar código' }));
  await waitFor(() => expect(snackbars.current()?.text).toBe('Código copiado com sucesso!'));
  expect(await getStringAsync()).toBe(pixCode);
  await act(async () => snackbars.dismiss());
});

test.each([
  ['paymentSuccess', 'Fechar', true],
  ['paymentError', 'Fechar', false],
  ['cardPaymentError', 'Revisar pagamento', false],
])('%s is closed by "%s"', async (flag, name, isAskedToRate) => {
  await show({ [flag]: true, paymentInfo: { orderId: 'v1-01' } });
  await fireEvent.press(await screen.findByRole('button', { name }));
  expect(usePaymentState.getState()).toEqual(noPaymentResult);
  expect(useModalStore.getState().openRateModal).toBe(isAskedToRate);
});

test.each([
  ['paymentSuccess', true],
  ['paymentError', true],
  ['cardPaymentError', false],
])('the back key with %s', async (flag, stays) => {
  await show({ [flag]: true });
  await fireEvent(await screen.findByLabelText(/^Finalização d[ae] compra$/), 'requestClose');
  expect(usePaymentState.getState()).toHaveProperty(flag, stays);
});

test('the contact link opens the customer service with the orders list as its back target', async () => {
  await show({ paymentSuccess: true, paymentInfo: { paymentType: 'pix', pixCode: '1' } });
  await fireEvent.press(await screen.findByText('fale conosco'));
  expect(usePaymentState.getState()).toEqual(noPaymentResult);
  expect(useModalStore.getState().openRateModal).toBe(false);
  const back = { name: 'myRequests', screen: 'myRequestsList' };
  const params = { screen: 'CustomerServiceMenu', params: { back } };
  expect(opened).toEqual([['homepage', { screen: 'home', params }]]);
});
