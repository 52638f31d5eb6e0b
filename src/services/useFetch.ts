import useSWR from 'swr';
import { apiClient } from './http/apiClient';

/** Whoever waits for an answer that never comes must hear of it. */
const LIMIT = { timeout: 30_000 };

const load = (url: string) => apiClient.get(url, LIMIT).then(({ data }) => data);

/** A cached GET: all who ask for one address share its answer. Without an address nothing is asked. */
export function useFetch<Data>(url?: string | null, enabled = true) {
  const { data, error, mutate, isLoading, isValidating } = useSWR<Data, Error>(
    enabled && url ? url : null,
    load,
  );
  return { data, error, mutate, isLoading, isValidating };
}
