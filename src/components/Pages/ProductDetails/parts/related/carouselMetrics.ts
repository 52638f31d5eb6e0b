export const CARD_GAP = 12;

const clamp = (value: number, min: number, max: number) => Math.min(max, Math.max(min, value));

/** A single card fills the row; several are narrower, so that the next one shows at the edge. */
export function carouselMetrics(windowWidth: number, count: number) {
  const cardWidth =
    count === 1 ? Math.max(windowWidth - 32, 300) : clamp(windowWidth - 62, 300, 376);
  const imageWidth = clamp(cardWidth * 0.34, 112, 136);
  return { cardWidth, imageWidth, imageHeight: Math.round(imageWidth * 1.33) };
}

export type CarouselMetrics = ReturnType<typeof carouselMetrics>;
