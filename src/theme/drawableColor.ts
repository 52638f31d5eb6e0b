import { processColor } from 'react-native';

/** A colour from a back end, or the fallback if it is missing or mistyped. */
export const drawableColor = <Fallback>(color: string | undefined, fallback: Fallback) =>
  color && typeof processColor(color) === 'number' ? color : fallback;

/** Whether text of this colour needs a dark background. */
export function isLight(color: string): boolean {
  const argb = Number(processColor(color));
  const [red, green, blue] = [argb >> 16, argb >> 8, argb].map((part) => part & 0xff);
  return 0.299 * red! + 0.587 * green! + 0.114 * blue! > 150;
}
