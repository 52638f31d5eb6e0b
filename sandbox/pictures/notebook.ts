/*
 * Builds the scene of an open notebook from a flat base and a lid that leans back. Whether the
 * front of the lid is visible decides two things: which of its faces is drawn, screen or logo, and
 * whether the lid goes before or after the base. The deck with its keys and touchpad is drawn
 * along with the base, so it keeps its place in that order.
 */
import { brightness, darker, lighter } from './colour.ts';
import type { Look } from './look.ts';
import { mark } from './mark.ts';
import { rectangle, type Outline } from './outline.ts';
import { lifted, Scene, type Plane } from './scene.ts';
import { wallpaper } from './wallpaper.ts';

const WIDTH = 34;

/** An open notebook: from the left, from the front, from behind and from above. */
export function notebook(look: Look, view: number): Scene {
  const { body, accent, aspect = 1.6, style } = look;
  const gamer = style === 'gamer';
  const thick = style === 'thin' ? 1 : gamer ? 2 : 1.4;
  // The base takes its depth from the screen: 34 / 1.6 + 1.6 = 22.85 at the default aspect.
  const depth = WIDTH / aspect + 1.6;
  const [yaw, pitch] = (
    [
      [-28, 20],
      [0, 13],
      [152, 17],
      [-16, 56],
    ] as const
  )[view % 4]!;
  // The view from above opens the lid further, to 38 degrees from upright instead of 17.
  const lean = (view === 3 ? 38 : 17) * (Math.PI / 180);
  const scene = new Scene(yaw, pitch);

  const floor: Plane = { at: [0, 0, 0], right: [1, 0, 0], up: [0, 0, -1] };
  // Starts near the back edge of the base, slightly below its top, so no gap shows at the hinge.
  const lid: Plane = {
    at: [0, thick * 0.8, -depth / 2 + 0.3],
    right: [1, 0, 0],
    up: [0, Math.cos(lean), -Math.sin(lean)],
  };
  const metal = {
    colours: [lighter(body, 0.28), body, darker(body, 0.1)],
    along: [0, 0, 1, 1] as never,
  };
  const side = { colours: [darker(body, 0.12), darker(body, 0.42)] };

  const drawBase = () => {
    const outline = rectangle(-WIDTH / 2, -depth / 2, WIDTH, depth, 1.3);
    scene.slab(floor, outline, thick, side, {
      fill: metal,
      stroke: lighter(body, 0.5),
      width: 0.1,
    });
    const deck = lifted(floor, thick);
    if (scene.sees(deck)) drawDeck(scene, deck, depth, look);
  };
  const drawLid = () => {
    const outline = rectangle(-WIDTH / 2, 0.3, WIDTH, depth - 0.6, [0.6, 1.3]);
    if (scene.sees(lid)) {
      // Starts 0.7 behind the lid's plane and is 0.7 thick, so its front ends exactly on that
      // plane, where the wallpaper goes.
      scene.slab(lifted(lid, -0.7), outline, 0.7, side, {
        fill: '#0c0e12',
        stroke: darker(body, 0.3),
        width: 0.14,
      });
      const chin = gamer ? 2.4 : 1.7;
      const screen = rectangle(-WIDTH / 2 + 0.8, chin, WIDTH - 1.6, depth - chin - 1.2, 0.4);
      wallpaper(scene, lid, screen, accent, gamer);
    } else {
      // Reversing right turns the plane to face backwards. The outline is symmetrical about 0, so
      // it still fits.
      const back: Plane = { ...lid, right: [-1, 0, 0] };
      scene.slab(back, outline, 0.7, side, {
        fill: metal,
        stroke: lighter(body, 0.45),
        width: 0.12,
      });
      mark(scene, lifted(back, 0.7), [0, depth / 2], 3.4, gamer ? accent : markColour(body));
    }
  };

  scene.shadow(0, view === 2 ? -1 : 1, WIDTH * 1.08, depth * 1.1);
  // Seen from the front, the base stands before the lid and must cover its lower edge; from behind
  // it is the other way round.
  if (scene.sees(lid)) {
    drawLid();
    drawBase();
  } else {
    drawBase();
    drawLid();
  }
  return scene;
}

/**
 * Moves away from the body colour in brightness, so the logo stands out on light and dark lids
 * alike.
 */
const markColour = (body: string) =>
  brightness(body) > 0.5 ? darker(body, 0.35) : lighter(body, 0.45);

function drawDeck(
  scene: Scene,
  deck: Plane,
  depth: number,
  { body, accent, style, aspect = 1.6 }: Look,
) {
  const gamer = style === 'gamer';
  const [left, top] = [-WIDTH / 2 + 2.2, depth / 2 - 2.6];
  const [width, height] = [WIDTH - 4.4, depth * 0.44];
  const dark = brightness(body) < 0.45;
  scene.draw(deck, rectangle(left - 0.35, top - height - 0.35, width + 0.7, height + 0.7, 0.5), {
    fill: gamer
      ? { colours: [accent, darker(accent, 0.35)], along: [0, 0, 1, 0] }
      : darker(body, dark ? 0.45 : 0.22),
  });
  const keys: Outline[] = [];
  const rows = 6;
  const columns = aspect > 1.7 ? 18 : 15;
  const [pitchX, pitchY] = [width / columns, height / rows];
  for (let row = 0; row < rows; row += 1) {
    for (let column = 0; column < columns; column += 1) {
      // Row 0 is the one nearest the user. Its columns 4 to 8 form a single key: column 4 draws it
      // five columns wide and the other four are skipped, so 15 columns give 6 * 15 - 4 = 86 keys.
      const isSpace = row === 0 && column >= 4 && column <= 8;
      if (isSpace && column > 4) continue;
      keys.push(
        rectangle(
          left + column * pitchX + 0.13,
          top - height + row * pitchY + 0.13,
          pitchX * (isSpace ? 5 : 1) - 0.26,
          pitchY - 0.26,
        ),
      );
    }
  }
  // All the keys go into one draw call, after the recess that surrounds them.
  scene.draw(deck, keys, { fill: dark || gamer ? '#191b20' : darker(body, 0.78) });
  const pad = WIDTH * 0.32;
  scene.draw(deck, rectangle(-pad / 2 - 1, -depth / 2 + 0.8, pad, depth * 0.27, 0.5), {
    fill: { colours: [darker(body, 0.1), darker(body, 0.03)] },
    stroke: darker(body, 0.25),
    width: 0.07,
  });
}
