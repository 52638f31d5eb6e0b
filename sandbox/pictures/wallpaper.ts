import { darker, lighter, mix } from './colour.ts';
import { ellipse, smooth, type Outline, type Plane, type Scene } from './scene.ts';

/** What a screen shows: hills under a low sun, or the lights of a race for players. */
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
  const at = (x: number, y: number): [number, number] => [left + x * width, low + y * height];
  const sky = night
    ? [darker(accent, 0.82), darker(mix(accent, '#3b2d7a', 0.5), 0.45), accent]
    : [
        mix(accent, '#2c5f8a', 0.55),
        lighter(accent, 0.35),
        lighter(mix(accent, '#ffd9a8', 0.6), 0.4),
      ];
  scene.draw(plane, screen, { fill: { colours: sky } });
  scene.draw(plane, ellipse(...at(0.68, 0.52), height * 0.3), {
    fill: night ? lighter(accent, 0.35) : '#fff4dc',
    opacity: 0.85,
    inside: screen,
  });
  const hills = [
    { heights: [0.5, 0.62, 0.44, 0.56, 0.4], part: night ? 0.5 : 0.1 },
    { heights: [0.36, 0.3, 0.46, 0.3, 0.38], part: night ? 0.68 : 0.32 },
    { heights: [0.12, 0.26, 0.16, 0.1, 0.24], part: night ? 0.84 : 0.55 },
  ];
  for (const { heights, part } of hills) {
    const ridge = heights.map((y, index) => at(-0.1 + index * 0.3, y));
    scene.draw(plane, smooth(at(-0.3, -0.4), ...ridge, at(1.3, -0.4)), {
      fill: darker(mix(accent, night ? '#22164a' : '#2b6a63', 0.35), part),
      inside: screen,
    });
  }
}
