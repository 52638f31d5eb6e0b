/*
 * Builds the state that the catalogue routes share.
 */
import { Catalogue } from './catalogue.ts';

export const createCatalogueState = (products?: number) => ({
  catalogue: new Catalogue(products),
  /** Back-in-stock subscriptions, as "SKU e-mail". */
  waiting: new Set<string>(),
});

/**
 * Derived, so new fields appear here too.
 */
export type CatalogueState = ReturnType<typeof createCatalogueState>;
