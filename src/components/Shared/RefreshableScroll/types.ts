import type { ReactNode } from 'react';

export interface RefreshableScrollProps {
  refreshing: boolean;
  onRefresh(): void;
  children: ReactNode;
}
