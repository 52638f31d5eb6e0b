/*
 * Builds the scene of a headset seen from one of four angles. Later drawing covers earlier
 * drawing, so the parts go from far to near: the sign of the yaw decides which cup comes first,
 * and the band goes between the two. Inside a cup, the order of cushion and shell depends on which
 * side of it faces the viewer.
 */
import { darker, lighter } from './colour.ts';
import type { Look } from './look.ts';
import { mark } from './mark.ts';
import { ellipse, scaled, smooth } from './outline.ts';
import { lifted, Scene, type Plane, type Point } from './scene.ts';

export function headset(look: Look, view: number): Scene {
  const { body, accent, style } = look;
  const [yaw, pitch] = (
    [
      [-38, 10],
      [0, 6],
      [-78, 6],
      [36, 16],
    ] as const
  )[view % 4]!;
  const scene = new Scene(yaw, pitch, 100);
  const gamer = style === 'gamer';
  const cup = gamer
    ? smooth(
        [0, -5],
        [3.6, -3.4],
        [4.2, 0.5],
        [3, 4.6],
        [0, 5.4],
        [-3, 4.6],
        [-4.2, 0.5],
        [-3.6, -3.4],
      )
    : ellipse(0, 0, 7.6, 9);
  // The top of each cup leans towards the head, by 0.1 sideways for 1 upwards. The sign in right
  // makes both planes face outwards.
  const planeOf = (side: 1 | -1): Plane => ({
    at: [side * 7.4, 0, 0],
    right: [0, 0, -side],
    up: [-side * 0.1, 1, 0],
  });

  const drawCup = (side: 1 | -1) => {
    const outer = planeOf(side);
    // With right reversed, this plane faces the head instead of the outside.
    const inner: Plane = { at: [side * 7.2, 0, 0], right: [0, 0, side], up: outer.up };
    const cushion = () => {
      scene.pillow(inner, scaled(cup, 1.04), 2.4, '#2a2d34', { round: 0.26 });
      if (scene.sees(inner)) scene.draw(lifted(inner, 2.1), scaled(cup, 0.5), { fill: '#0b0c10' });
    };
    const shell = () => {
      scene.pillow(outer, cup, 2.6, body, { round: 0.3 });
      if (!scene.sees(outer)) return;
      const face = lifted(outer, 2.62);
      scene.draw(face, scaled(cup, 0.56), {
        fill: { colours: [lighter(body, 0.12), darker(body, 0.3)] },
        stroke: gamer ? accent : lighter(body, 0.25),
        width: gamer ? 0.34 : 0.16,
      });
      mark(scene, face, [0, 0.2], 2.2, gamer ? accent : lighter(body, 0.5));
    };
    // Whichever half faces away must be drawn first, or it would cover the other.
    if (scene.sees(outer)) {
      cushion();
      shell();
    } else {
      shell();
      cushion();
    }
    if (side === -1 && style !== 'music') {
      // The microphone arm runs from (-8.4, -3.4, 2.6) forwards and down to about (-5, -5.6, 9.6).
      // Its last quarter is drawn again, thicker, as the tip.
      const boom: Point[] = [0, 0.25, 0.5, 0.75, 1].map((part) => [
        -8.4 + part * 3.4,
        -3.4 - Math.sin(part * 1.6) * 2.2,
        2.6 + part * 7,
      ]);
      scene.tube(boom, 0.5, '#2a2d34');
      scene.tube([boom[3]!, boom[4]!], 1.15, gamer ? accent : '#3a3e48');
    }
  };
  const arc = (radius: number, high: number): Point[] =>
    Array.from({ length: 25 }, (_, at) => {
      // Goes from 0 to 180 degrees in 24 steps, so point 12 is the top, at 3.4 + high.
      const angle = Math.PI * (at / 24);
      return [-Math.cos(angle) * radius, 3.4 + Math.sin(angle) * high, 0];
    });
  const band = () => {
    scene.tube(arc(8.9, 12.4), 1.1, body);
    // Points 4 to 20 span 30 to 150 degrees, so the padding stops short of the cups.
    scene.tube(arc(8.5, 11).slice(4, 21), 2.2, gamer ? '#2a2d34' : darker(body, 0.2));
    for (const side of [-1, 1])
      scene.tube(
        [
          [side * 8.9, 3.6, 0],
          [side * 8.8, 0.6, 0],
        ],
        1.5,
        darker(body, 0.1),
      );
  };

  scene.shadow(0, 1, 17, 10, 0.28, -6);
  // The farther cup first, then the band, then the nearer one.
  const near = yaw < 0 ? -1 : 1;
  drawCup(near === 1 ? -1 : 1);
  band();
  drawCup(near);
  return scene;
}
