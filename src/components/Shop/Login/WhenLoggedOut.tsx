import type { ReactNode } from 'react';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { Loader } from '@/components/Shared/Loader';
import { checkLogin } from '@/contexts/Login/checkLogin';
import { useLogin } from '@/contexts/Login/loginSession';

/** The view for guests. It waits for the customer of a stored session, whose load can fail. */
export function WhenLoggedOut({ children }: { children: ReactNode }) {
  const isGuest = useLogin((session) => !session.userToken);
  const isLoading = useLogin((session) => session.isLoading);
  const hasLoadFailed = useLogin((session) => session.hasLoadFailed);

  if (isGuest) return children;
  if (isLoading) return <Loader />;
  if (!hasLoadFailed) return children;
  return <LoadFailure text="Não foi possível carregar seus dados." onRetry={checkLogin} />;
}
