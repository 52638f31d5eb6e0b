import type { ScaledSize } from 'react-native';
import { MAX_TEXT_SCALE } from '@/components/Shared/textScale';

/** The average width of a letter of the heading font, as a share of the font size. */
const LETTER_WIDTH = 0.55;

interface Room {
  /** The width of the line, in points. */
  width: number;
  /** The size of a title that fits. */
  size: number;
  /** A title that is still too long at this size wraps. */
  minSize: number;
}

/** Shrinks a long title over a picture to one line. */
export function fitTitle(
  title: string,
  { width, size, minSize }: Room,
  { fontScale }: Pick<ScaledSize, 'fontScale'>,
) {
  const letters = title.length * LETTER_WIDTH * Math.min(fontScale, MAX_TEXT_SCALE);
  const fontSize = Math.max(minSize, Math.min(size, Math.floor(width / letters)));
  return { fontSize, lineHeight: fontSize * 1.3 };
}
