import { lines } from '../catalogue/data/catalogue.ts';
import { variantOf } from '../catalogue/data/variant.ts';
import { backpack } from './backpacks.ts';
import { chair } from './chairs.ts';
import { miniPc, projector, tower } from './computers.ts';
import { headset } from './headsets.ts';
import { keyboard } from './keyboards.ts';
import { lamp, lightBar } from './lamps.ts';
import type { Look } from './look.ts';
import { mouse, mousepad } from './mice.ts';
import { notebook } from './notebook.ts';
import type { Scene } from './scene.ts';
import { screen } from './screens.ts';

const drawings: Record<Look['shape'], (look: Look, view: number) => Scene> = {
  notebook,
  tower,
  minipc: miniPc,
  allInOne: screen,
  monitor: screen,
  projector,
  chair,
  keyboard,
  mouse,
  headset,
  backpack,
  lamp,
  lightBar,
  mousepad,
};

/** The scene of a product image; the last digit of the id selects the view. */
export function productScene(imageId: string): Scene | undefined {
  const [, lineId, at, view] = /^(\d{3,4})(\d{3})(\d)$/.exec(imageId) ?? [];
  const line = lines.find(({ id }) => String(id) === lineId);
  if (!line) return undefined;
  const { choices } = variantOf(line, Number(at));
  const look: Look = Object.assign({}, line.look, ...choices.map((choice) => choice.look));
  return drawings[look.shape](look, Number(view));
}
