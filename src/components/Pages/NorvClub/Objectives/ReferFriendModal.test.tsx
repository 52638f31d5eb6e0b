import { render, screen, userEvent } from '@testing-library/react-native';
import { ReferFriendModal } from './ReferFriendModal';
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
