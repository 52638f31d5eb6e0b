import { whenStill } from './whenStill';

const REPEATS = 3;

/**
 * Scrolls to a row, and again after each stop: rows are measured when they render, which moves the
 * ones below. Call the returned function when the customer scrolls.
 */
export function repeatScroll(scroll: () => void): () => void {
  let cancel = () => {};
  const run = (left: number) => {
    scroll();
    if (left) cancel = whenStill(() => run(left - 1));
  };
  run(REPEATS);
  return () => cancel();
}
