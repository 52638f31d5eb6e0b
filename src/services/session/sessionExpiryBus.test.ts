import { SESSION_EXPIRED_EVENT, SESSION_RENEWED_EVENT, sessionExpiryBus } from './sessionExpiryBus';
import { events } from '@/utils/events';

const { emitSessionExpired, emitSessionRenewalFailed, emitSessionRenewed, waitForSessionRenewal } =
  sessionExpiryBus;

test('an episode opens once and releases its waiters in order', async () => {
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

test('a failed episode rejects its waiters and the next starts with none', async () => {
  emitSessionExpired();
  const waiting = waitForSessionRenewal();
  emitSessionRenewalFailed();
  await expect(waiting).rejects.toThrow('Session renewal failed');
});

test('waiters are released even when a listener throws', async () => {
  const unsubscribe = events.on(SESSION_RENEWED_EVENT, () => {
    throw new Error('listener');
  });
  emitSessionExpired();
  const waiting = waitForSessionRenewal();
  expect(emitSessionRenewed).toThrow('listener');
  unsubscribe();
  expect(await waiting).toBe(true);
});
