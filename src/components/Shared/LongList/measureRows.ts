import { createRowHeights } from './rowHeights';

/** Measures the mounted rows and observes their height changes. */
export function measureRows() {
  const heights = createRowHeights();
  const ids = new WeakMap<Element, string>();
  const sizes = new ResizeObserver((entries) => {
    for (const { target, borderBoxSize } of entries) {
      // A row on a hidden screen keeps its last height.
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
