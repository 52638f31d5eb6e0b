import type { KitLookItem } from '@/services/catalogue/kits';

/**
 * Gives access to the ticked kit items. The kit block implements it while it is mounted; the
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
