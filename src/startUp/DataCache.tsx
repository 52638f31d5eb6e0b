import type { ReactNode } from 'react';
import { SWRConfig, unload } from 'swr';
import { onCustomerLeft } from '@/services/session/currentCustomer';

// Also drops responses that are still outstanding. Mounted screens request their data again.
onCustomerLeft(() => unload());

const CACHE = {
  revalidateOnFocus: false,
  revalidateOnReconnect: false,
  dedupingInterval: 5000,
  errorRetryCount: 2,
  errorRetryInterval: 3000,
};

/** The cache behind `useFetch`. */
export function DataCache({ children }: { children: ReactNode }) {
  return <SWRConfig value={CACHE}>{children}</SWRConfig>;
}
