import { safeKey } from './safeKey';
import { secureStore, tokenVault } from '.';

test('names that the device refuses are kept apart all the same', async () => {
  const names = ['@myApp:email', '@myApp.email', '@myApp_email', '_40_myApp:email'];
  for (const name of names) await secureStore.set(name, name);
  for (const name of names) expect(await tokenVault.get(name)).toBe(name);
  expect(names.map(safeKey).filter((key) => !/^[\w.-]+$/.test(key))).toEqual([]);

  await secureStore.remove('@myApp:email');
  expect(await secureStore.get('@myApp:email')).toBeNull();
});
