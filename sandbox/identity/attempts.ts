/** Counts failures per key and blocks the key for a while after too many. */
export class Attempts {
  readonly limit: number;
  private readonly blockFor: number;
  private readonly failures = new Map<string, { count: number; until: number }>();

  constructor(limit: number, hoursBlocked: number) {
    this.limit = limit;
    this.blockFor = hoursBlocked * 3_600_000;
  }

  fail(who: string): void {
    // An expired entry counts as none, because `left` then gives the whole limit. With limit 5 and
    // two live failures this is 5 - 3 + 1 = 3; after expiry it is 5 - 5 + 1 = 1.
    const count = this.limit - this.left(who) + 1;
    // Each failure restarts the period for the whole count.
    this.failures.set(who, { count, until: Date.now() + this.blockFor });
  }

  left(who: string): number {
    const { count, until } = this.failures.get(who) ?? { count: 0, until: 0 };
    return until > Date.now() ? this.limit - count : this.limit;
  }

  blocked(who: string): boolean {
    return this.left(who) <= 0;
  }

  forget(who: string): void {
    this.failures.delete(who);
  }
}
