import { createStore } from 'zustand';
import { EVENT_SEARCH_PRODUCT, trackEvent } from '@/analytics/attributionBridge';
import { handleRequestError } from '@/components/Shared/messages';
import { type CatalogProduct, getProductsByIds } from '@/services/products';
import {
  distinctTerms,
  getSearchSuggestions,
  type SearchFacetSelection,
  searchProducts,
  type SearchRequest,
  type SearchSuggestion,
} from '@/services/search';
import { latestOnly } from '@/utils/latestOnly';

/** In which order the products stand, and which of them. */
interface Choice {
  /** A sort code of the intelligent search; empty for its own order. */
  sorting: string;
  facets: SearchFacetSelection;
}

interface Search extends Choice {
  /** As it stands in the search field, blanks included. */
  searchText: string;
  /** A search was submitted: its results show. While the shopper types, suggestions do. */
  isSearch: boolean;
  inputSuggestions: SearchSuggestion[];
  /** The pages loaded so far. */
  foundResults: CatalogProduct[];
  totalProductsSearch: number;
  /** The one that came last; the next one goes on from there. */
  page: number;
  isLoading: boolean;
  isLoadingMore: boolean;
  noMoreData: boolean;
  /** The products asked for last didn't come. */
  hasFailed: boolean;
}

interface Page {
  page: number;
  /** A further page of what is on the screen. */
  isMore: boolean;
}

interface ProductSearch extends Page {
  /** Begins a new search. Without it the one for what stands in the field goes on. */
  query?: string;
  /** Without it the sort in force stays; an empty one ends it. */
  sortingValue?: string;
  facets?: SearchFacetSelection;
}

export interface SearchStore extends Search {
  setSearchText(searchText: string): void;
  setIsSearch(isSearch: boolean): void;
  setInputSuggestions(inputSuggestions: SearchSuggestion[]): void;
  setFoundResults(foundResults: CatalogProduct[]): void;
  fetchAutocompleteSuggestions(page: Page): Promise<void>;
  searchAutocompleteData(search: ProductSearch): Promise<void>;
  /** Takes the suggestion in place of what was typed. */
  searchFor(suggestion: SearchSuggestion): void;
  /** The next page, unless there is none or one is on its way. One that failed is asked for again. */
  handleFetchMore(): void;
}

const AS_FOUND: Choice = { sorting: '', facets: {} };
const NOT_LOADING = { isLoading: false, isLoadingMore: false };

/** One page of a search: it names the products, whose records are asked for by their ids. */
async function findProducts(request: SearchRequest) {
  const answer = await searchProducts(request);
  const ids = (answer.products ?? []).map(({ productId }) => productId);
  const products = ids.length ? await getProductsByIds(ids) : [];
  return { isEmpty: !ids.length, products, total: answer.recordsFiltered };
}

/** One search by text, from the first letter to the last page of its results. */
export const createSearchStore = () =>
  createStore<SearchStore>((set, get) => {
    // Suggestions and results share their state, so a new first page of either makes all that is
    // still on its way outdated; further pages belong to the first one that they go on from.
    const begin = latestOnly();
    let isLatest = begin();
    /** What the products on the screen were asked for by. */
    let shown = AS_FOUND;

    function startLoading({ isMore }: Page): () => boolean {
      if (!isMore) isLatest = begin();
      set({ isLoading: !isMore, isLoadingMore: isMore, hasFailed: false });
      return isLatest;
    }

    /** What the screen puts in place itself is not to be replaced by an answer that comes late. */
    function replace(part: Partial<Search>): void {
      isLatest = begin();
      set({ ...part, ...NOT_LOADING });
    }

    return {
      searchText: '',
      isSearch: false,
      inputSuggestions: [],
      foundResults: [],
      totalProductsSearch: 0,
      page: 0,
      ...NOT_LOADING,
      noMoreData: false,
      hasFailed: false,
      ...AS_FOUND,

      setSearchText: (searchText) => set({ searchText }),
      setIsSearch: (isSearch) => set({ isSearch }),
      setInputSuggestions: (inputSuggestions) => replace({ inputSuggestions }),
      setFoundResults: (foundResults) => replace({ foundResults }),

      async fetchAutocompleteSuggestions(page) {
        const isWanted = startLoading(page);
        const { searchText, sorting } = get();
        const request = { query: searchText, page: page.page, sorting };
        const found = await getSearchSuggestions(request).catch(() => undefined);
        if (!isWanted()) return;
        set(({ inputSuggestions }) => ({
          ...NOT_LOADING,
          ...(found && { noMoreData: !found.length }),
          inputSuggestions:
            found && page.isMore ? distinctTerms([...inputSuggestions, ...found]) : (found ?? []),
        }));
      },

      async searchAutocompleteData({ query, sortingValue, facets = {}, ...request }) {
        const isWanted = startLoading(request);
        const { page, isMore } = request;
        const { searchText, sorting } = get();
        const choice = { sorting: sortingValue ?? sorting, facets };
        set(choice);
        if (query !== undefined) {
          // Should it fail, the former search's products must not stand under the new text.
          set({ foundResults: [] });
          shown = choice;
        }
        const text = (query ?? searchText).trim();
        if (!text) {
          set({ ...NOT_LOADING, foundResults: [], totalProductsSearch: 0, noMoreData: true });
          return;
        }
        trackEvent(EVENT_SEARCH_PRODUCT, { search: text });
        try {
          const { isEmpty, products, total } = await findProducts({ query: text, page, ...choice });
          if (!isWanted()) return;
          shown = choice;
          set(({ foundResults, totalProductsSearch }) => ({
            ...NOT_LOADING,
            page,
            noMoreData: isEmpty,
            foundResults: isMore ? [...foundResults, ...products] : products,
            totalProductsSearch: isEmpty && !isMore ? 0 : total || totalProductsSearch,
          }));
        } catch {
          if (!isWanted()) return;
          set({ ...NOT_LOADING, ...shown, hasFailed: true });
          handleRequestError(
            'Ocorreu um erro ao buscar produtos. Por favor, tente novamente mais tarde!',
          );
        }
      },

      searchFor({ term }) {
        set({ searchText: term, isSearch: true, inputSuggestions: [] });
        const search = { page: 1, isMore: false, query: term, sortingValue: '' };
        void get().searchAutocompleteData(search);
      },

      handleFetchMore() {
        const { isLoading, isLoadingMore, noMoreData, page, facets } = get();
        if (isLoading || isLoadingMore || noMoreData) return;
        void get().searchAutocompleteData({ page: page + 1, isMore: true, facets });
      },
    };
  });
