import useSWR from 'swr';
import { cleanList, cleanRecord } from './cleanResponse';
import { FAMILIES_ADDRESS } from './families';
import { apiClient } from './http/apiClient';
import { cleanProducts, productsAddress } from './products';
import { cleanReviewPage, REVIEWS_ADDRESS } from './reviews';

/**
 * The cleaner for the URLs that start with each prefix. It depends on the URL and not on the caller,
 * because callers share the cached result. Add a row for a list, or for a record with required fields.
 */
const CLEANERS: [prefix: string, clean: (body: unknown) => unknown][] = [
  [productsAddress([]), cleanProducts],
  [FAMILIES_ADDRESS, cleanList],
  [REVIEWS_ADDRESS, cleanReviewPage],
];

const cleanJson = (body: unknown) => (Array.isArray(body) ? cleanList(body) : cleanRecord(body));

async function load<Data>(url: string): Promise<Data> {
  const { data } = await apiClient.get(url);
  const clean = CLEANERS.find(([prefix]) => url.startsWith(prefix))?.[1] ?? cleanJson;
  return clean(data) as Data;
}

/** A cached GET, shared by all callers of one URL. Without a URL nothing is requested. */
export function useFetch<Data>(url?: string | null, enabled = true) {
  const { data, error, mutate, isLoading, isValidating } = useSWR<Data, Error>(
    enabled && url ? url : null,
    load<Data>,
  );
  return { data, error, mutate, isLoading, isValidating };
}
