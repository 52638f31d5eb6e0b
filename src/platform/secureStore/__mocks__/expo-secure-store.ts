import { safeKey } from '../safeKey';

// Stands in for the device's store in every Jest test: remembers, and refuses what it refuses. The
// app's own account is signed in, as on any phone a second after its first start.
const kept = new Map([[safeKey('@norvZuvido:auth'), sandbox.state.userPool.signIn().IdToken]]);

function checked(key: string): string {
  if (!/^[\w.-]+$/.test(key)) throw new Error(`Invalid key: ${key}`);
  return key;
}

export const getItemAsync = async (key: string) => kept.get(checked(key)) ?? null;
export const setItemAsync = async (key: string, value: string) =>
  void kept.set(checked(key), value);
export const deleteItemAsync = async (key: string) => void kept.delete(checked(key));
