import { drawBlock, faces } from './block.ts';
import { brightness, darker, lighter } from './colour.ts';
import type { Look } from './look.ts';
import { mark } from './mark.ts';
import { ellipse, rectangle } from './outline.ts';
import { lifted, Scene, type Plane } from './scene.ts';
import { wallpaper } from './wallpaper.ts';

const VIEWS = [
  [-26, 9],
  [0, 6],
  [154, 12],
  [-58, 10],
] as const;

/** Monitors and all-in-one computers. */
export function screen(look: Look, view: number): Scene {
  const { body, accent, aspect = 16 / 9, style, shape } = look;
  const [yaw, pitch] = VIEWS[view % 4]!;
  const scene = new Scene(yaw, pitch, 150);
  const gamer = style === 'gamer';
  const width = aspect > 2 ? 46 : 34;
  const chin = shape === 'allInOne' ? 2.6 : 0.9;
  const height = width / aspect + chin;
  const low = shape === 'allInOne' ? 5.5 : 7;
  const panel = { at: [0, low, 0] as [number, number, number], width, height, depth: 1.2 };

  const stand = () => {
    const floor: Plane = { at: [0, 0, -2], right: [1, 0, 0], up: [0, 0, -1] };
    const foot = gamer ? ellipse(0, 0, 15, 9) : rectangle(-6.5, -4, 13, 8, 1.2);
    scene.slab(
      floor,
      foot,
      0.5,
      { colours: [darker(body, 0.2), darker(body, 0.5)] },
      {
        fill: { colours: [lighter(body, 0.25), body], along: [0, 0, 1, 1] },
      },
    );
    drawBlock(
      scene,
      { at: [0, 0.5, -2.6], width: gamer ? 2 : 3, height: low + 6, depth: 1.2 },
      body,
    );
  };
  const back = () => {
    const planes = drawBlock(scene, panel, body, 0.5);
    const hump = {
      at: [0, low + height * 0.22, -1.4] as [number, number, number],
      width: width * 0.5,
      height: height * 0.5,
      depth: 1.8,
    };
    const bump = drawBlock(scene, hump, body, 0.5);
    if (!scene.sees(planes.back)) return;
    const middle = lifted(bump.back, 0);
    if (gamer) {
      scene.draw(middle, ellipse(hump.width / 2, hump.height / 2, 6), {
        stroke: accent,
        width: 0.55,
      });
    }
    mark(
      scene,
      middle,
      [hump.width / 2, hump.height / 2],
      2.2,
      brightness(body) > 0.5 ? darker(body, 0.4) : lighter(body, 0.4),
    );
  };
  const front = () => {
    const planes = drawBlock(scene, panel, body, 0.5);
    const face = planes.front;
    const frame = shape === 'allInOne' ? body : '#0d0f13';
    scene.draw(face, rectangle(0, 0, width, height, 0.5), {
      fill: frame,
      stroke: darker(body, 0.35),
      width: 0.12,
    });
    wallpaper(
      scene,
      face,
      rectangle(0.55, chin, width - 1.1, height - chin - 0.55, 0.25),
      accent,
      gamer,
    );
    if (shape === 'allInOne') mark(scene, face, [width / 2, chin / 2], 1.2, darker(body, 0.45));
  };

  scene.shadow(0, -1, width * 0.72, 14);
  if (scene.sees(faces(panel).front)) {
    stand();
    front();
  } else {
    back();
    stand();
  }
  return scene;
}
