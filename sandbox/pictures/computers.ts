/*
 * Builds the scenes of three box-shaped devices: a tower, a mini PC and a projector. Each picks
 * its angles by view, paints a shadow and a block, and then adds details to the planes that
 * drawBlock() returns. Those planes include hidden faces, so details are painted after asking the
 * scene whether a face shows, except on the tops of the two flatter devices. Coordinates on a face
 * start at its lower left corner, seen from outside, and use the same units as the box.
 */
import { drawBlock } from './block.ts';
import { darker, lighter, mix } from './colour.ts';
import type { Look } from './look.ts';
import { mark } from './mark.ts';
import { ellipse, rectangle, type Outline } from './outline.ts';
import { Scene, type Plane } from './scene.ts';

/** A tower with a window on its left side. */
export function tower(look: Look, view: number): Scene {
  const { body, accent, style } = look;
  // The yaw is never positive, so the side that turns towards the viewer is the left one, with the
  // window. A view that shows the right side would find it bare.
  const [yaw, pitch] = (
    [
      [-38, 14],
      [0, 8],
      [-72, 10],
      [-20, 30],
    ] as const
  )[view % 4]!;
  const scene = new Scene(yaw, pitch, 150);
  const size = { at: [0, 0.8, 0] as [number, number, number], width: 14, height: 30, depth: 28 };
  scene.shadow(0, 0, 22, 36);
  // The feet come before the case, so that it covers their upper edges. They are 0.8 high, which
  // is why the case starts at y = 0.8.
  for (const z of [-11, 11])
    drawBlock(scene, { at: [0, 0, z], width: 12, height: 0.8, depth: 3 }, '#15171b');
  const planes = drawBlock(scene, size, body, 0.6);
  if (scene.sees(planes.left)) window(scene, planes.left, size.depth, size.height, accent);
  if (scene.sees(planes.front)) {
    const { front } = planes;
    if (style === 'mesh') {
      // The rows are 9 apart, which leaves 0.6 between fans of 8.4, and x = 7 is the middle of the
      // 14 wide front.
      for (const y of [5.5, 14.5, 23.5]) fan(scene, front, [7, y], 8.4, accent, body);
    } else {
      scene.draw(front, rectangle(1, 1, 12, 28, 0.8), {
        fill: { colours: [lighter(body, 0.1), darker(body, 0.3)] },
      });
      scene.draw(front, rectangle(2.2, 2.5, 0.35, 25, 0.15), {
        fill: { colours: [lighter(accent, 0.4), accent] },
      });
      mark(scene, front, [7.6, 15], 3, lighter(body, 0.35));
    }
  }
  // On the top face the second coordinate runs from front to back: the slots lie between 5 and
  // 23.5 of the depth of 28.
  const slots: Outline[] = Array.from({ length: 9 }, (_, at) =>
    rectangle(2, 5 + at * 2.2, 10, 0.9, 0.4),
  );
  if (scene.sees(planes.top)) scene.draw(planes.top, slots, { fill: darker(body, 0.5) });
  return scene;
}

/**
 * Paints the interior from the glass backing forwards, each part over the last. x runs from the
 * back of the case to its front, so the fans at 23.2 are at the front. Only the backing, the lower
 * cover, its mark and the reflection follow width and height; the other positions are fixed and
 * fit a side of 28 by 30.
 */
