/** Starts a vendor call and ignores its failure: analytics must not fail the action that caused it. */
export async function callVendor(call: () => unknown): Promise<void> {
  try {
    await call();
  } catch {}
}
