import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';
import { customers } from '../../../../../sandbox/customers/data/customers.ts';
import { settled } from '../../../../../test/settled';
import { useCustomerPoints } from '../useCustomerPoints';
import { Objectives } from './Objectives';
import { setLogin, updateUserData } from '@/contexts/Login/loginSession';

const Tab = ({ email }: { email: string }) => <Objectives points={useCustomerPoints(email)} />;

async function open({ email }: { email: string }) {
  setLogin(email);
  updateUserData({ email });
  await render(<Tab email={email} />);
  await settled();
}

const press = (name: string | RegExp) => userEvent.press(screen.getByRole('button', { name }));

test('a birthday that is saved late leaves the next dialog open', async () => {
  const record = sandbox.state.records.CL.find(({ email }) => email === customers.adult.email)!;
  record.birthDate = null;
  await open(customers.adult);
  await press(/Não sabemos/);
  await fireEvent.changeText(screen.getByLabelText('Data de nascimento'), '10/06/1990');
  const saving = sandbox.hold('POST /admin/norv-club/customer/');
  await press('Cadastrar');
  await saving.arrived;
  await press('Fechar');
  await press('Indicar');
  saving.release();
  await settled();
  expect(screen.getByText('Indique um amigo')).toBeVisible();
});

test('after a failed enrolment, "Tentar novamente" enrols the customer', async () => {
  sandbox.fault('POST /admin/norv-club/customer', { status: 500, times: 1 });
  await open(customers.noOrders);
  await press('Indicar');
  await press('Tentar novamente');
  await settled();
  expect(screen.getByRole('button', { name: 'Whatsapp' })).toBeVisible();
});
