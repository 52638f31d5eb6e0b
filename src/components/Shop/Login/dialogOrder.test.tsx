import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { advanceClock } from '../../../../test/advanceClock';
import { iosModals } from '../../../../test/iosModal';
import { PaymentOverlays } from '../PaymentResult/PaymentOverlays';
import { CorporateModal } from '../PurchaseGates/CorporateModal';
import { BiometricModal } from './BiometricModal';
import { DialogHost } from '@/components/Shared/DialogHost';
import { PaymentProvider } from '@/contexts/Payment/PaymentProvider';
import { usePaymentState } from '@/contexts/Payment/paymentState';
import { showDialog } from '@/platform/dialog';

jest.mock('react-native/Libraries/Modal/Modal', () => require('../../../../test/iosModal'));
jest.mock('@/platform/nativeModal', () => ({
  nativeModal: { reportsDismiss: true, blocksWhileAnimating: true },
}));

beforeEach(iosModals.reset);

const OFFER = 'Quer acessar a sua conta de forma mais rápida?';

const afterLogin = (due: 'offer' | 'notice' | 'nothing') => (
  <NavigationContainer>
    <BiometricModal visible={due === 'offer'} onConfirm={() => {}} onCancel={() => {}} />
    <CorporateModal visible={due === 'notice'} onContinue={() => {}} />
    <DialogHost />
  </NavigationContainer>
);

test.each([0, 1000])('the payment result waits for a loader shown for %i ms', async (ms) => {
  usePaymentState.setState({ loadingPayment: true });
  await render(
    <PaymentProvider>
      <PaymentOverlays />
    </PaymentProvider>,
  );
  await advanceClock(ms);
  await act(() => usePaymentState.setState({ loadingPayment: false, paymentSuccess: true }));
  expect(await screen.findByText('Finalização da compra')).toBeVisible();
  expect(iosModals.ignored).toEqual([]);
});

test('the corporate notice replaces a biometric offer that is still opening', async () => {
  await render(afterLogin('offer'));
  await advanceClock(53);
  await screen.rerender(afterLogin('notice'));
  expect(await screen.findByText('Aviso importante:')).toBeVisible();
  expect(screen.queryByText(OFFER)).toBeNull();
  expect(iosModals.ignored).toEqual([]);
});

test.each(['alert', 'offer'])(
  '"Endereço sem CEP" and the offer take turns, %s first',
  async (first) => {
    const title = 'Endereço sem CEP';
    await render(afterLogin(first === 'offer' ? 'offer' : 'nothing'));
    await act(() => showDialog({ title }));
    await screen.rerender(afterLogin('offer'));
    await advanceClock(2000);
    const second = first === 'offer' ? title : OFFER;
    expect(screen.queryByText(second)).toBeNull();

    if (first === 'offer') await screen.rerender(afterLogin('nothing'));
    else await fireEvent.press(screen.getByText('OK'));
    expect(await screen.findByText(second)).toBeVisible();
    expect(iosModals.ignored).toEqual([]);
    if (first === 'offer') await fireEvent.press(screen.getByText('OK'));
  },
);
