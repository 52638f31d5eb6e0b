/** Mixes two "#rrggbb" colours; 0 gives the first, 1 the second. */
export function mix(first: string, second: string, part: number): string {
  const channel = (colour: string, at: number) => parseInt(colour.slice(at, at + 2), 16);
  return `#${[1, 3, 5]
    .map((at) => channel(first, at) + (channel(second, at) - channel(first, at)) * part)
    .map((value) => Math.round(value).toString(16).padStart(2, '0'))
    .join('')}`;
}

export const lighter = (colour: string, part: number) => mix(colour, '#ffffff', part);
export const darker = (colour: string, part: number) => mix(colour, '#0b0e14', part);

/** How bright a colour looks, from 0 to 1. */
export function brightness(colour: string): number {
  const [red, green, blue] = [1, 3, 5].map((at) => parseInt(colour.slice(at, at + 2), 16));
  return (0.299 * red! + 0.587 * green! + 0.114 * blue!) / 255;
}
