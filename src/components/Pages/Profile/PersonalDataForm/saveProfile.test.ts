import { renderHook, waitFor } from '@testing-library/react-native';
import { customers } from '../../../../../sandbox/customers/data/customers.ts';
import { settled } from '../../../../../test/settled';
import { startingValues } from './profileForm';
import { saveProfile } from './saveProfile';
import { useCpfCheck } from './useCpfCheck';
import { calls } from '@/analytics/vendors/calls';
import { fetchUserDataObj } from '@/contexts/Login/customerRecord';
import { useLoginSession } from '@/contexts/Login/loginSession';
import { snackbars } from '@/platform/snackbar';
import { userTokenStore } from '@/services/session/userTokenStore';

const { email, record } = customers.adult;

afterEach(snackbars.dismiss);

test('a record without a name is completed, not created a second time', async () => {
  const stored = () => sandbox.state.records.CL.filter((each) => each.email === email);
  stored()[0]!.firstName = null;
  await userTokenStore.saveToken(sandbox.state.sessions.start(email));
  await fetchUserDataObj(email);
  expect(useLoginSession.getState().userData).toEqual({ email });

  expect(await saveProfile(startingValues({ ...record, email }), { email })).toBe(true);
  await settled();
  expect(stored()).toMatchObject([{ id: record.id, firstName: 'Maria' }]);
  expect(calls('user.login')).toEqual([
    ['marketingAutomation.user.login', { email, userId: record.id, phone: '+5511900000000' }],
  ]);
});

test.each([
  ['her own', email, false],
  ["another customer's", customers.minor.email, true],
])('a CPF found in %s record', async (_whose, typedBy, isTaken) => {
  // She may have saved it a moment ago, and the response was lost.
  const { result } = await renderHook(() => useCpfCheck(record.document, { email: typedBy }));
  expect(result.current.blocksSaving).toBe(true);
  await settled();
  await waitFor(() => expect(result.current).toMatchObject({ isTaken, blocksSaving: isTaken }));
});
