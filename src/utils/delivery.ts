interface Item {
  id?: string;
  productId?: string;
  /** The same, as some records name it. */
  productID?: string;
  quantity?: number;
}

/** What a quote of the delivery depends on: another one is needed only when this changes. */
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

/** An address as the platform takes it: without gaps, which `fallback` may fill. */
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

/** "5bd" as "5". */
export const convertBusinessDay = (text?: string): string | undefined => text?.replace(/\D/g, '');

/** "5bd" as "5 dias úteis"; an estimate in hours as it is. */
export function deliveryTime(estimate = ''): string {
  if (!estimate || estimate.includes('h')) return estimate;
  const count = convertBusinessDay(estimate);
  return count === '1' ? '1 dia útil' : `${count} dias úteis`;
}