function window(scene: Scene, side: Plane, width: number, height: number, accent: string) {
  const glass = rectangle(1, 1, width - 2, height - 2, 0.6);
  scene.draw(side, glass, {
    fill: { colours: [darker(accent, 0.72), '#0c0e14', darker(accent, 0.82)], along: [0, 0, 1, 1] },
  });
  scene.draw(side, rectangle(5, 9, 15, 18, 0.4), { fill: '#1a1e27' });
  for (const y of [7, 15, 23]) fan(scene, side, [23.2, y], 6, accent, '#14171d');
  fan(scene, side, [12, 20.5], 6.6, accent, '#20242e');
  const bars = [0, 1, 2, 3].map((at) => rectangle(16.8 + at * 0.75, 16, 0.4, 8, 0.1));
  scene.draw(side, bars, { fill: { colours: [lighter(accent, 0.5), accent] } });
  scene.draw(side, rectangle(3, 9.6, 16.5, 3.8, 0.5), {
    fill: { colours: ['#4a505d', '#262a34'] },
  });
  scene.draw(side, rectangle(4, 10, 14.4, 0.4, 0.2), { fill: accent });
  // Spans y = 2 to 7 and so hides the lower half of the bottom fan, whose centre is at 7. It must
  // come after the fans.
  scene.draw(side, rectangle(2, 2, width - 4, 5, 0.4), { fill: '#171a21' });
  mark(scene, side, [width / 2, 4.5], 2, '#5c6474');
  // A faint slanted reflection. It comes last because it must lie over everything behind the
  // glass.
  scene.draw(
    side,
    { start: [2, height - 1], steps: [[[11, height - 1]], [[4, 1]], [[1, 1]], [[1, height - 2]]] },
    {
      fill: '#ffffff',
      opacity: 0.07,
    },
  );
}

/**
 * The size is the diameter, and all parts scale with it, including the outline.
 */
function fan(
  scene: Scene,
  plane: Plane,
  [x, y]: [number, number],
  size: number,
  accent: string,
  hub: string,
) {
  scene.draw(plane, ellipse(x, y, size), {
    fill: { colours: [darker(accent, 0.5), darker(accent, 0.8)], along: [0, 0, 1, 1] },
    stroke: lighter(accent, 0.15),
    width: size * 0.055,
  });
  const blades: Outline[] = Array.from({ length: 7 }, (_, at) => {
    const turn = (at / 7) * Math.PI * 2;
    // A point at an angle from this blade's own direction and at a part of the size from the
    // centre; 0.5 would be the rim.
    const on = (angle: number, part: number): [number, number] => [
      x + Math.cos(turn + angle) * size * part,
      y + Math.sin(turn + angle) * size * part,
    ];
    // A curve out to the tip, a short straight edge, and a curve back to the start, which closes
    // the shape.
    return {
      start: on(0, 0.1),
      steps: [
        [on(0.1, 0.25), on(0.3, 0.35), on(0.75, 0.42)],
        [on(0.5, 0.44)],
        [on(0, 0.35), on(-0.2, 0.2), on(0, 0.1)],
      ],
    };
  });
  scene.draw(plane, blades, { fill: mix(accent, '#ffffff', 0.25), opacity: 0.5 });
  // Comes last to cover the blades' roots: they start at 0.1 of the size, inside the hub's radius
  // of 0.14.
  scene.draw(plane, ellipse(x, y, size * 0.28), { fill: lighter(hub, 0.12) });
}

export function miniPc({ body, accent }: Look, view: number): Scene {
  const [yaw, pitch] = (
    [
      [-32, 26],
      [0, 14],
      [150, 24],
      [-12, 62],
    ] as const
  )[view % 4]!;
  const scene = new Scene(yaw, pitch, 120);
  const size = { at: [0, 0.4, 0] as [number, number, number], width: 24, height: 7, depth: 24 };
  scene.shadow(0, 0, 30, 30);
  const planes = drawBlock(scene, size, body, 1);
  if (scene.sees(planes.front)) {
    scene.draw(planes.front, [rectangle(2.4, 2.8, 3, 1.3, 0.6), rectangle(6.8, 2.8, 3, 1.3, 0.6)], {
      fill: '#0e1014',
      stroke: lighter(body, 0.3),
      width: 0.12,
    });
    scene.draw(planes.front, rectangle(11.4, 2.5, 4.2, 1.9, 0.2), {
      fill: '#0e1014',
      stroke: lighter(body, 0.3),
      width: 0.12,
    });
    scene.draw(planes.front, ellipse(20.6, 3.5, 1.7), {
      fill: lighter(body, 0.2),
      stroke: accent,
      width: 0.22,
    });
  }
  if (scene.sees(planes.back)) {
    // The back plane starts at the box's right corner, so these sockets are on the left when seen
    // from behind.
    scene.draw(
      planes.back,
      [2, 7, 12].map((x) => rectangle(x, 2.2, 3.6, 1.8, 0.2)),
      { fill: '#0e1014', stroke: lighter(body, 0.25), width: 0.12 },
    );
    scene.draw(
      planes.back,
      Array.from({ length: 5 }, (_, at) => rectangle(17 + at, 1.8, 0.5, 3.4, 0.2)),
      { fill: darker(body, 0.6) },
    );
  }
  // Painted without asking whether the top shows, which relies on every view above looking down on
  // the box. A margin of 1.6 remains on all sides: 1.6 + 20.8 + 1.6 = 24.
  scene.draw(planes.top, rectangle(1.6, 1.6, 20.8, 20.8, 2.4), {
    stroke: darker(body, 0.12),
    width: 0.14,
  });
  mark(scene, planes.top, [12, 12], 5, darker(body, 0.3));
  return scene;
}

