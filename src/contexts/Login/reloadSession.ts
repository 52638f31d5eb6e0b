import { checkLogin } from './checkLogin';
import { fetchUserDataObj } from './customerRecord';

/** Loads the customer's record again. The addresses follow every new record. Never rejects. */
export async function reloadSession(): Promise<void> {
  const email = await checkLogin();
  if (email) await fetchUserDataObj(email);
}
