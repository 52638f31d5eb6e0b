import { keyValueStore } from '../keyValueStore';
import { secureStore } from '.';

const { emptyAfterReinstall } =
  jest.requireActual<typeof import('./emptyAfterReinstall')>('./emptyAfterReinstall');

test.each([
  ['a reinstall forgets the password that the phone kept', [], null],
  ['an update keeps it', [['@norvZuvido:token', 'plain']], 'secret'],
])('%s', async (_name, plain, expected) => {
  for (const key of await keyValueStore.keys()) await keyValueStore.remove(key);
  for (const [key, value] of plain) await keyValueStore.set(key!, value!);
  await secureStore.set('@myApp:biometricPass', 'secret');
  await emptyAfterReinstall(secureStore);
  expect(await secureStore.get('@myApp:biometricPass')).toBe(expected);

  await secureStore.set('@myApp:biometricPass', 'of this install');
  await emptyAfterReinstall(secureStore);
  expect(await secureStore.get('@myApp:biometricPass')).toBe('of this install');
});
