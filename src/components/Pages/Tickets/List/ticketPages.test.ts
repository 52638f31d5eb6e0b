import { customers } from '../../../../../sandbox/customers/data/customers.ts';
import { createTicketPages } from './ticketPages';
import { setLogin, updateUserData } from '@/contexts/Login/loginSession';
import { biometricCredentials } from '@/services/session/biometricCredentials';

const { manyOrders: bruno } = customers;

test('a further page whose token has expired loads at the next attempt', async () => {
  await biometricCredentials.save(bruno);
  setLogin(bruno.email);
  updateUserData({ email: bruno.email, id: bruno.record.id });
  const loadPage = createTicketPages();
  expect(await loadPage(1)).toMatchObject({ items: { length: 10 }, isLast: false });

  sandbox.state.ticketSessions.expire();
  await expect(loadPage(2)).rejects.toMatchObject({ page: 1 });
  expect(await loadPage(2)).toMatchObject({ items: { length: 3 }, isLast: true });
});
