import useSWR from 'swr';
import { apiClient } from './apiClient';
import { read, type Reader } from './read';

/**
 * A cached GET, read by `declaration` and shared by all callers of one URL, who must therefore pass
 * the same declaration. Without a URL nothing is requested.
 */
export function useFetch<Data>(
  url: string | null | undefined,
  declaration: Reader<Data>,
  enabled = true,
) {
  const { data, error, mutate, isLoading, isValidating } = useSWR<Data, Error>(
    enabled && url ? url : null,
    async (address: string) => read(declaration, (await apiClient.get(address)).data),
  );
  return { data, error, mutate, isLoading, isValidating };
}
