import { createHash } from 'node:crypto';

export interface DamageOptions {
  /** What takes a field's place: `null`, or a value of another type. */
  by: 'null' | 'otherType';
  /** From 0 to 1. */
  share: number;
  seed: number;
}

const VALUES = ['texto', 7, true, { campo: 'texto' }, ['texto']];
const typeOf = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value);

/**
 * Replaces a random share of a JSON response's fields and list entries. The same seed and route
 * always give the same result, in whatever order the requests arrive.
 */
export async function damageFields(
  response: Response,
  route: string,
  { by, share, seed }: DamageOptions,
) {
  if (!response.ok || !response.headers.get('content-type')?.includes('json')) return response;
  let state = createHash('sha1').update(`${seed} ${route}`).digest().readUInt32BE();
  const random = () => (state = (Math.imul(state, 1664525) + 1013904223) >>> 0) / 2 ** 32;
  const replacement = (value: unknown) => {
    if (by === 'null') return null;
    const others = VALUES.filter((other) => typeOf(other) !== typeOf(value));
    // A copy, because the values inside it may be replaced in turn.
    return structuredClone(others[Math.floor(random() * others.length)]);
  };
  const body = JSON.stringify(await response.json(), (key, value) =>
    key && random() < share ? replacement(value) : value,
  );
  return new Response(body, response);
}
