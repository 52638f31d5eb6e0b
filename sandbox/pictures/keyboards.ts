/*
 * Builds the scene of a keyboard, with or without a number pad, on a slightly tilted base. Key
 * sizes are given in key units and turned into outlines, which are collected by colour before
 * anything is drawn. Each colour then needs just two draws, one for the sides of its keys and one
 * for the tops, and the tops must come second to lie over the sides.
 */
import { brightness, darker, lighter, mix } from './colour.ts';
import type { Look } from './look.ts';
import { mark } from './mark.ts';
import { rectangle, type Outline } from './outline.ts';
import { lifted, Scene, type Plane } from './scene.ts';

/** Widths of the keys of each row, from the front; 0 leaves a gap. */
const ROWS = [
  [1.25, 1.25, 1.25, 6.25, 1.25, 1.25, 1.25, 1.25],
  [2.25, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 2.75],
  [1.75, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 2.25],
  [1.5, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1.5],
  [1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 1, 2],
];

export function keyboard(look: Look, view: number): Scene {
  const { body, accent, style } = look;
  const [yaw, pitch] = (
    [
      [-24, 40],
      [0, 62],
      [28, 26],
      [-4, 88],
    ] as const
  )[view % 4]!;
  const scene = new Scene(yaw, pitch);
  const full = style !== 'compact';
  const gamer = style === 'gamer' || style === 'compact';
  const unit = 1.9;
  // Each row of ROWS adds up to 15 units. The number pad starts at 15.25 and has three columns of
  // 0.92, which gives 15.25 + 2.76 = 18.01. The 1.6 leaves a margin of 0.8 at both sides.
  const width = (full ? 18.01 : 15) * unit + 1.6;
  const depth = 5 * unit + 1.6 + (full ? 0.6 : 0);
  const tilt = 5 * (Math.PI / 180);
  // Raises the back edge. The height of 0.5 makes up for the front edge sinking by about as much:
  // half of a depth of 11.7 times sin 5° is 0.51.
  const base: Plane = {
    at: [0, 0.5, 0],
    right: [1, 0, 0],
    up: [0, Math.sin(tilt), -Math.cos(tilt)],
  };
  scene.shadow(0, 0, width * 1.12, depth * 1.3, 0.4);
  scene.slab(
    base,
    rectangle(-width / 2, -depth / 2, width, depth, 0.9),
    1.1,
    { colours: [darker(body, 0.1), darker(body, 0.5)] },
    {
      fill: { colours: [lighter(body, 0.14), darker(body, 0.1)], along: [0, 0, 1, 1] },
      stroke: lighter(body, 0.3),
      width: 0.08,
    },
  );

  const deck = lifted(base, 1.1);
  const left = -width / 2 + 0.8;
  const front = -depth / 2 + 0.8;
  if (gamer) {
    // Must be drawn before the keys, so that the colours show only in the gaps between them.
    scene.draw(deck, rectangle(left - 0.1, front - 0.1, width - 1.4, 5 * unit + 0.2, 0.3), {
      fill: {
        colours: [accent, mix(accent, '#7a5cff', 0.6), mix(accent, '#21c7c7', 0.6)],
        along: [0, 0, 1, 0],
      },
    });
  }
  const keys: Record<'plain' | 'accent', Outline[][]> = { plain: [[], []], accent: [[], []] };
  // Here x is already in scene units, while row and size are still in key units.
  const key = (x: number, row: number, size: number, kind: 'plain' | 'accent', rows = 1) => {
    const [w, h] = [size * unit, rows * unit];
    keys[kind][0]!.push(rectangle(x + 0.08, front + row * unit + 0.08, w - 0.16, h - 0.16));
    // The top is smaller than the side outline below it: a key of one unit is 1.74 wide at the
    // sides and 1.38 at the top.
    keys[kind][1]!.push(rectangle(x + 0.26, front + row * unit + 0.32, w - 0.52, h - 0.56, 0.12));
  };
  ROWS.forEach((sizes, row) => {
    let x = left;
    sizes.forEach((size, at) => {
      // Rows count from the front, so row 4 is the one at the back.
      const marked = (row === 4 && at === 0) || (row === 2 && at === sizes.length - 1);
      key(x, row, size, marked ? 'accent' : 'plain');
      x += size * unit;
    });
  });
  if (full) {
    const pad = left + 15.25 * unit;
    for (let row = 1; row < 5; row += 1) {
      for (let column = 0; column < 3; column += 1)
        key(pad + column * unit * 0.92, row, 0.92, 'plain');
    }
    // Two columns wide, so the accent key beside it lines up with the third column.
    key(pad, 0, 1.84, 'plain');
    key(pad + 1.84 * unit, 0, 0.92, 'accent');
  }
  const cap =
    style === 'light' || brightness(body) > 0.6 ? lighter(body, 0.45) : darker(body, 0.25);
  for (const [kind, colour] of [
    ['plain', cap],
    ['accent', accent],
  ] as const) {
    const [sides, tops] = keys[kind];
    scene.draw(lifted(deck, 0.2), sides!, { fill: darker(colour, 0.42) });
    scene.draw(lifted(deck, 0.95), tops!, { fill: { colours: [lighter(colour, 0.16), colour] } });
  }
  if (full) mark(scene, deck, [width / 2 - 2, depth / 2 - 0.55], 0.9, lighter(body, 0.4));
  return scene;
}
