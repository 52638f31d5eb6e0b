interface Item {
  id?: string;
  productId?: string;
  /** The same value, under the name that some records use. */
  productID?: string;
  quantity?: number;
}

/** The inputs of a delivery quote. A new quote is needed only when this value changes. */
export const getCartItemsFingerprint = (items?: readonly Item[] | null): string =>
  (items ?? [])
    .map(
      ({ id, productId, productID, quantity }) =>
        `${id || ''}-${productId || productID || ''}-${quantity || 0}`,
    )
    .join('|');

type Address = { addressType?: string | null; country?: string | null };

const withoutGaps = (record?: object | null) =>
  Object.fromEntries(Object.entries(record ?? {}).filter(([, value]) => (value ?? null) !== null));

/** An address in the platform's format, with missing fields taken from `fallback`. */
export function sanitizeAddress<Fields extends Address>(
  address?: Fields | null,
  fallback?: Fields | null,
): Partial<Fields> | null {
  if (!address && !fallback) return null;
  const merged: Address = { ...withoutGaps(fallback), ...withoutGaps(address) };
  return {
    ...merged,
    addressType: merged.addressType || 'residencial',
    country: merged.country || 'BRA',
  } as Partial<Fields>;
}

/** Converts "5bd" to "5". */
export const convertBusinessDay = (text?: string): string | undefined => text?.replace(/\D/g, '');

/** Converts "5bd" to "5 dias úteis". An estimate in hours is returned unchanged. */
export function deliveryTime(estimate = ''): string {
  if (!estimate || estimate.includes('h')) return estimate;
  const count = convertBusinessDay(estimate);
  return count === '1' ? '1 dia útil' : `${count} dias úteis`;
}
