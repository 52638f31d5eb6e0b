import { act, renderHook } from '@testing-library/react-native';
import { customers } from '../../../../../sandbox/customers/data/customers.ts';
import { useRedeemDialog } from './useRedeemDialog';
import { useLoginSession } from '@/contexts/Login/loginSession';
import { snackbars } from '@/platform/snackbar';
import { getCustomerPoints, getRewards } from '@/services/club/norvClub';

const { email } = customers.adult;

test('a redemption that ends later leaves the dialog of another reward open, and names its own', async () => {
  useLoginSession.setState({ userData: { email }, userLogin: email });
  const customerData = await getCustomerPoints(email);
  const [sent, next] = (await getRewards()).filter(({ RewardType }) => RewardType === 0);
  const handleCustomerData = jest.fn();
  const { result } = await renderHook(() => useRedeemDialog({ customerData, handleCustomerData }));
  const held = sandbox.hold('/redeem/');

  await act(async () => result.current.open(sent!));
  await act(async () => void result.current.handleConfirm());
  await held.arrived;
  await act(async () => result.current.close());
  await act(async () => result.current.open(next!));
  held.release();
  await act(() => sandbox.settled());

  expect(result.current.dialog).toMatchObject({ reward: next, step: 'description' });
  expect(snackbars.current()?.text).toBe(`Troca confirmada: cupom de ${sent!.Value}%`);
  expect(handleCustomerData).toHaveBeenCalledTimes(1);
});
