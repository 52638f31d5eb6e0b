/*
 * Builds the scenes of a mouse and of a mousepad, which share one routine for the mouse itself.
 * That routine takes a position and a scale, so the pad can carry a small mouse in some of its
 * views. It piles up flat slices to form the shell, then lays seams, wheel and logo over it, with
 * heights found by a search that repeats the shrinking of the slices. A change to the slice
 * formula therefore has to be made in the search too.
 */
import { brightness, darker, lighter, mix } from './colour.ts';
import type { Look } from './look.ts';
import { mark } from './mark.ts';
import { rectangle, scaled, smooth, type Outline } from './outline.ts';
import { lifted, Scene, type Plane, type Point } from './scene.ts';

const VIEWS = [
  [-32, 34],
  [0, 78],
  [62, 16],
  [150, 26],
] as const;

export function mouse(look: Look, view: number): Scene {
  const [yaw, pitch] = VIEWS[view % 4]!;
  const scene = new Scene(yaw, pitch, 90);
  scene.shadow(0, 0, 15, 23, 0.42);
  drawMouse(scene, look, [0, 0, 0]);
  return scene;
}

/** The shell is a stack of slices that shrink towards the top. */
function drawMouse(scene: Scene, { body, accent, style }: Look, at: Point, size = 1) {
  const gamer = style === 'gamer';
  // The scale sits in the axes of the plane, so outlines drawn on it need no scaling. Heights and
  // line widths don't pass through these axes and are multiplied by size separately.
  const floor: Plane = { at, right: [size, 0, 0], up: [0, 0, -size] };
  const waist = gamer ? 4.6 : 5.2;
  const shell: Outline = smooth(
    [0, -9.6],
    [4.6, -7.8],
    [5.7, -3],
    [waist, 2],
    [5.2, 7],
    [3.6, 9.4],
    [0, 10],
    [-3.6, 9.4],
    [-5.2, 7],
    [-waist, 2],
    [-5.7, -3],
    [-4.6, -7.8],
  );
  const height = 5.6;
  // Turns a share of the full height, from 0 at the floor to 1 at the top, into a horizontal
  // plane.
  const level = (part: number) => ({
    ...floor,
    at: [at[0], at[1] + height * size * part, at[2]] as Point,
  });
  // The back is higher than the front, so the slices move backwards as they rise.
  const slice = (part: number) => {
    // Falls slowly at first and steeply near the top, which rounds the shell. The limit of 0 keeps
    // the root from giving NaN for a part above 1. At part 0.985 shrink is about 0.19, so the
    // slice is about 0.37 as wide as the base and 0.29 as long.
    const shrink = Math.sqrt(Math.max(0, 1 - part ** 2.4));
    return scaled(shell, 0.22 + 0.78 * shrink, 0.12 + 0.88 * shrink, [0, -2.6]);
  };
  // One per cent larger than the shell, so a thin rim stays visible around the lowest slices.
  scene.draw(level(0.02), scaled(shell, 1.01), { fill: gamer ? accent : darker(body, 0.6) });
  const layers = 26;
  // Must run upwards, since each slice covers the middle of the one below and leaves only its edge
  // visible.
  for (let layer = 1; layer <= layers; layer += 1) {
    const part = (layer / layers) * 0.985;
    const light = part ** 1.6;
    scene.draw(level(part), slice(part), {
      fill: {
        colours: [
          mix(darker(body, 0.3), lighter(body, 0.32), light),
          mix(darker(body, 0.55), darker(body, 0.04), light),
        ],
        along: [0, 0, 1, 0.6],
      },
    });
  }
  // A point on the shell's surface, for the lines drawn on it.
  const surface = (x: number, z: number): Point => {
    // Searches downwards from near the top for the first slice that contains the point. A point
    // outside them all ends near the floor, at about 0.04.
    let part = 0.98;
    const inside = (test: number) => {
      const shrink = Math.sqrt(1 - test ** 2.4);
      const [sx, sy] = [0.22 + 0.78 * shrink, 0.12 + 0.88 * shrink];
      return (x / sx / 5.3) ** 2 + ((-2.6 + (z + 2.6) / sy) / 9.9) ** 2 < 1;
    };
    while (part > 0.05 && !inside(part)) part -= 0.02;
    return [at[0] + x * size, at[1] + height * size * part, at[2] - z * size];
  };
  const seam = brightness(body) > 0.5 ? darker(body, 0.45) : '#07080b';
  const along = (x: number, from: number, to: number) =>
    Array.from({ length: 9 }, (_, step) => surface(x, from + ((to - from) * step) / 8));
  scene.line(along(0, 1.4, 9.4), { stroke: seam, width: 0.2 * size });
  scene.line(
    Array.from({ length: 11 }, (_, step) =>
      surface((waist - 0.7) * (step / 5 - 1), 1.2 - Math.abs(step - 5) * 0.14),
    ),
    { stroke: seam, width: 0.16 * size },
  );
  scene.line(along(0, 4.6, 7.2), { stroke: '#0b0c10', width: 1.25 * size });
  scene.line(along(0, 4.9, 6.9), {
    stroke: gamer ? accent : lighter(body, 0.2),
    width: 0.62 * size,
  });
  if (gamer) scene.line(along(-4.2, -1, 3.2), { stroke: lighter(accent, 0.1), width: 0.7 * size });
  // Only the height is needed; the badge below repeats the z of -3.6 as + 3.6, since the plane's
  // up is negative z.
  const [, top] = surface(0, -3.6);
  const badge: Plane = {
    at: [at[0], top + 0.1, at[2] + 3.6 * size],
    right: [size, 0, 0],
    up: [0, 0, -size],
  };
  mark(scene, badge, [0, 0], 1.7, gamer ? accent : mix(body, seam, 0.5));
}

