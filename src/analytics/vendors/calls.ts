/** One call to an outside service: its name and arguments. */
export type VendorCall = [call: string, ...args: unknown[]];

// Limits the memory that a long session uses.
const MAX_CALLS = 200;
const record: VendorCall[] = [];

/** Records a call in place of a vendor's SDK. */
export function recordCall(...call: VendorCall): void {
  record.push(call);
  if (record.length > MAX_CALLS) record.shift();
}

/** The recorded calls whose name (such as "commerceEvents.log") contains `name`, oldest first. */
export const calls = (name = ''): VendorCall[] => record.filter(([call]) => call.includes(name));

/** @internal Only tests clear the record. */
export const clearCalls = (): void => void record.splice(0);

// Journeys in a browser read the record from the page.
Object.assign(globalThis, { vendorCalls: calls });
