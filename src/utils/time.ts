import { clock } from './clock';

export const wait = (ms: number) => new Promise<void>((resolve) => void clock.after(ms, resolve));

/** Rejects when `work` has not settled within `ms`. The work itself is not cancelled. */
export function withTimeout<Result>(work: Promise<Result>, ms: number): Promise<Result> {
  return new Promise((resolve, reject) => {
    const cancel = clock.after(ms, () => reject(new Error(`Timed out after ${ms} ms`)));
    work.then(resolve, reject).finally(cancel);
  });
}
