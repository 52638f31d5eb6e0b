/** One call to an outside service: which, and what it was told. */
export type VendorCall = [call: string, ...told: unknown[]];

// A long day in the shop must not fill the phone's memory.
const KEPT = 200;
const record: VendorCall[] = [];

/** Stands where a vendor's SDK will be called. */
export function recordCall(...call: VendorCall): void {
  record.push(call);
  if (record.length > KEPT) record.shift();
}

/** What the outside services were told, oldest first; `name` is a part of "commerceEvents.log". */
export const calls = (name = ''): VendorCall[] => record.filter(([call]) => call.includes(name));

export const clearCalls = (): void => void record.splice(0);

// Journeys in a browser read the record from the page.
Object.assign(globalThis, { vendorCalls: calls });
