import { darker, lighter, mix } from './colour.ts';
import { ellipse, hull, sampled, scaled, type Outline, type Spot } from './outline.ts';

/** Right, up, towards the viewer. */
export type Point = [x: number, y: number, z: number];

/** A plane in 3D: its origin and its right and up vectors. */
export interface Plane {
  at: Point;
  right: Point;
  up: Point;
}

interface Gradient {
  colours: string[];
  /** The gradient's direction relative to the shape: x1, y1, x2, y2. */
  along?: [number, number, number, number];
  radial?: boolean;
  opacity?: number[];
}
export type Fill = string | Gradient;

export interface Style {
  fill?: Fill;
  stroke?: string;
  /** In the scene's own units. */
  width?: number;
  opacity?: number;
  /** Draws only inside this outline of the same plane. */
  inside?: Outline;
}

interface Shape {
  paths: Outline[];
  style: Style;
  clip?: Outline;
}

const add = (a: Point, b: Point, times = 1): Point => [
  a[0] + b[0] * times,
  a[1] + b[1] * times,
  a[2] + b[2] * times,
];

const place = (plane: Plane, [x, y]: Spot, out = 0): Point =>
  add(add(add(plane.at, plane.right, x), plane.up, y), normal(plane), out);

/** The plane's normal vector. */
function normal({ right: [a, b, c], up: [d, e, f] }: Plane): Point {
  return [b * f - c * e, c * d - a * f, a * e - b * d];
}

export const lifted = (plane: Plane, out: number): Plane => ({
  ...plane,
  at: add(plane.at, normal(plane), out),
});

/**
 * A minimal 3D renderer that projects objects to flat SVG shapes, so that all views of a product
 * match and the files stay small.
 */
export class Scene {
  private readonly shapes: Shape[] = [];
  private readonly turn: { yaw: number; pitch: number };
  private readonly distance: number;

  /** The camera's `yaw` and `pitch` are in degrees. */
  constructor(yaw: number, pitch: number, distance = 110) {
    this.turn = { yaw: (yaw * Math.PI) / 180, pitch: (pitch * Math.PI) / 180 };
    this.distance = distance;
  }

  /** Whether the plane faces the camera. */
  sees(plane: Plane): boolean {
    const [a, b, c] = [
      this.seen(plane.at),
      this.seen(place(plane, [1, 0])),
      this.seen(place(plane, [0, 1])),
    ];
    return (b[0] - a[0]) * (c[1] - a[1]) - (b[1] - a[1]) * (c[0] - a[0]) < 0;
  }

  draw(plane: Plane, outlines: Outline | Outline[], style: Style): this {
    this.shapes.push({
      paths: [outlines].flat().map((outline) => this.onScreen(plane, outline)),
      style,
      clip: style.inside && this.onScreen(plane, style.inside),
    });
    return this;
  }

  /** An open line through points in space. */
  line(points: Point[], style: Style): this {
    const [start, ...rest] = points.map((point) => this.seen(point));
    this.shapes.push({
      paths: [{ start: start!, steps: rest.map((spot) => [spot]), open: true }],
      style,
    });
    return this;
  }

  /** Extrudes the outline: one shape for the sides, then the face. */
  slab(plane: Plane, outline: Outline, depth: number, side: Fill, face: Style): this {
    const front = lifted(plane, depth);
    const points = sampled(outline);
    const around = [plane, front].flatMap((each) =>
      points.map((spot) => this.seen(place(each, spot))),
    );
    this.enclose(around, side);
    return this.sees(front) ? this.draw(front, outline, face) : this;
  }

  private enclose(spots: Spot[], fill: Fill) {
    const [start, ...rest] = hull(spots);
    this.shapes.push({
      paths: [{ start: start!, steps: rest.map((spot) => [spot]) }],
      style: { fill },
    });
  }

  /** Extrudes the outline with rounded edges, like a cushion. */
  pillow(
    plane: Plane,
    outline: Outline,
    depth: number,
    colour: string,
    { layers = 9, round = 0.16 }: { layers?: number; round?: number } = {},
  ): this {
    let below: Spot[] = [];
    for (let layer = 0; layer <= layers; layer += 1) {
      const angle = (layer / layers) * (Math.PI / 2);
      const size = 1 - round * (1 - Math.cos(angle));
      const light = Math.sin(angle) ** 1.5;
      const fill: Gradient = {
        colours: [
          mix(darker(colour, 0.38), lighter(colour, 0.2), light),
          mix(darker(colour, 0.6), darker(colour, 0.12), light),
        ],
        along: [0.2, 0, 0.8, 1],
      };
      const at = lifted(plane, depth * Math.sin(angle));
      const edge = sampled(scaled(outline, size)).map((spot) => this.seen(place(at, spot)));
      this.enclose([...below, ...edge], fill);
      below = edge;
    }
    return this;
  }

