import type { ProductClusters } from '@/utils/prices';

/** The digital wallet's cashback, named by a collection such as "ame5"; 0 without one. */
export function cashbackPercent(productClusters: ProductClusters = {}): number {
  // The ids are integer keys, which objects iterate in ascending order.
  const name = Object.values(productClusters).find(
    (each) => each.includes('ame') && each.length < 5,
  );
  return Number(name?.split('ame')[1]) || 0;
}
