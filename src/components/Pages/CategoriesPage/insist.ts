const PAUSE_MS = 1000;

/** Does it again when it fails, twice at most. */
export async function insist<Result>(work: () => Promise<Result>, times = 2): Promise<Result> {
  try {
    return await work();
  } catch (error) {
    if (!times) throw error;
    await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    return insist(work, times - 1);
  }
}
