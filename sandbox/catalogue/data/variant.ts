import type { Choice, Line } from './lines/line.ts';

/**
 * The nth product of a line. Each combination of options appears once; the first ones step through
 * all options together (basic, better, best). After the last combination the line starts its next
 * generation.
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

/** A deterministic pseudo-random number in [0, 1) for a text. */
export function chance(text: string): number {
  let hash = 2166136261;
  for (let at = 0; at < text.length; at += 1) {
    hash = Math.imul(hash ^ text.charCodeAt(at), 16777619);
  }
  hash = Math.imul(hash ^ (hash >>> 15), 2246822507);
  return ((hash ^ (hash >>> 13)) >>> 0) / 4294967296;
}
