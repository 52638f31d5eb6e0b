// The cleaning step of every catalogue and content read. Back ends send `null` for an empty
// optional field, and a gateway can answer 200 with HTML or with an error of its own. Records that
// are posted back (order form, customer) must not go through it.

const ERROR_FIELDS = ['message', 'error', 'statusCode'];

export const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** A deep copy without `null` list entries and `null` fields, except the fields named in `keep`. */
export function withoutNulls<Value>(value: Value, keep: readonly string[] = []): Value {
  if (Array.isArray(value)) {
    return value.filter((each) => each !== null).map((each) => withoutNulls(each, keep)) as Value;
  }
  if (!isRecord(value)) return value;
  return Object.fromEntries(
    Object.entries(value)
      .filter(([name, field]) => field !== null || keep.includes(name))
      .map(([name, field]) => [name, withoutNulls(field, keep)]),
  ) as Value;
}

/** For a response that must be a record. Throws for anything else, and for a bare error message. */
export function cleanRecord<Data extends object>(
  body: unknown,
  keepNull?: readonly string[],
): Data {
  const names = isRecord(body) ? Object.keys(body) : undefined;
  if (!names || (names.length && names.every((name) => ERROR_FIELDS.includes(name)))) {
    throw new Error('The response is not the expected record');
  }
  return withoutNulls(body, keepNull) as Data;
}

/**
 * For a response that must be a list of records. Throws for anything else, and drops the records
 * that lack a `required` field: name each field that the type doesn't mark optional.
 *
 *   cleanList<MenuCategory>(data, 'id', 'name')
 */
export function cleanList<Entry extends object>(
  body: unknown,
  ...required: (keyof Entry)[]
): Entry[] {
  if (!Array.isArray(body)) throw new Error('The response is not a list');
  return recordsWith<Entry>(withoutNulls(body), ...required);
}

/** For a list inside a cleaned response: its records that have the `required` fields, or []. */
export function recordsWith<Entry extends object>(
  list: readonly Entry[] | undefined,
  ...required: (keyof Entry)[]
): Entry[] {
  if (!Array.isArray(list)) return [];
  return list.filter((entry) => isRecord(entry) && required.every((name) => name in entry));
}

export { rejectHtml } from './http/rejectHtml';
