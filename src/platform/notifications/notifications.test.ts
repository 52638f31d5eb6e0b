import { advanceTime } from '../../../test/clock';
import { device } from '../../../test/device';
import { push } from '../../../test/push';
import { notifications } from '.';

test('registers the device before reading the token', async () => {
  expect(await notifications.token()).toBe('push-token');
});

test.each([
  ['refuse', 'push.register'],
  ['refuse', 'push.token'],
  ['hang', 'push.register'],
  ['hang', 'push.token'],
] as const)('the token is null after "%s" of %s, and is read again later', async (fault, call) => {
  const printed = jest.spyOn(console, 'error').mockImplementation(() => {});
  const recover = device[fault](call);

  const token = notifications.token();
  if (fault === 'hang') await advanceTime(5000);

  expect(await token).toBeNull();
  expect(printed).toHaveBeenCalledWith('[FCM] Falha ao obter token FCM');
  recover();
  expect(await notifications.token()).toBe('push-token');
  printed.mockRestore();
});

test('messages reach their listener with text data only, until it is removed', async () => {
  const received: unknown[] = [];
  const remove = notifications.onMessage((message) => received.push(['foreground', message]));
  notifications.onTap(({ data }) => received.push(['tap', data]));
  notifications.handleInBackground(async (message) => void received.push(['background', message]));

  const notification = { title: 'Oferta', body: 'Só hoje' };
  await push.receive({ notification, data: { product: '1', fcm_options: { image: 'x' } } });
  await push.tap({ notification });
  await push.receiveInBackground({ data: { order: '2' } });
  remove();
  await push.receive({ notification });

  expect(received).toEqual([
    ['foreground', { ...notification, data: { product: '1' } }],
    ['tap', {}],
    ['background', { title: null, body: null, data: { order: '2' } }],
  ]);
});

test('a launch message that cannot be read counts as none', async () => {
  push.launchMessage = { data: { product: '1' } };
  expect(await notifications.launchMessage()).toMatchObject({ data: { product: '1' } });
  device.refuse('push.launchMessage');
  expect(await notifications.launchMessage()).toBeNull();
});
