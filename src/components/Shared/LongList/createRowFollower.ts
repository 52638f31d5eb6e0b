import { whenStill } from './whenStill';
import { clock } from '@/utils/clock';

const REPEATS = 3;
/** Longer than the blocks above the row usually take to load. */
const FOLLOW_MS = 10_000;

/**
 * Keeps a list at the row that it was scrolled to. Rows are measured when they render and change
 * when their data arrive, which moves the ones below: the list scrolls again after each stop, and
 * after each later change of its content.
 */
export function createRowFollower() {
  let scroll: (() => void) | undefined;
  let cancelRun = () => {};
  let cancelEnd = () => {};

  function run(repeats: number): void {
    scroll?.();
    if (repeats) runWhenStill(repeats - 1);
  }

  function runWhenStill(repeats: number): void {
    cancelRun();
    cancelRun = whenStill(() => run(repeats));
  }

  /** Call it when the customer scrolls, when the list gets other rows, and when it unmounts. */
  function stop(): void {
    scroll = undefined;
    cancelRun();
    cancelEnd();
  }

  return {
    stop,
    follow(scrollToRow: () => void): void {
      stop();
      scroll = scrollToRow;
      cancelEnd = clock.after(FOLLOW_MS, stop);
      run(REPEATS);
    },
    contentChanged(): void {
      if (scroll) runWhenStill(REPEATS);
    },
  };
}
