export interface SortOption {
  /** The label. */
  Value: string;
  /** The sort code sent to the back end. */
  content: string;
}

/** Leaves the order to the back end. */
export const NO_SORT: SortOption = { Value: '', content: '' };

/** The sort codes of the catalogue search, used for categories and collections. */
export const SORTING_OPTIONS: SortOption[] = [
  { Value: 'Relevância', content: 'OrderByScoreDESC' },
  { Value: 'Mais Vendidos', content: 'OrderByTopSaleDESC' },
  { Value: 'Lançamento', content: 'OrderByReleaseDateDESC' },
  { Value: 'Menor Preço', content: 'OrderByPriceASC' },
  { Value: 'Maior Preço', content: 'OrderByPriceDESC' },
];

/** The same options with the sort codes of the intelligent search. */
export const SEARCH_SORTING_OPTIONS: SortOption[] = [
  { Value: 'Relevância', content: 'score:desc' },
  { Value: 'Mais Vendidos', content: 'orders:desc' },
  { Value: 'Lançamento', content: 'release:desc' },
  { Value: 'Menor Preço', content: 'price:asc' },
  { Value: 'Maior Preço', content: 'price:desc' },
];

/** Converts a catalogue sort code to an intelligent-search one. An unknown code gives none. */
export function getIntelligentSearchSort(code: string): string | undefined {
  const label = SORTING_OPTIONS.find(({ content }) => content === code)?.Value;
  return SEARCH_SORTING_OPTIONS.find(({ Value }) => Value === label)?.content;
}
