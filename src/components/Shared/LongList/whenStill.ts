import { clock } from '@/utils/clock';

const STILL_MS = 200;
const FRAME_MS = 16;

const waiting = new Set<() => void>();
let cancelTimer: (() => void) | undefined;
let isScrolling = false;

function wait(ms = STILL_MS): void {
  cancelTimer?.();
  cancelTimer = clock.after(ms, () => {
    cancelTimer = undefined;
    isScrolling = false;
    const [task] = waiting;
    if (!task) return;
    waiting.delete(task);
    task();
    // One task per frame, so that scrolling can resume without waiting for all of them.
    wait(FRAME_MS);
  });
}

/** A list calls this on every scroll event. */
export function reportScroll(): void {
  isScrolling = true;
  wait();
}

export const isStill = () => !isScrolling;

/** Defers a task until scrolling has stopped. Returns the function that cancels it. */
export function whenStill(task: () => void): () => void {
  waiting.add(task);
  if (!cancelTimer) wait();
  return () => void waiting.delete(task);
}
