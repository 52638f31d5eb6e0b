import { type ReactNode, useState } from 'react';
import { ErrorBoundary } from '@/components/Shared/ErrorBoundary';
import { NorvButton } from '@/components/Shared/NorvButton';
import { handleLogout } from '@/contexts/Login/handleLogout';

/**
 * The outermost error boundary, around the providers. A customer's own data can make one of them
 * throw at every start, so it also offers to log out.
 */
export function AppBoundary({ children }: { children: ReactNode }) {
  const [logouts, setLogouts] = useState(0);
  const logOut = async () => {
    await handleLogout();
    setLogouts((count) => count + 1);
  };
  return (
    <ErrorBoundary
      section="App"
      resetKey={logouts}
      otherWayOut={
        <NorvButton variant="retry" onPress={logOut}>
          Sair da conta
        </NorvButton>
      }
    >
      {children}
    </ErrorBoundary>
  );
}
