import useSWR from 'swr';
import { apiClient } from './http/apiClient';

const load = (url: string) => apiClient.get(url).then(({ data }) => data);

/** A cached GET: all who ask for one address share its answer. Without an address nothing is asked. */
export function useFetch<Data>(url?: string | null, enabled = true) {
  const { data, error, mutate, isLoading, isValidating } = useSWR<Data, Error>(
    enabled && url ? url : null,
    load,
  );
  return { data, error, mutate, isLoading, isValidating };
}