export function mousepad(look: Look, view: number): Scene {
  const { body, accent, style } = look;
  const wide = style === 'wide';
  const [yaw, pitch] = (
    [
      [-22, 44],
      [0, 84],
      [24, 32],
      [-34, 56],
    ] as const
  )[view % 4]!;
  const scene = new Scene(yaw, pitch, 130);
  const [width, depth] = wide ? [52, 24] : [30, 25];
  const floor: Plane = { at: [0, 0, 0], right: [1, 0, 0], up: [0, 0, -1] };
  const outline = rectangle(-width / 2, -depth / 2, width, depth, 1.4);
  scene.shadow(0, 0, width * 1.08, depth * 1.14, 0.3);
  scene.slab(floor, outline, 0.5, darker(body, 0.6), {
    fill: { colours: [lighter(body, 0.1), darker(body, 0.14)], along: [0, 0, 1, 1] },
  });
  const top = lifted(floor, 0.5);
  // The highest wave comes first, so the lower ones cover it. Their share of the accent colour is
  // 0.3, 0.6 and 0.9.
  const waves = [0.42, 0.24, 0.06].map((low, at) => ({
    outline: smooth(
      [-width * 0.7, -depth * 0.9],
      [-width * 0.62, depth * (low - 0.32)],
      [-width * 0.2, depth * (low - 0.1)],
      [width * 0.14, depth * (low - 0.34)],
      [width * 0.6, depth * (low + 0.04)],
      [width * 0.7, -depth * 0.9],
    ),
    fill: mix(body, accent, 0.3 + at * 0.3),
  }));
  // The waves reach 0.7 of the width to either side, beyond the pad's 0.5, so the pad's outline is
  // passed as their limit.
  for (const { outline: wave, fill } of waves) scene.draw(top, wave, { fill, inside: outline });
  scene.draw(top, scaled(outline, 1 - 0.7 / width, 1 - 0.7 / depth), {
    stroke: lighter(accent, 0.15),
    width: 0.28,
  });
  mark(scene, top, [width / 2 - 3, -depth / 2 + 2.8], 2, '#ffffff');
  if (view % 2 === 0) {
    const x = wide ? 15 : 5;
    scene.shadow(x, 0, 8, 11, 0.4, 0.55);
    // The height of 0.55 is just above the pad's surface at 0.5. The style is replaced, so a
    // 'wide' or 'gamer' pad still gets a plain mouse.
    drawMouse(
      scene,
      { ...look, shape: 'mouse', body: '#23262d', style: 'plain' },
      [x, 0.55, 0],
      0.52,
    );
  }
  return scene;
}
