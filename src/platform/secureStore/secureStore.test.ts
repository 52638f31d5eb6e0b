import { safeKey } from './safeKey';
import { secureStore, tokenVault } from '.';

test('keys with characters that the device rejects are encoded without collisions', async () => {
  const names = ['@myApp:email', '@myApp.email', '@myApp_email', '_40_myApp:email'];
  for (const name of names) await secureStore.set(name, name);
  for (const name of names) expect(await tokenVault.get(name)).toBe(name);
  expect(names.map(safeKey).filter((key) => !/^[\w.-]+$/.test(key))).toEqual([]);

  await secureStore.remove('@myApp:email');
  expect(await secureStore.get('@myApp:email')).toBeNull();
});
