/*
 * Draws the logo as three open strokes on any plane, centred on the given point.
 */
import type { Outline } from './outline.ts';
import type { Plane, Scene } from './scene.ts';

/** The maker's logo: an open arch and a stroke. */
export function mark(
  scene: Scene,
  plane: Plane,
  [x, y]: [number, number],
  size: number,
  stroke: string,
) {
  // The coordinates below suit a size of 18, and the stroke width scales with them, so the
  // proportions hold at any size.
  const unit = size / 18;
  const at = (right: number, up: number): [number, number] => [x + right * unit, y + up * unit];
  const leg = (side: 1 | -1): Outline => ({
    start: at(side * 7.6, -8.3),
    steps: [
      [at(side * 7.6, -0.9)],
      [at(side * 7.6, 1.2), at(side * 6.7, 3.1), at(side * 5.3, 4.5)],
    ],
    open: true,
  });
  const stem: Outline = { start: at(0, 8.3), steps: [[at(0, 0.7)]], open: true };
  scene.draw(plane, [leg(-1), leg(1), stem], { stroke, width: 3.6 * unit });
}