export function projector({ body, accent, style }: Look, view: number): Scene {
  const [yaw, pitch] = (
    [
      [-34, 18],
      [0, 8],
      [146, 20],
      [-18, 52],
    ] as const
  )[view % 4]!;
  const scene = new Scene(yaw, pitch, 130);
  const portable = style === 'portable';
  const size = {
    at: [0, 0.7, 0] as [number, number, number],
    width: portable ? 16 : 32,
    height: portable ? 15 : 10,
    depth: portable ? 15 : 23,
  };
  scene.shadow(0, 0, size.width * 1.25, size.depth * 1.25);
  const planes = drawBlock(scene, size, body, 1.3);
  // On the portable model the lens is centred and takes most of the front, so there is no grille.
  // On the other it sits at the right: its outer ring begins at about 19, clear of the grille,
  // which ends at 15.4.
  const lensAt: [number, number] = portable ? [8, 8.6] : [23.5, 5];
  const lens = portable ? 9.4 : 8.2;
  if (scene.sees(planes.front)) {
    if (!portable)
      scene.draw(
        planes.front,
        Array.from({ length: 8 }, (_, at) => rectangle(2 + at * 1.8, 2, 0.8, 6, 0.4)),
        { fill: darker(body, 0.45) },
      );
    // Parts of the lens size, from the largest to the smallest. Each ring covers the middle of the
    // one before, so another order would hide the inner ones.
    const rings: [number, string, string][] = [
      [1.1, lighter(body, 0.3), darker(body, 0.45)],
      [0.92, '#3b404b', '#101217'],
      [0.7, '#0a0c10', '#2a2f3a'],
      [0.52, mix(accent, '#27408c', 0.5), '#0a0e1c'],
    ];
    for (const [part, from, to] of rings) {
      scene.draw(planes.front, ellipse(...lensAt, lens * part), {
        fill: { colours: [from, to], along: [0, 0, 1, 1] },
      });
    }
    // A small glint up and to the left of the centre, painted over the finished rings.
    scene.draw(
      planes.front,
      ellipse(lensAt[0] - lens * 0.1, lensAt[1] + lens * 0.12, lens * 0.16, lens * 0.1),
      { fill: '#ffffff', opacity: 0.75 },
    );
  }
  if (scene.sees(planes.back)) {
    scene.draw(
      planes.back,
      [2, 6.4, 10.8].map((x) => rectangle(x, 2.4, 3.2, 1.7, 0.2)),
      { fill: '#0e1014' },
    );
  }
  for (const side of ['left', 'right'] as const) {
    if (!scene.sees(planes[side])) continue;
    // The spacing follows the height: six slots end at 12 of 15 on the portable model and at 8 of
    // 10 on the other. The length leaves 3 free at both ends.
    const grille = Array.from({ length: 6 }, (_, at) =>
      rectangle(3, 2 + at * (portable ? 1.9 : 1.1), size.depth - 6, 0.5, 0.2),
    );
    scene.draw(planes[side], grille, { fill: darker(body, 0.5) });
  }
  scene.draw(planes.top, ellipse(size.width / 2, size.depth / 2, portable ? 6 : 7), {
    fill: lighter(body, 0.16),
    stroke: darker(body, 0.15),
    width: 0.12,
  });
  mark(scene, planes.top, [size.width / 2, size.depth / 2], 2.6, accent);
  return scene;
}
