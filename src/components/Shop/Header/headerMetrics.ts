import { StatusBar } from 'react-native';

// Measurements shared by the custom headers that replace React Navigation's default one.

/** Added to the left and right safe-area insets. */
export const HEADER_EDGE_H_PADDING = 14;
export const HEADER_SEARCH_GAP = 8;
export const HEADER_SIDE_SLOT_WIDTH = 44;
export const HEADER_LOGO_WIDTH = 65;
export const HEADER_CART_ICON_SIZE = 27;

/** Some phones report a top inset smaller than their status bar. */
export const headerPaddingTop = (safeTop: number) =>
  Math.max(safeTop, StatusBar.currentHeight ?? 0) + 6;

export const fixedHeaderSide = (width: number) => ({ width, minWidth: width, maxWidth: width });
