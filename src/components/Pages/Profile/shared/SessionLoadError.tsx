import { LoadFailure } from '@/components/Shared/LoadFailure';
import { checkLogin } from '@/contexts/Login/checkLogin';
import { fetchUserDataObj } from '@/contexts/Login/customerRecord';

/** Loads the customer's record again. The addresses follow every new record. */
async function reloadSession(): Promise<void> {
  const email = await checkLogin();
  if (email) await fetchUserDataObj(email);
}

export const SessionLoadError = ({ children }: { children: string }) => (
  <LoadFailure text={children} onRetry={reloadSession} />
);
