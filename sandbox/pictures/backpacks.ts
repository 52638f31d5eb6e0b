/*
 * Builds the scene of a backpack from a look and a view number. Closures that share one scene each
 * paint a part of the bag. Later parts cover earlier ones, so the code asks which side faces the
 * viewer and then runs the closures from the farthest part to the nearest. Sizes follow from the
 * width, height and depth that the style selects, with y = 0 at the bottom of the bag.
 */
import { brightness, darker, lighter } from './colour.ts';
import type { Look } from './look.ts';
import { mark } from './mark.ts';
import { rectangle } from './outline.ts';
import { lifted, Scene, type Plane, type Point } from './scene.ts';

export function backpack(look: Look, view: number): Scene {
  const { body, accent, style } = look;
  // The view wraps around, so 5 gives the angles of 1. It must be a whole number from 0 up, as a
  // negative one finds no entry.
  const [yaw, pitch] = (
    [
      [-30, 10],
      [0, 7],
      [150, 10],
      [-74, 8],
    ] as const
  )[view % 4]!;
  const scene = new Scene(yaw, pitch, 150);
  const smart = style === 'smart';
  const [width, height, depth] = smart ? [21, 30, 8] : [22, 31, 10];
  const top = smart ? 5 : 8;
  const front: Plane = { at: [0, 0, 0], right: [1, 0, 0], up: [0, 1, 0] };
  const back: Plane = { at: [0, 0, -depth * 0.45], right: [-1, 0, 0], up: [0, 1, 0] };
  const outline = rectangle(-width / 2, 0, width, height, [3, top]);
  // A dark body has less room to get darker, so it is mixed further towards near-black than a
  // light one.
  const dark = darker(body, brightness(body) > 0.5 ? 0.35 : 0.5);
  const zip = (x: number, y: number, w: number, z: number, plane = front) => {
    scene.draw(lifted(plane, z), rectangle(x, y, w, 0.5, 0.25), { fill: dark });
    scene.draw(lifted(plane, z + 0.02), rectangle(x + w - 0.5, y - 1.5, 0.55, 1.9, 0.25), {
      fill: accent,
    });
  };

  scene.shadow(0, -1, width * 1.1, depth * 1.9, 0.34);
  const handle: Point[] = Array.from({ length: 11 }, (_, at) => {
    const angle = (at / 10) * Math.PI;
    return [-Math.cos(angle) * 2.6, height - 0.6 + Math.sin(angle) * 2.6, -depth * 0.3];
  });
  const straps = () => {
    for (const side of [-1, 1]) {
      // Bows away from the back, most in the middle: with the smart sizes, point 6 is at y = 16
      // and z = -10.4.
      const strap: Point[] = Array.from({ length: 13 }, (_, at) => {
        const part = at / 12;
        return [
          side * (3.4 + part * 4.4),
          height - 3 - part * 22,
          -depth * 0.5 - 1 - Math.sin(part * Math.PI) * 5.4,
        ];
      });
      scene.tube(strap, 3, dark);
      scene.line(strap, { stroke: lighter(dark, 0.2), width: 1.2 });
    }
  };
  const frontSide = () => {
    scene.pillow(front, outline, depth * 0.55, body, { round: 0.1, layers: 7 });
    const z = depth * 0.5;
    zip(-width / 2 + 4, height * 0.8, width - 8, z + 0.3);
    const pocket: Plane = lifted(front, z);
    scene.pillow(
      pocket,
      rectangle(-width / 2 + 2.4, 1.6, width - 4.8, height * (smart ? 0.36 : 0.46), [2.2, 3]),
      2.6,
      lighter(body, 0.05),
      { round: 0.1, layers: 6 },
    );
    // Measured from the bottom of the bag, so that it falls inside the pocket: for smart 9.3,
    // under the pocket's upper edge at 12.4.
    const pocketZip = height * (smart ? 0.31 : 0.4);
    zip(-width / 2 + 4.4, pocketZip, width - 8.8, 2.66, pocket);
    if (!smart)
      scene.draw(lifted(pocket, 2.65), rectangle(-width / 2 + 4.4, 4.4, width - 8.8, 0.8, 0.2), {
        fill: accent,
        opacity: 0.9,
      });
    const label = lifted(front, z + 0.4);
    if (smart) scene.draw(label, rectangle(-2.2, height * 0.58, 4.4, 4.4, 0.7), { fill: dark });
    mark(
      scene,
      lifted(label, 0.05),
      [0, height * 0.58 + 2.2],
      2.6,
      smart ? lighter(body, 0.55) : accent,
    );
  };
  const backSide = () => {
    scene.pillow(back, outline, depth * 0.3, darker(body, 0.12), { round: 0.06, layers: 5 });
    const panel = lifted(back, depth * 0.3);
    for (const y of [3, 11, 19])
      scene.pillow(panel, rectangle(-7.4, y, 14.8, 6.4, 1.6), 0.9, dark, { layers: 4 });
    straps();
  };
  // Fills the gap between the two pillows: with depth 8 it runs from z = -3.6 to 0.08, just past
  // the plane where the front begins.
  const walls = () =>
    scene.slab(
      { ...front, at: [0, 0, -depth * 0.45] },
      outline,
      depth * 0.46,
      { colours: [darker(body, 0.16), darker(body, 0.45)] },
      { fill: body },
    );

  if (scene.sees(front)) {
    straps();
    scene.tube(handle, 1.1, dark);
    walls();
    frontSide();
  } else {
    frontSide();
    walls();
    scene.tube(handle, 1.1, dark);
    backSide();
  }
  return scene;
}
