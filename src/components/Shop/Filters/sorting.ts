/** An order in which a list can be shown. */
export interface SortOption {
  /** The label. */
  Value: string;
  /** The code that the back end takes. */
  content: string;
}

/** The back end's own order. */
export const NO_SORT: SortOption = { Value: '', content: '' };

/** With the codes of the catalogue, which lists categories and collections. */
export const SORTING_OPTIONS: SortOption[] = [
  { Value: 'Relevância', content: 'OrderByScoreDESC' },
  { Value: 'Mais Vendidos', content: 'OrderByTopSaleDESC' },
  { Value: 'Lançamento', content: 'OrderByReleaseDateDESC' },
  { Value: 'Menor Preço', content: 'OrderByPriceASC' },
  { Value: 'Maior Preço', content: 'OrderByPriceDESC' },
];

/** The same with the codes of the intelligent search. */
export const SEARCH_SORTING_OPTIONS: SortOption[] = [
  { Value: 'Relevância', content: 'score:desc' },
  { Value: 'Mais Vendidos', content: 'orders:desc' },
  { Value: 'Lançamento', content: 'release:desc' },
  { Value: 'Menor Preço', content: 'price:asc' },
  { Value: 'Maior Preço', content: 'price:desc' },
];

/** The intelligent search's code for one of the catalogue's; none for an unknown one. */
export function getIntelligentSearchSort(code: string): string | undefined {
  const label = SORTING_OPTIONS.find(({ content }) => content === code)?.Value;
  return SEARCH_SORTING_OPTIONS.find(({ Value }) => Value === label)?.content;
}
