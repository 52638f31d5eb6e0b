import type { ReactNode } from 'react';
import { type SWRConfiguration, SWRConfig, unload } from 'swr';
import { onCustomerLeft } from '@/services/session/currentCustomer';
import { clock } from '@/utils/clock';

// Also drops responses that are still outstanding. Mounted screens request their data again.
onCustomerLeft(() => unload());

const RETRIES = 2;
const RETRY_MS = 3000;

const CACHE: SWRConfiguration = {
  revalidateOnFocus: false,
  revalidateOnReconnect: false,
  dedupingInterval: 5000,
  // SWR's own retries wait a random and growing time, up to 18 seconds.
  onErrorRetry(_error, _key, _config, revalidate, options) {
    if (options.retryCount <= RETRIES) clock.after(RETRY_MS, () => void revalidate(options));
  },
};

/** The cache behind `useFetch`. */
export function DataCache({ children }: { children: ReactNode }) {
  return <SWRConfig value={CACHE}>{children}</SWRConfig>;
}
