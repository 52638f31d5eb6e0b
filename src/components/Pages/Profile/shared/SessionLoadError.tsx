import { LoadFailure } from '@/components/Shared/LoadFailure';
import { reloadSession } from '@/contexts/Login/reloadSession';

export const SessionLoadError = ({ children }: { children: string }) => (
  <LoadFailure text={children} onRetry={reloadSession} />
);
