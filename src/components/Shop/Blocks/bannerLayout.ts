export const USUAL_RATIO = 1080 / 1144;
export const SIDE = 16;
export const GAP = 16;
/** The minimum visible width of the next card. */
const PEEK = 32;
const WIDTH_RATIO = 0.86;

export const bannerWidth = (window: number, count: number) =>
  count > 1
    ? Math.min(Math.round(WIDTH_RATIO * window), window - SIDE - GAP - PEEK)
    : window - 2 * SIDE;
