/** Searches and lists are served from an index, which shows a change about a second late. */
export class SearchIndex {
  delayMs = 1000;
  private caughtUpAt = 0;

  /** Whether a change that was made at this time still doesn't show. */
  misses(changedAt: number): boolean {
    return changedAt > this.caughtUpAt && changedAt > Date.now() - this.delayMs;
  }

  /** Lets every change so far show at once. */
  catchUp(): void {
    this.caughtUpAt = Date.now();
  }
}
