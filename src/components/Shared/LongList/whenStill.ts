const STILL_MS = 200;
const FRAME_MS = 16;

const waiting = new Set<() => void>();
let timer: ReturnType<typeof setTimeout> | undefined;
let isScrolling = false;

function wait(ms = STILL_MS): void {
  clearTimeout(timer);
  timer = setTimeout(() => {
    timer = undefined;
    isScrolling = false;
    const [act] = waiting;
    if (!act) return;
    waiting.delete(act);
    act();
    // One a frame, so that whoever scrolls on needn't wait for them all.
    wait(FRAME_MS);
  }, ms);
}

/** A list says at every step that it scrolls. */
export function keepWaiting(): void {
  isScrolling = true;
  wait();
}

export const isStill = () => !isScrolling;

/** For what a row needn't do when it is only scrolled past. The answer takes it back. */
export function whenStill(act: () => void): () => void {
  waiting.add(act);
  if (!timer) wait();
  return () => void waiting.delete(act);
}
