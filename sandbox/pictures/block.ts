import { darker, lighter } from './colour.ts';
import { rectangle } from './outline.ts';
import { type Plane, type Scene } from './scene.ts';

/** A box, positioned by the centre of its bottom face. */
export interface Block {
  at: [x: number, y: number, z: number];
  width: number;
  height: number;
  depth: number;
}

/** The faces of a box as planes; each begins at its lower left corner. */
export function faces({ at: [x, y, z], width, height, depth }: Block): Record<Face, Plane> {
  const [left, right, front, back] = [x - width / 2, x + width / 2, z + depth / 2, z - depth / 2];
  return {
    front: { at: [left, y, front], right: [1, 0, 0], up: [0, 1, 0] },
    back: { at: [right, y, back], right: [-1, 0, 0], up: [0, 1, 0] },
    right: { at: [right, y, front], right: [0, 0, -1], up: [0, 1, 0] },
    left: { at: [left, y, back], right: [0, 0, 1], up: [0, 1, 0] },
    top: { at: [left, y + height, front], right: [1, 0, 0], up: [0, 0, -1] },
  };
}

type Face = 'front' | 'back' | 'right' | 'left' | 'top';

/** Draws the faces that show, lit from above and from the left. */
export function drawBlock(scene: Scene, block: Block, colour: string, radius = 0.15) {
  const shades: Record<Face, [string, string]> = {
    back: [colour, darker(colour, 0.25)],
    right: [darker(colour, 0.18), darker(colour, 0.42)],
    left: [darker(colour, 0.02), darker(colour, 0.24)],
    front: [lighter(colour, 0.06), darker(colour, 0.14)],
    top: [lighter(colour, 0.3), lighter(colour, 0.12)],
  };
  const planes = faces(block);
  // The vertical edges are rounded, so they show between the flat faces.
  const [x, y, z] = block.at;
  const floor: Plane = { at: [x, y, z], right: [1, 0, 0], up: [0, 0, -1] };
  const outline = rectangle(-block.width / 2, -block.depth / 2, block.width, block.depth, radius);
  scene.slab(
    floor,
    outline,
    block.height,
    { colours: [lighter(colour, 0.1), darker(colour, 0.22)] },
    {},
  );
  for (const [face, colours] of Object.entries(shades) as [Face, [string, string]][]) {
    if (!scene.sees(planes[face])) continue;
    const width = face === 'left' || face === 'right' ? block.depth : block.width;
    const height = face === 'top' ? block.depth : block.height;
    const flat =
      face === 'top'
        ? rectangle(0, 0, width, height, radius)
        : rectangle(radius * 0.7, 0, width - radius * 1.4, height);
    scene.draw(planes[face], flat, { fill: { colours } });
  }
  return planes;
}
