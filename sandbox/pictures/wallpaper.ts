import { darker, lighter, mix } from './colour.ts';
import { ellipse, smooth, type Outline } from './outline.ts';
import { type Plane, type Scene } from './scene.ts';

type At = (x: number, y: number) => [number, number];

/** Draws one picture on a screen; `at` takes parts of its width and height. */
type Motif = (
  paint: (outline: Outline, fill: string, opacity?: number) => void,
  at: At,
  colour: string,
  night: boolean,
) => void;

/** Hills under a low sun. */
const hills: Motif = (paint, at, colour, night) => {
  paint(disc(at, 0.68, 0.52, 0.3), night ? lighter(colour, 0.35) : '#fff4dc', 0.85);
  const ridges = [
    { heights: [0.5, 0.62, 0.44, 0.56, 0.4], part: night ? 0.5 : 0.1 },
    { heights: [0.36, 0.3, 0.46, 0.3, 0.38], part: night ? 0.68 : 0.32 },
    { heights: [0.12, 0.26, 0.16, 0.1, 0.24], part: night ? 0.84 : 0.55 },
  ];
  for (const { heights, part } of ridges) {
    const ridge = heights.map((y, index) => at(-0.1 + index * 0.3, y));
    paint(
      smooth(at(-0.3, -0.4), ...ridge, at(1.3, -0.4)),
      darker(mix(colour, night ? '#22164a' : '#2b6a63', 0.35), part),
    );
  }
};

/** Large overlapping leaves. */
const leaves: Motif = (paint, at, colour, night) => {
  const shades = night ? [0.7, 0.45, 0.2, 0] : [0.55, 0.35, 0.12, 0];
  shades.forEach((shade, index) => {
    const x = 0.18 + index * 0.2;
    const tone = night ? darker(colour, shade) : lighter(colour, shade);
    paint(
      smooth(at(x, -0.2), at(x + 0.42, 0.28), at(x + 0.5, 1.05), at(x + 0.1, 0.62)),
      tone,
      0.82,
    );
  });
};

/** Ribbons that cross the screen. */
const ribbons: Motif = (paint, at, colour, night) => {
  [0.72, 0.5, 0.28, 0.06].forEach((low, index) => {
    const tone = mix(colour, night ? '#3b2d7a' : '#f6c9a0', index * 0.24);
    paint(
      smooth(
        at(-0.2, low - 0.2),
        at(0.3, low + 0.16),
        at(0.7, low - 0.04),
        at(1.2, low + 0.3),
        at(1.2, low + 0.08),
        at(0.7, low - 0.28),
        at(0.3, low - 0.1),
      ),
      night ? darker(tone, 0.25) : lighter(tone, 0.12),
      0.8,
    );
  });
};

const disc = (at: At, x: number, y: number, size: number) =>
  ellipse(...at(x, y), size * (at(0, 1)[1] - at(0, 0)[1]));

const MOTIFS = [hills, leaves, ribbons];

/** A wallpaper in the model's colour, darker on gaming models. */
export function wallpaper(
  scene: Scene,
  plane: Plane,
  screen: Outline,
  accent: string,
  night = false,
) {
  const spots = [screen.start, ...screen.steps.map((step) => step.at(-1)!)];
  const [xs, ys] = [spots.map(([x]) => x), spots.map(([, y]) => y)];
  const [left, low] = [Math.min(...xs), Math.min(...ys)];
  const [width, height] = [Math.max(...xs) - left, Math.max(...ys) - low];
  const sky = night
    ? [darker(accent, 0.82), darker(mix(accent, '#3b2d7a', 0.5), 0.45), accent]
    : [
        mix(accent, '#2c5f8a', 0.55),
        lighter(accent, 0.35),
        lighter(mix(accent, '#ffd9a8', 0.6), 0.4),
      ];
  scene.draw(plane, screen, { fill: { colours: sky } });
  const motif = MOTIFS[parseInt(accent.slice(1), 16) % MOTIFS.length]!;
  motif(
    (outline, fill, opacity) => scene.draw(plane, outline, { fill, opacity, inside: screen }),
    (x, y) => [left + x * width, low + y * height],
    accent,
    night,
  );
}