  /** A round bar through points in space, lit along its upper side. */
  tube(points: Point[], thick: number, colour: string): this {
    const parts = [
      [1, darker(colour, 0.45)],
      [0.78, darker(colour, 0.12)],
      [0.42, lighter(colour, 0.12)],
      [0.14, lighter(colour, 0.42)],
    ] as const;
    for (const [part, stroke] of parts) this.line(points, { stroke, width: thick * part });
    return this;
  }

  /** A soft shadow on the floor. */
  shadow(x: number, z: number, width: number, depth: number, strength = 0.34, y = 0): this {
    const floor: Plane = { at: [x, y, z], right: [1, 0, 0], up: [0, 0, -1] };
    const fading = [1, 0.86, 0.6, 0.32, 0.12, 0.03, 0];
    for (const [size, part] of [
      [1.55, 0.45],
      [1.15, 0.8],
    ] as const) {
      this.draw(floor, ellipse(0, 0, width * size, depth * size), {
        fill: {
          colours: fading.map(() => '#1b2330'),
          opacity: fading.map((rest) => rest * strength * part),
          radial: true,
        },
      });
    }
    return this;
  }

  /** The SVG's inner markup, fitted into a frame; `name` prefixes its element ids. */
  svg(width: number, height: number, name = 'd'): string {
    const points = this.shapes
      .filter(({ style, clip }) => !clip && (typeof style.fill !== 'object' || !style.fill.radial))
      .flatMap(({ paths }) => paths.flatMap((path) => [path.start, ...path.steps.flat()]));
    const [left, right] = [0, 0].map((_, side) => extreme(points, 0, side));
    const [top, bottom] = [0, 0].map((_, side) => extreme(points, 1, side));
    const scale = Math.min((width * 0.86) / (right! - left!), (height * 0.84) / (bottom! - top!));
    const shift = [
      width / 2 - ((left! + right!) / 2) * scale,
      height / 2 - ((top! + bottom!) / 2) * scale,
    ];
    const number = (value: number) => String(Math.round(value * 10) / 10);
    const whole = (value: number) => String(Math.round(value));
    const spot = ([x, y]: Spot) =>
      `${whole(x * scale + shift[0]!)} ${whole(y * scale + shift[1]!)}`;
    const path = ({ start, steps, open }: Outline) =>
      `M${spot(start)}${steps
        .map((step) => (step.length === 3 ? 'C' : 'L') + step.map(spot).join(' '))
        .join('')}${open ? '' : 'Z'}`;

    const definitions = new Map<string, string>();
    const defined = (markup: string, id = `${name}${definitions.size}`) => {
      if (!definitions.has(markup)) definitions.set(markup, id);
      return `url(#${definitions.get(markup)})`;
    };
    const paint = (fill: Fill) => (typeof fill === 'string' ? fill : defined(gradient(fill)));

    const body = this.shapes.map(({ paths, style, clip }) => {
      const attributes = [
        `fill="${style.fill ? paint(style.fill) : 'none'}"`,
        style.stroke &&
          `stroke="${style.stroke}" stroke-width="${number((style.width ?? 0.1) * scale)}" stroke-linejoin="round" stroke-linecap="round"`,
        style.opacity !== undefined && `opacity="${style.opacity}"`,
        clip && `clip-path="${defined(`<clipPath id="?"><path d="${path(clip)}"/></clipPath>`)}"`,
      ];
      return `<path d="${paths.map(path).join('')}" ${attributes.filter(Boolean).join(' ')}/>`;
    });
    const defs = [...definitions].map(([markup, id]) => markup.replace('"?"', `"${id}"`));
    return `<defs>${defs.join('')}</defs>${body.join('')}`;
  }

  private onScreen(plane: Plane, { start, steps, open }: Outline): Outline {
    const seen = (spot: Spot) => this.seen(place(plane, spot));
    return { start: seen(start), steps: steps.map((step) => step.map(seen)), open };
  }

  private seen([x, y, z]: Point): Spot {
    const { yaw, pitch } = this.turn;
    const across = x * Math.cos(yaw) - z * Math.sin(yaw);
    const near = x * Math.sin(yaw) + z * Math.cos(yaw);
    const height = y * Math.cos(pitch) - near * Math.sin(pitch);
    const depth = y * Math.sin(pitch) + near * Math.cos(pitch);
    const size = this.distance / (this.distance - depth);
    return [across * size, -height * size];
  }
}

const extreme = (points: Spot[], axis: 0 | 1, side: number) =>
  points.reduce(
    (found, point) => (side ? Math.max(found, point[axis]) : Math.min(found, point[axis])),
    side ? -Infinity : Infinity,
  );

function gradient({ colours, along = [0, 0, 0, 1], radial, opacity }: Gradient): string {
  const stops = colours.map((colour, at) => {
    const faded = opacity ? ` stop-opacity="${Math.round(opacity[at]! * 1000) / 1000}"` : '';
    return `<stop offset="${at / (colours.length - 1)}" stop-color="${colour}"${faded}/>`;
  });
  if (radial) return `<radialGradient id="?">${stops.join('')}</radialGradient>`;
  const [x1, y1, x2, y2] = along;
  return `<linearGradient id="?" x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}">${stops.join('')}</linearGradient>`;
}
