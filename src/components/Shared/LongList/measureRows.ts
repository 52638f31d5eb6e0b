import { createRowHeights } from './rowHeights';

/** Keeps the heights of the rows in the page, also when one changes. */
export function measureRows() {
  const heights = createRowHeights();
  const ids = new WeakMap<Element, string>();
  const sizes = new ResizeObserver((entries) => {
    for (const { target, borderBoxSize } of entries) {
      // A row that is hidden with its screen keeps the height it had.
      const isHidden = !(target as HTMLElement).offsetParent;
      if (!isHidden) heights.set(ids.get(target)!, borderBoxSize[0]!.blockSize);
    }
  });
  const measure = (row: HTMLElement, id: string) => {
    ids.set(row, id);
    sizes.observe(row);
    return () => sizes.unobserve(row);
  };
  return { heights, measure };
}
