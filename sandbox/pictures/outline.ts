/**
 * Describes flat shapes as paths and derives new ones from them, in coordinates whose y grows
 * upwards. The makers return closed outlines of lines and cubic curves, which can be scaled around
 * a point, reduced to sample points or, as a point list, wrapped in a convex hull. A step stores
 * no start of its own: it begins where the previous one ended, so steps can't be reordered or
 * removed alone.
 */
export type Spot = [x: number, y: number];

/** A 2D path: a start point, then cubic curves (three points) or straight segments (one). */
export interface Outline {
  start: Spot;
  steps: Spot[][];
  /** The path is not closed. */
  open?: boolean;
}

/** The Bézier handle length, relative to the radius, that approximates a quarter circle. */
const BEND = 0.5523;

/** A rectangle with round corners; `radius` may differ between top and bottom. */
export function rectangle(
  x: number,
  y: number,
  width: number,
  height: number,
  radius: number | [bottom: number, top: number] = 0,
): Outline {
  const [low, high] = Array.isArray(radius) ? radius : [radius, radius];
  const [right, top] = [x + width, y + height];
  // Gives the two ends of a quarter circle with its handles between them, as offsets from the
  // sharp corner. Each handle lies BEND of the way from its end to that corner.
  const corner = (
    cx: number,
    cy: number,
    fromX: number,
    fromY: number,
    toX: number,
    toY: number,
  ) => [
    [cx + fromX, cy + fromY] as Spot,
    [cx + fromX * (1 - BEND), cy + fromY * (1 - BEND)] as Spot,
    [cx + toX * (1 - BEND), cy + toY * (1 - BEND)] as Spot,
    [cx + toX, cy + toY] as Spot,
  ];
  // Anticlockwise from the bottom right. The last corner ends at x + low, which is the start, so
  // the path closes without an extra line.
  const corners = [
    { r: low, points: corner(right, y, -low, 0, 0, low) },
    { r: high, points: corner(right, top, 0, -high, -high, 0) },
    { r: high, points: corner(x, top, high, 0, 0, -high) },
    { r: low, points: corner(x, y, 0, low, low, 0) },
  ];
  return {
    start: [x + low, y],
    steps: corners.flatMap(({ r, points: [from, ...curve] }) => (r ? [[from!], curve] : [[from!]])),
  };
}

/**
 * Four quarter curves, anticlockwise from the rightmost point. Here x and y are the centre, not a
 * corner as in rectangle.
 */
export const ellipse = (x: number, y: number, width: number, height = width): Outline => {
  const [a, b] = [width / 2, height / 2];
  const [p, q] = [a * BEND, b * BEND];
  return {
    start: [x + a, y],
    steps: [
      [
        [x + a, y + q],
        [x + p, y + b],
        [x, y + b],
      ],
      [
        [x - p, y + b],
        [x - a, y + q],
        [x - a, y],
      ],
      [
        [x - a, y - q],
        [x - p, y - b],
        [x, y - b],
      ],
      [
        [x + p, y - b],
        [x + a, y - q],
        [x + a, y],
      ],
    ],
  };
};

/** A smooth closed line through the points. */
export function smooth(...points: Spot[]): Outline {
  // Wraps at both ends: index -1 is the last point and points.length is the first, which closes
  // the curve.
  const at = (index: number) => points[(index + points.length) % points.length]!;
  return {
    start: at(0),
    steps: points.map((_, index) => {
      // The tangent at a point is parallel to the line between its two neighbours, and both curves
      // that meet there use it, so there is no kink. If those neighbours are 6 apart, the handle
      // is 1 long.
      const [before, from, to, after] = [-1, 0, 1, 2].map((step) => at(index + step)) as Spot[];
      return [
        [from![0] + (to![0] - before![0]) / 6, from![1] + (to![1] - before![1]) / 6],
        [to![0] - (after![0] - from![0]) / 6, to![1] - (after![1] - from![1]) / 6],
        to!,
      ] as Spot[];
    }),
  };
}

/** The outline made smaller or larger around a point, by default its middle. */
export function scaled(outline: Outline, x: number, y = x, around = middle(outline)): Outline {
  const move = ([px, py]: Spot): Spot => [
    around[0] + (px - around[0]) * x,
    around[1] + (py - around[1]) * y,
  ];
  return { start: move(outline.start), steps: outline.steps.map((step) => step.map(move)) };
}

/**
 * Leaves out the handles, which usually lie off the curve and would distort the middle.
 */
const ends = ({ start, steps }: Outline) => [start, ...steps.map((step) => step.at(-1)!)];

/**
 * The centre of the bounding box, not the average, so many points on one side don't pull it over.
 */
function middle(outline: Outline): Spot {
  const points = ends(outline);
  const half = (axis: 0 | 1) => {
    const values = points.map((point) => point[axis]);
    return (Math.min(...values) + Math.max(...values)) / 2;
  };
  return [half(0), half(1)];
}

/** Points along the outline, close enough for a shadow or a side. */
export function sampled({ start, steps }: Outline): Spot[] {
  let from = start;
  return steps.flatMap((step) => {
    const [a, b, c] = step;
    // Kept because from moves on to the end of this step before the curve is worked out.
    const begin = from;
    from = step.at(-1)!;
    // A straight step gives just its end. A curve gives four points, so an ellipse gives 16.
    if (!b || !c) return [from];
    return [0.25, 0.5, 0.75, 1].map((t): Spot => {
      const u = 1 - t;
      const on = (axis: 0 | 1) =>
        u ** 3 * begin[axis] +
        3 * u * u * t * a![axis] +
        3 * u * t * t * b[axis] +
        t ** 3 * c[axis];
      return [on(0), on(1)];
    });
  });
}

/**
 * Returns the convex hull anticlockwise, built as a lower and an upper half. The input array stays
 * unchanged, and a single point gives an empty list.
 */
export function hull(points: Spot[]): Spot[] {
  const sorted = [...points].sort((a, b) => a[0] - b[0] || a[1] - b[1]);
  const half = (list: Spot[]) => {
    const chain: Spot[] = [];
    for (const point of list) {
      while (chain.length > 1) {
        const [a, b] = [chain.at(-2)!, chain.at(-1)!];
        const turn = (b[0] - a[0]) * (point[1] - a[1]) - (b[1] - a[1]) * (point[0] - a[0]);
        // Only a left turn keeps the middle point. For (0, 0), (1, 0), (2, 0) the turn is 0, so
        // points on a straight edge are dropped.
        if (turn > 0) break;
        chain.pop();
      }
      chain.push(point);
    }
    // The last point is also the first of the other half, so it is left out here.
    return chain.slice(0, -1);
  };
  // Reversing happens in place, which is fine because the first half is already finished.
  return [...half(sorted), ...half(sorted.reverse())];
}
