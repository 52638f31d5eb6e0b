import { Dimensions } from 'react-native';

// Read once: the widths don't change when the window rotates.
const WINDOW_WIDTH = Dimensions.get('window').width;

// The horizontal paddings count both sides.
export const SECTION_HORIZONTAL_PADDING = 32;
export const TECHNICAL_CARD_HORIZONTAL_PADDING = 24;
const PRODUCT_CARD_HORIZONTAL_PADDING = 32;
export const SPEC_SEPARATOR_WIDTH = 16;
export const SPEC_SEPARATOR_ICON_SIZE = 18;
export const SPEC_BOX_HEIGHT = 88;
export const PRODUCT_CARD_GAP = 12;
export const PRODUCT_CARD_SIDE_PADDING = 16;
/** How much of the third card shows at the right edge. */
const PRODUCT_CARD_PEEK = 48;

export function getProductCardWidth(count: number, width = WINDOW_WIDTH): number {
  return count >= 3
    ? (width - PRODUCT_CARD_SIDE_PADDING - 2 * PRODUCT_CARD_GAP - PRODUCT_CARD_PEEK) / 2
    : (width - PRODUCT_CARD_HORIZONTAL_PADDING - PRODUCT_CARD_GAP) / 2;
}

export function getSpecBoxWidth(count: number, width = WINDOW_WIDTH): number {
  const columns = Math.max(count, 1);
  const inside = width - SECTION_HORIZONTAL_PADDING - TECHNICAL_CARD_HORIZONTAL_PADDING;
  return (inside - SPEC_SEPARATOR_WIDTH * (columns - 1)) / columns;
}
