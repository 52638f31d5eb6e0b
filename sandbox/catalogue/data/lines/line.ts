import type { Look } from '../../../pictures/look.ts';

/** Features by the name that the shop shows, in the order of the technical sheet. */
export type Specs = Record<string, string>;

/** One choice that the maker offers: a better processor, more memory, another colour. */
export interface Choice {
  /** What the product's name says of it, when anything. */
  name?: string;
  /** What it adds to the price, in reais. */
  price?: number;
  specs?: Specs;
  look?: Partial<Look>;
  /** Collections that the choice brings, by id. */
  clusters?: Record<string, string>;
}

/** A hand-written model of the maker; its products are the combinations of its choices. */
export interface Line {
  /** Products of the line are numbered from here: 101 gives 101000, 101001 and so on. */
  id: number;
  subcategory: number;
  name: string;
  brand: string;
  /** Beginning of the model designation. */
  model: string;
  /** The basic configuration, in reais. */
  price: number;
  /** Two or three sentences; "{Tela}" stands for the feature of that name. */
  about: string;
  highlights: string[];
  specs: Specs;
  choices: Choice[][];
  look: Look;
  /** Month in which the line came out. */
  released: string;
  /** Has a short film of its own. */
  film?: boolean;
}

/** Colours as choices: the name, and what the drawing needs of it. */
export const colours = (...list: [name: string, body: string, accent?: string][]): Choice[] =>
  list.map(([name, body, accent]) => ({
    name,
    specs: { Cor: name },
    look: accent ? { body, accent } : { body },
  }));

/** Choices that differ in one feature; the name says its value, too. */
export const choicesOf = (spec: string, ...list: [value: string, price: number][]): Choice[] =>
  list.map(([value, price]) => ({ name: value, price, specs: { [spec]: value } }));
