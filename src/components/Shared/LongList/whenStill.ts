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
    // One a frame, so that whoever scrolls on needn't wait for them all.
    wait(FRAME_MS);
  });
}

/** A list says at every step that it scrolls. */
export function reportScroll(): void {
  isScrolling = true;
  wait();
}

export const isStill = () => !isScrolling;

/** For what a row needn't do when it is only scrolled past. The answer takes it back. */
export function whenStill(task: () => void): () => void {
  waiting.add(task);
  if (!cancelTimer) wait();
  return () => void waiting.delete(task);
}
