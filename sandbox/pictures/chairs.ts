/*
 * Builds the scene of a swivel chair, either a gamer model or an office one, from the floor up.
 * Base and column are painted at once, while seat, backrest, arms and headrest are closures that
 * run in an order chosen by the viewing side. That order matters because later parts cover earlier
 * ones. The closures share the scene, the colours and the tilted planes, so moving a plane moves
 * what is drawn on it.
 */
import { darker, lighter } from './colour.ts';
import type { Look } from './look.ts';
import { mark } from './mark.ts';
import { rectangle, scaled, type Outline } from './outline.ts';
import { lifted, Scene, type Plane, type Point } from './scene.ts';

export function chair(look: Look, view: number): Scene {
  const { body, accent, style } = look;
  const [yaw, pitch] = (
    [
      [-32, 12],
      [0, 8],
      [148, 12],
      [-82, 8],
    ] as const
  )[view % 4]!;
  const scene = new Scene(yaw, pitch, 190);
  const gamer = style === 'gamer';
  const metal = '#2b2e35';
  scene.shadow(0, 0, 28, 28, 0.3);

  // Five legs on wheels, the farther ones first.
  const legs = Array.from({ length: 5 }, (_, at) => {
    const angle = (at / 5) * Math.PI * 2 + 0.35;
    return [Math.sin(angle) * 12, 2.4, Math.cos(angle) * 12] as Point;
  });
  const turn = (yaw * Math.PI) / 180;
  // Distance towards the viewer on the floor. At yaw 0 it is just z, so the legs with the smallest
  // z are painted first.
  const nearness = ([x, , z]: Point) => x * Math.sin(turn) + z * Math.cos(turn);
  for (const tip of legs.sort((a, b) => nearness(a) - nearness(b))) {
    scene.tube(
      [
        [tip[0], 0.9, tip[2]],
        [tip[0], 1.3, tip[2]],
      ],
      2.2,
      '#17191e',
    );
    // Painted after its wheel, so the leg's end covers the wheel's top.
    scene.tube([[0, 4, 0], tip], 1.7, gamer ? darker(body, 0.2) : metal);
  }
  scene.tube(
    [
      [0, 3.6, 0],
      [0, 9, 0],
    ],
    2.2,
    '#3c404a',
  );
  scene.tube(
    [
      [0, 8, 0],
      [0, 13, 0],
    ],
    1.3,
    '#9aa1ad',
  );

  const seat: Plane = { at: [0, 13, 0], right: [1, 0, 0], up: [0, 0.03, -1] };
  // The backrest tilts 12 degrees: the gamer's upper edge, 27 along the plane, is 26.4 higher and
  // 5.6 farther back than its foot.
  const lean = 12 * (Math.PI / 180);
  const back: Plane = {
    at: [0, 15.5, -7.5],
    right: [1, 0, 0],
    up: [0, Math.cos(lean), -Math.sin(lean)],
  };
  // Same tilt, but with the horizontal axis reversed, so that the plane faces backwards. x is
  // mirrored here, which the symmetrical outlines don't show.
  const behind: Plane = { at: [0, 15.5, -7.7], right: [-1, 0, 0], up: back.up };
  const backrest = gamer
    ? rectangle(-8.4, 0, 16.8, 27, [2.6, 5])
    : rectangle(-8, 2, 16, 21, [3, 4]);

  const drawSeat = () => {
    const cushion = rectangle(-9, -8.6, 18, 17, [3.4, 2.2]);
    // The support is a little smaller than the cushion and reaches 0.1 into it, so no gap opens
    // between them.
    scene.slab(lifted(seat, -0.9), scaled(cushion, 0.9), 1, metal, { fill: metal });
    scene.pillow(seat, cushion, 3.2, body, { round: 0.09 });
    if (gamer) {
      const top = lifted(seat, 3.2);
      scene.draw(top, rectangle(-4.6, -7, 9.2, 13.8, 1.6), {
        fill: darker(body, 0.35),
        stroke: accent,
        width: 0.3,
      });
    }
  };
  const drawBack = () => {
    // As high as the pillow is thick, so details lie on its surface; change both together.
    const face = lifted(back, 2.6);
    if (scene.sees(back)) {
      scene.pillow(back, backrest, 2.6, body, { round: 0.08 });
      if (gamer) {
        for (const side of [-1, 1])
          scene.draw(face, rectangle(side * 5.4 - 1.2, 4.5, 2.4, 17, 1.1), {
            fill: { colours: [lighter(accent, 0.12), darker(accent, 0.2)] },
          });
        scene.draw(face, rectangle(-3.6, 8.6, 7.2, 12, 1), { fill: darker(body, 0.35) });
        scene.pillow(face, rectangle(-5, 1.6, 10, 5.2, 1.9), 1.8, darker(body, 0.1), { layers: 5 });
        scene.pillow(face, rectangle(-4.4, 20.4, 8.8, 4.6, 1.9), 1.6, darker(body, 0.1), {
          layers: 5,
        });
        // Centred on the head cushion, which spans 20.4 to 25, and just above its thickness of
        // 1.6.
        mark(scene, lifted(face, 1.65), [0, 22.7], 2.3, accent);
      } else {
        const ribs: Outline[] = Array.from({ length: 13 }, (_, at) =>
          rectangle(-6.6, 3.6 + at * 1.4, 13.2, 0.6, 0.3),
        );
        scene.draw(face, ribs, { fill: darker(body, 0.25), opacity: 0.55 });
      }
    } else {
      scene.pillow(behind, backrest, 1.8, gamer ? darker(body, 0.15) : metal, { round: 0.07 });
      const outside = lifted(behind, 1.85);
      if (gamer) {
        scene.draw(outside, rectangle(-5.4, 4, 10.8, 17, 3), { stroke: accent, width: 0.35 });
        mark(scene, outside, [0, 14], 5, accent);
      } else {
        scene.tube(
          [
            [0, 11, -9.4],
            [0, 20, -11],
            [0, 28, -13],
          ],
          1.8,
          '#4a4f5a',
        );
      }
    }
  };
  const drawArm = (side: 1 | -1) => {
    const x = side * 10.8;
    scene.tube(
      [
        [side * 7, 13, 0.5],
        [x, 13.2, 0.5],
        [x, 21, 0.5],
      ],
      1.5,
      metal,
    );
    const pad: Plane = { at: [x, 21, 0.5], right: [1, 0, 0], up: [0, 0, -1] };
    scene.pillow(pad, rectangle(-1.6, -5.4, 3.2, 10.4, 1.4), 1.3, '#23262c', { layers: 4 });
  };
  const head = () => {
    // The gamer's head cushion is part of drawBack().
    if (gamer) return;
    const rest: Plane = { ...back, at: [0, 41, -12.4] };
    scene.tube(
      [
        [0, 36, -12.6],
        [0, 42, -13],
      ],
      1.2,
      metal,
    );
    scene.pillow(rest, rectangle(-5, -1, 10, 4.4, 2), 2, body, { layers: 5 });
  };

  // A negative yaw shows the chair from its left, so the arm at negative x is the nearer one.
  const near = yaw < 0 ? -1 : 1;
  const isFront = scene.sees(back);
  // From the front, the seat covers the foot of the backrest and the near arm covers both. From
  // behind, the backrest and the headrest come last, as they stand before the seat and the arms.
  const parts: (() => void)[] = isFront
    ? [() => drawArm(near === 1 ? -1 : 1), head, drawBack, drawSeat, () => drawArm(near)]
    : [() => drawArm(near === 1 ? -1 : 1), drawSeat, () => drawArm(near), drawBack, head];
  for (const draw of parts) draw();
  return scene;
}
