import type { KitLookItem } from '@/services/kits';

/**
 * The kit items that the shopper has ticked. The kit block fills it in while it is on the page; the
 * buy buttons above it read the ticks and clear them.
 */
export interface KitSelectionHandle {
  getSelectedItems(): KitLookItem[];
  reset(): void;
}

export const createKitSelectionHandle = (): KitSelectionHandle => ({
  getSelectedItems: () => [],
  reset: () => {},
});
