import { biometricSettings } from './biometricSettings';
import { keyValueStore } from '@/platform/keyValueStore';

test('an automatic login needs biometrics, no manual logout and a readable storage', async () => {
  const { allowsAutomaticLogin } = biometricSettings;
  expect(await allowsAutomaticLogin()).toBe(false);
  await biometricSettings.setEnabled(true);
  expect(await allowsAutomaticLogin()).toBe(true);

  jest.spyOn(keyValueStore, 'get').mockRejectedValueOnce(new Error('unreadable'));
  expect(await allowsAutomaticLogin()).toBe(false);

  await biometricSettings.turnOffByLogout();
  await biometricSettings.setEnabled(true);
  expect(await allowsAutomaticLogin()).toBe(false);
});
