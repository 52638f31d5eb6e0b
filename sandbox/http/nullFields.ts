import { createHash } from 'node:crypto';

export interface NullOptions {
  /** From 0 to 1. */
  share: number;
  seed: number;
}

/**
 * Replaces a random share of a JSON response's fields and list entries with `null`. The same seed
 * and route always give the same result, in whatever order the requests arrive.
 */
export async function nullFields(response: Response, route: string, { share, seed }: NullOptions) {
  if (!response.ok || !response.headers.get('content-type')?.includes('json')) return response;
  let state = createHash('sha1').update(`${seed} ${route}`).digest().readUInt32BE();
  const random = () => (state = (Math.imul(state, 1664525) + 1013904223) >>> 0) / 2 ** 32;
  const body = JSON.stringify(await response.json(), (key, value) =>
    key && random() < share ? null : value,
  );
  return new Response(body, response);
}
