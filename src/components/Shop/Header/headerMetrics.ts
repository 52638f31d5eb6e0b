import { StatusBar } from 'react-native';

// The measures that every bar shares which stands in place of the navigation kit's own.

/** On top of the safe area's insets at the left and at the right. */
export const HEADER_EDGE_H_PADDING = 14;
export const HEADER_SEARCH_GAP = 8;
export const HEADER_SIDE_SLOT_WIDTH = 44;
export const HEADER_LOGO_WIDTH = 65;
export const HEADER_CART_ICON_SIZE = 27;

/** Some phones report a safe area that is lower than their status bar. */
export const headerPaddingTop = (safeTop: number) =>
  Math.max(safeTop, StatusBar.currentHeight ?? 0) + 6;

export const fixedHeaderSide = (width: number) => ({ width, minWidth: width, maxWidth: width });
