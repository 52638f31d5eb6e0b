import type { Drawing, DrawnStroke } from '.';
import { colors } from '@/theme/colors';

const FRAMES = 90;

/** A ring that is revealed while it rotates once. */
export const ring = (color: string): DrawnStroke => ({
  d: 'M32 5.5a26.5 26.5 0 1 1 0 53a26.5 26.5 0 1 1 0-53',
  length: 166.5,
  color,
  width: 3,
  from: 0,
  to: 77 / FRAMES,
  isTurning: true,
});

/** A green ring closes around a check mark. */
export const successCheckAnimation: Drawing = {
  size: 64,
  duration: 1500,
  strokes: [
    ring(colors.greenLime),
    {
      d: 'M21.2 33.2l7.3 7.3l14.3-14.8',
      length: 30.9,
      color: colors.greenLime,
      width: 3.5,
      from: 44 / FRAMES,
      to: 1,
    },
  ],
};
