import { SESSION_EXPIRED_EVENT, SESSION_RENEWED_EVENT, sessionExpiryBus } from './sessionExpiryBus';
import { events } from '@/utils/events';

const { emitSessionExpired, emitSessionRenewalFailed, emitSessionRenewed, waitForSessionRenewal } =
  sessionExpiryBus;

test('an episode opens once and releases in order all who waited', async () => {
  const opened = jest.fn();
  const unsubscribe = events.on(SESSION_EXPIRED_EVENT, opened);
  emitSessionExpired();
  emitSessionExpired();
  unsubscribe();
  expect(opened).toHaveBeenCalledTimes(1);

  const released: number[] = [];
  const waiting = [1, 2, 3].map((each) => waitForSessionRenewal().then(() => released.push(each)));
  emitSessionRenewed();
  expect(sessionExpiryBus.isHandlingSessionExpired()).toBe(false);
  await Promise.all(waiting);
  expect(released).toEqual([1, 2, 3]);
});

test('a failed one rejects them, and the next starts with nobody', async () => {
  emitSessionExpired();
  const waiting = waitForSessionRenewal();
  emitSessionRenewalFailed();
  await expect(waiting).rejects.toThrow('Session renewal failed');
});

test('a listener that breaks leaves nobody waiting', async () => {
  const unsubscribe = events.on(SESSION_RENEWED_EVENT, () => {
    throw new Error('listener');
  });
  emitSessionExpired();
  const waiting = waitForSessionRenewal();
  expect(emitSessionRenewed).toThrow('listener');
  unsubscribe();
  expect(await waiting).toBe(true);
});
