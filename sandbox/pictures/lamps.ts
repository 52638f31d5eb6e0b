/*
 * Builds two scenes: a desk lamp and a light bar on a monitor. Both work from back to front and
 * paint light as fills of one warm colour whose opacity falls, so a glow has to follow the surface
 * it falls on. The lamp has a round and a bar variant, and its joint, neck, head and lit face must
 * be changed together to stay connected.
 */
import { drawBlock } from './block.ts';
import { darker, lighter } from './colour.ts';
import type { Look } from './look.ts';
import { mark } from './mark.ts';
import { ellipse, rectangle } from './outline.ts';
import { lifted, Scene, type Plane, type Point } from './scene.ts';
import { wallpaper } from './wallpaper.ts';

const GLOW = '#ffe2a6';

/** A desk lamp: a foot, two arms and a flat head that shines down. */
export function lamp(look: Look, view: number): Scene {
  const { body, accent, style } = look;
  const [yaw, pitch] = (
    [
      [-30, 12],
      [0, 10],
      [148, 14],
      [-20, -6],
    ] as const
  )[view % 4]!;
  const scene = new Scene(yaw, pitch, 150);
  // Up on this plane points away from the viewer in depth, not upwards, so shapes drawn on it lie
  // flat.
  const floor: Plane = { at: [-7, 0, 0], right: [1, 0, 0], up: [0, 0, -1] };
  scene.shadow(-7, 0, 15, 15, 0.32);
  // The colour stays the same through all four stops; only the opacity falls, from 0.75 to 0, so
  // the pool of light has no visible edge.
  scene.draw({ ...floor, at: [9, 0, 0] }, ellipse(0, 0, 34, 24), {
    fill: { colours: [GLOW, GLOW, GLOW, GLOW], opacity: [0.75, 0.4, 0.12, 0], radial: true },
  });
  // Any style other than 'bar', including none, gives the round lamp.
  const round = style !== 'bar';
  scene.slab(
    floor,
    round ? ellipse(0, 0, 12) : rectangle(-5.5, -5.5, 11, 11, 2),
    1.2,
    { colours: [darker(body, 0.1), darker(body, 0.45)] },
    {
      fill: { colours: [lighter(body, 0.28), body], along: [0, 0, 1, 1] },
    },
  );
  scene.draw(lifted(floor, 1.22), ellipse(0, -3.2, 1.8), { fill: accent });
  const joint: Point = round ? [-13, 20, 0] : [-7, 30, 0];
  const neck: Point = round ? [4, 31, 0] : [-4, 31, 0];
  scene.tube([[-7, 1, 0], joint], 1.1, body);
  scene.tube([joint, neck], 1.1, body);
  // Both ends are the same point, so this tube has no length and only its greater width shows over
  // the arms.
  scene.tube([joint, joint], 2, darker(body, 0.25));
  const head = {
    at: [round ? 9 : 7, 30, 0] as Point,
    width: round ? 13 : 24,
    height: 1,
    depth: round ? 13 : 3.6,
  };
  // Faces down, because its up is the reverse of the floor's. The lit face is drawn only if the
  // scene sees this plane.
  const under: Plane = { at: [head.at[0], 30, 0], right: [1, 0, 0], up: [0, 0, 1] };
  // Widens from 10 at the head to 26 at the bottom. The head is at height 30, so -29 ends the beam
  // just above the floor.
  const beam = {
    start: [-5, 0] as [number, number],
    steps: [[[5, 0]], [[13, -29]], [[-13, -29]]] as [number, number][][],
  };
  scene.draw({ at: [head.at[0], 30, 0], right: [1, 0, 0], up: [0, 1, 0] }, beam, {
    fill: { colours: [GLOW, GLOW, GLOW], opacity: [0.5, 0.16, 0] },
  });
  if (round) {
    const top: Plane = { ...floor, at: [head.at[0], 30, 0] };
    scene.slab(
      top,
      ellipse(0, 0, 13),
      1.3,
      { colours: [lighter(body, 0.1), darker(body, 0.35)] },
      {
        fill: { colours: [lighter(body, 0.3), body], along: [0, 0, 1, 1] },
      },
    );
  } else {
    drawBlock(scene, head, body, 0.4);
  }
  if (scene.sees(under))
    scene.draw(under, round ? ellipse(0, 0, 10.6) : rectangle(-11, -1.2, 22, 2.4, 0.8), {
      fill: '#fff6e0',
      stroke: GLOW,
      width: 0.5,
    });
  return scene;
}

/** A light bar on the top edge of a monitor. */
export function lightBar(look: Look, view: number): Scene {
  const { body, accent } = look;
  const [yaw, pitch] = (
    [
      [-24, 8],
      [0, 4],
      [22, 16],
      [-40, 12],
    ] as const
  )[view % 4]!;
  const scene = new Scene(yaw, pitch, 150);
  const panel = { at: [0, 0, 0] as Point, width: 44, height: 18, depth: 1.2 };
  const { front } = drawBlock(scene, panel, '#2c2f36', 0.4);
  // Leaves a rim of 0.7 at the left, right and top: 0.7 + 42.6 = 43.3 of 44.
  const glass = rectangle(0.7, 0, 42.6, 17.3, 0.3);
  scene.draw(front, rectangle(0, 0, 44, 18, 0.4), { fill: '#0d0f13' });
  wallpaper(scene, front, glass, accent);
  scene.draw(front, glass, { fill: { colours: [GLOW, GLOW, GLOW], opacity: [0.6, 0.12, 0] } });
  // The clamp comes after the screen and before the bar, which covers its front.
  drawBlock(scene, { at: [0, 17.2, -1], width: 6, height: 2.6, depth: 3 }, body, 0.4);
  const bar = drawBlock(
    scene,
    { at: [0, 18.6, 1.4], width: 36, height: 1.9, depth: 2.4 },
    body,
    0.7,
  );
  scene.draw(bar.front, rectangle(0.6, 0.1, 34.8, 0.5, 0.25), { fill: '#fff3d0' });
  mark(scene, bar.front, [18, 1.15], 1, lighter(body, 0.4));
  return scene;
}
