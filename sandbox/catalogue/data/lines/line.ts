import type { Look } from '../../../pictures/look.ts';

/** Features by display name, in the order of the technical sheet. */
export type Specs = Record<string, string>;

/** A configuration option: processor, memory, colour. */
export interface Choice {
  /** Text added to the product name. */
  name?: string;
  /** What it adds to the price, in reais. */
  price?: number;
  specs?: Specs;
  look?: Partial<Look>;
  /** Collections that this option adds the product to, by id. */
  clusters?: Record<string, string>;
}

/** A product line; its products are the combinations of its options. */
export interface Line {
  /** Products of the line are numbered from here: 101 gives 101000, 101001 and so on. */
  id: number;
  subcategory: number;
  name: string;
  brand: string;
  /** Prefix of the model name. */
  model: string;
  /** The basic configuration, in reais. */
  price: number;
  /** Two or three sentences; "{Tela}" stands for the feature of that name. */
  about: string;
  highlights: string[];
  specs: Specs;
  choices: Choice[][];
  look: Look;
  /** Release month. */
  released: string;
  /** Whether the line has a product video. */
  film?: boolean;
}

/** Colour options: the name and the colours for the drawing. */
export const colours = (...list: [name: string, body: string, accent?: string][]): Choice[] =>
  list.map(([name, body, accent]) => ({
    name,
    specs: { Cor: name },
    look: accent ? { body, accent } : { body },
  }));

/** Options that differ in one feature, whose value is also added to the product name. */
export const choicesOf = (spec: string, ...list: [value: string, price: number][]): Choice[] =>
  list.map(([value, price]) => ({ name: value, price, specs: { [spec]: value } }));
