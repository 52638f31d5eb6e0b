/*
 * Exercises a key-value store and the effect of loading its module on the global sessionStorage.
 */
import { sessionStorage, Storage } from './sessionStorage';

test('keys keep their insertion order until the store is cleared', () => {
  const storage = new Storage();
  storage.setItem('b', '1');
  storage.setItem('a', '2');
  // Setting an existing key replaces its value but keeps its place, so "b" stays first and the
  // length is 2.
  storage.setItem('b', '3');
  expect([storage.key(0), storage.key(1), storage.key(2)]).toEqual(['b', 'a', undefined]);
  expect([storage.getItem('b'), storage.getItem('c'), storage.length]).toEqual(['3', undefined, 2]);
  storage.removeItem('b');
  expect(storage.key(0)).toBe('a');
  storage.clear();
  expect(storage.length).toBe(0);
});

test('becomes the global sessionStorage only where there is none', () => {
  expect(globalThis.sessionStorage).toBe(sessionStorage);

  const browsers = {};
  Object.assign(globalThis, { sessionStorage: browsers });
  // Loads the module afresh, this time with a global already present.
  jest.isolateModules(() => require('./sessionStorage'));
  expect(globalThis.sessionStorage).toBe(browsers);
});
