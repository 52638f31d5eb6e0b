import { advanceTime } from '../../test/clock';
import { navigate, navigationRef } from './navigationRef';

type Container = NonNullable<typeof navigationRef.current>;

test.each([
  { attachedAfter: 300, isDelivered: true },
  { attachedAfter: 1200, isDelivered: true },
  { attachedAfter: 2000, isDelivered: false },
])('navigate with a container attached after $attachedAfter ms', async (example) => {
  const deliver = jest.fn();
  navigationRef.current = null;
  navigate('loginStack', { screen: 'login' });

  await advanceTime(example.attachedAfter);
  navigationRef.current = { isReady: () => true, navigate: deliver } as unknown as Container;
  await advanceTime(5000);

  const calls = example.isDelivered ? [['loginStack', { screen: 'login' }]] : [];
  expect(deliver.mock.calls).toEqual(calls);
});
