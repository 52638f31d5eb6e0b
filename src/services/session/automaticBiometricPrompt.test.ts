import { automaticBiometricPrompt } from './automaticBiometricPrompt';

const {
  getAutomaticBiometricPromptStatus: status,
  joinAutomaticBiometricPrompt: join,
  releaseAutomaticBiometricPromptLock: release,
  startAutomaticBiometricPrompt: start,
} = automaticBiometricPrompt;

beforeEach(automaticBiometricPrompt.resetAutomaticBiometricPromptSession);

test('a caller during a prompt shares its outcome', async () => {
  const second = jest.fn();
  const outcomes = [start(async () => true), start(second), join()];
  release();
  expect(status()).toBe('prompting');
  expect(await Promise.all(outcomes)).toEqual([true, true, true]);
  expect(second).not.toHaveBeenCalled();
  expect(status()).toBe('idle');
  expect(join()).toBeNull();
});

test('after a refusal there is no prompt until the lock is released', async () => {
  const broken = start(async () => {
    throw new Error('sensor');
  }).then((outcome) => [outcome, status()]);
  expect(await broken).toEqual([false, 'done']);

  const attempt = jest.fn(async () => true);
  expect([await start(attempt), await join()]).toEqual([false, false]);
  expect(attempt).not.toHaveBeenCalled();
  release();
  expect(await start(attempt)).toBe(true);
});
