import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { customers } from '../../../../../sandbox/customers/data/customers.ts';
import { settled } from '../../../../../test/settled';
import { ReferFriendModal } from './ReferFriendModal';
import { updateUserData } from '@/contexts/Login/loginSession';
import { snackbars } from '@/platform/snackbar';
import { openAddress } from '@/platform/openAddress';

jest.mock('@/platform/openAddress', () => ({ openAddress: jest.fn(async () => {}) }));

test('a referral link with "&" and "#" reaches WhatsApp whole', async () => {
  const ReferralURL = 'https://loja.example/?indicacao=1&origem=app#clube';
  await render(<ReferFriendModal customerInfo={{ ReferralURL }} handleCloseModal={() => {}} />);
  await userEvent.press(screen.getByRole('button', { name: 'Whatsapp' }));

  const { protocol, searchParams } = new URL(jest.mocked(openAddress).mock.lastCall![0]);
  expect([protocol, searchParams.get('text')]).toEqual([
    'whatsapp:',
    `[Norv] Ganhe desconto com o meu link: ${ReferralURL}`,
  ]);
});

test('a friend whose referral lost its response counts as referred, one who is a customer does not', async () => {
  updateUserData({ email: customers.adult.email });
  await render(<ReferFriendModal customerInfo={{}} handleCloseModal={() => {}} />);
  await userEvent.press(screen.getByRole('button', { name: 'E-mail' }));
  const refer = async (friend: string) => {
    await fireEvent.changeText(screen.getByLabelText('E-mail do seu amigo'), friend);
    await userEvent.press(screen.getByRole('button', { name: 'Indicar' }));
    await settled();
    return snackbars.current()?.text;
  };
  sandbox.fault('/referfriend/', { loseAnswer: true, times: 2 });
  expect(await refer(customers.manyOrders.email)).toBe('Ocorreu um erro, tente novamente.');
  expect(await refer('lia@exemplo.com.br')).toBe('Ocorreu um erro, tente novamente.');
  expect(await refer(customers.manyOrders.email)).toBe('Esse e-mail já foi cadastrado');
  expect(await refer('lia@exemplo.com.br')).toBe('Amigo indicado com sucesso!');
});
