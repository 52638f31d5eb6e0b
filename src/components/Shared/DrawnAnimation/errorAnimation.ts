/*
 * Describes the error sign as data for the drawing component: the ring is shared with the success
 * animation, and the cross strokes follow one another in the second half.
 */
import { ring } from './successCheckAnimation';
import type { Drawing } from '.';
import { colors } from '@/theme/colors';

/**
 * Each diagonal spans 18 by 18 units, so its length is 18 × √2 ≈ 25.46, rounded up.
 */
const line = { length: 25.5, color: colors.dangerColor, width: 3.5 };

/** A red ring closes around a cross. */
export const errorAnimation: Drawing = {
  size: 64,
  duration: 1500,
  strokes: [
    ring(colors.dangerColor),
    { ...line, d: 'M23 23l18 18', from: 0.5, to: 0.75 },
    { ...line, d: 'M41 23l-18 18', from: 0.75, to: 1 },
  ],
};
