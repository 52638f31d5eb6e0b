import type { Choice, Line } from './lines/line.ts';

/**
 * The nth product of a line. Every combination of choices comes once, and the first ones step
 * through all choices together: a basic, a better and a best one. When the combinations are used
 * up the line begins its next generation.
 */
export function variantOf(line: Line, at: number): { choices: Choice[]; generation: number } {
  let rest = at;
  let shift = 0;
  const choices = line.choices.map((options) => {
    const digit = rest % options.length;
    rest = Math.floor(rest / options.length);
    const choice = options[(digit + shift) % options.length]!;
    shift += digit;
    return choice;
  });
  return { choices, generation: rest + 1 };
}

export const combinations = (line: Line) =>
  line.choices.reduce((count, options) => count * options.length, 1);

/** A number from 0 up to 1 that is always the same for the same text. */
export function chance(text: string): number {
  let hash = 2166136261;
  for (let at = 0; at < text.length; at += 1) {
    hash = Math.imul(hash ^ text.charCodeAt(at), 16777619);
  }
  hash = Math.imul(hash ^ (hash >>> 15), 2246822507);
  return ((hash ^ (hash >>> 13)) >>> 0) / 4294967296;
}
