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
  /** Whether the list is being scrolled to the row, or is about to be. */
  let isMoving = false;
  let cancelRun = () => {};
  let cancelEnd = () => {};

  function run(repeats: number): void {
    scroll?.();
    moveWhenStill(repeats);
  }

  function moveWhenStill(times: number): void {
    cancelRun();
    isMoving = true;
    cancelRun = whenStill(() => {
      if (times) run(times - 1);
      else isMoving = false;
    });
  }

  /** Call it when the customer touches the list, when it gets other rows, and when it unmounts. */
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
      if (scroll) moveWhenStill(REPEATS + 1);
    },
    /** Call it for each scroll event: at rest, the customer scrolls, in whichever way. */
    scrolled(): void {
      if (!isMoving) stop();
    },
  };
}
