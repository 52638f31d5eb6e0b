import { createStore } from 'zustand';
import { EVENT_SEARCH_PRODUCT, trackEvent } from '@/analytics/attributionBridge';
import { handleRequestError } from '@/components/Shared/messages';
import { type CatalogProduct, getProductsByIds } from '@/services/catalogue/products';
import {
  distinctTerms,
  getSearchSuggestions,
  type SearchFacetSelection,
  searchProducts,
  type SearchSuggestion,
} from '@/services/search/search';
import { canLoadOnScroll, createPages } from '@/stores/createPages';

interface SortAndFacets {
  /** A sort code of the intelligent search; empty for its default order. */
  sorting: string;
  facets: SearchFacetSelection;
}

interface Search extends SortAndFacets {
  /** The search field's text as typed, spaces included. */
  searchText: string;
  /** True after a submit (the screen shows results), false while typing (it shows suggestions). */
  isSearch: boolean;
  inputSuggestions: SearchSuggestion[];
  /** The products of all pages loaded so far. */
  foundResults: CatalogProduct[];
  totalProductsSearch: number;
  isLoading: boolean;
  isLoadingMore: boolean;
  noMoreData: boolean;
  /** The latest product request failed. */
  hasFailed: boolean;
}

interface PageRequest {
  page: number;
  /** Appends to the current list instead of replacing it. */
  isMore: boolean;
}

interface ProductSearch extends PageRequest {
  /** Starts a new search. Without it, `searchText` is searched. */
  query?: string;
  /** Without it the current sort stays; an empty string clears it. */
  sortingValue?: string;
  facets?: SearchFacetSelection;
}

export interface SearchStore extends Search {
  setSearchText(searchText: string): void;
  setIsSearch(isSearch: boolean): void;
  setInputSuggestions(inputSuggestions: SearchSuggestion[]): void;
  setFoundResults(foundResults: CatalogProduct[]): void;
  fetchAutocompleteSuggestions(page: PageRequest): Promise<void>;
  /** With `isMore` it loads the next page of the current results and ignores the other fields. */
  searchAutocompleteData(search: ProductSearch): Promise<void>;
  /** Replaces the typed text with the suggestion and searches for it. */
  searchFor(suggestion: SearchSuggestion): void;
  /** Loads the next page, unless there is none or a request is running. Repeats a failed page. */
  handleFetchMore(): Promise<void>;
  /** `handleFetchMore` for scroll events, which pauses after a failure. */
  loadOnScroll(): void;
}

const UNSORTED: SortAndFacets = { sorting: '', facets: {} };
const NOT_LOADING = { isLoading: false, isLoadingMore: false };

/** The pages of one text, sort and facet selection. Only an empty page ends them. */
const createResults = (query: string, choice: SortAndFacets) => ({
  choice,
  pages: createPages(async (page) => {
    trackEvent(EVENT_SEARCH_PRODUCT, { search: query });
    const { products, recordsFiltered } = await searchProducts({ query, page, ...choice });
    const ids = products.map(({ productId }) => productId);
    if (!ids.length) return { items: [], isLast: true };
    return { items: await getProductsByIds(ids), total: recordsFiltered, isLast: false };
  }),
});

type Results = ReturnType<typeof createResults>;

/** One tab's search: the text, its suggestions and its results. */
export const createSearchStore = () =>
  createStore<SearchStore>((set, get) => {
    // Suggestions and results share the loading flags, so only the latest request may write.
    let latest = 0;
    /** The source of `foundResults`. It stays when another sort or facet selection fails to load. */
    let shown: Results | undefined;

    function startLoading(isMore: boolean): number {
      set({ isLoading: !isMore, isLoadingMore: isMore, hasFailed: false });
      return ++latest;
    }

    /** Sets state directly and drops any outstanding response, which would overwrite it. */
    function replace(part: Partial<Search>): void {
      latest += 1;
      set({ ...part, ...NOT_LOADING });
    }

    async function loadResults(results: Results, isMore: boolean): Promise<void> {
      const request = startLoading(isMore);
      await results.pages.getState().loadNext();
      if (request !== latest) return;
      const { items, total, isLast, error } = results.pages.getState();
      if (error) {
        set({ ...NOT_LOADING, ...shown?.choice, hasFailed: true });
        return handleRequestError(
          'Ocorreu um erro ao buscar produtos. Por favor, tente novamente mais tarde!',
        );
      }
      shown = results;
      set({
        ...NOT_LOADING,
        noMoreData: isLast,
        foundResults: items,
        totalProductsSearch: isLast && !isMore ? 0 : total || get().totalProductsSearch,
      });
    }

    function setFoundResults(foundResults: CatalogProduct[]): void {
      shown = undefined;
      replace({ foundResults });
    }

    async function handleFetchMore(): Promise<void> {
      const { isLoading, isLoadingMore, noMoreData } = get();
      if (shown && !isLoading && !isLoadingMore && !noMoreData) await loadResults(shown, true);
    }

    return {
      searchText: '',
      isSearch: false,
      inputSuggestions: [],
      foundResults: [],
      totalProductsSearch: 0,
      ...NOT_LOADING,
      noMoreData: false,
      hasFailed: false,
      ...UNSORTED,

      setSearchText: (searchText) => set({ searchText }),
      setIsSearch: (isSearch) => set({ isSearch }),
      setInputSuggestions: (inputSuggestions) => replace({ inputSuggestions }),
      setFoundResults,
      handleFetchMore,

      async fetchAutocompleteSuggestions({ page, isMore }) {
        const request = startLoading(isMore);
        const { searchText: query, sorting } = get();
        const found = await getSearchSuggestions({ query, page, sorting }).catch(() => undefined);
        if (request !== latest) return;
        set(({ inputSuggestions }) => ({
          ...NOT_LOADING,
          ...(found && { noMoreData: !found.length }),
          inputSuggestions:
            found && isMore ? distinctTerms([...inputSuggestions, ...found]) : (found ?? []),
        }));
      },

      async searchAutocompleteData({ isMore, query, sortingValue, facets = {} }) {
        if (isMore) return handleFetchMore();
        const choice = { sorting: sortingValue ?? get().sorting, facets };
        const text = (query ?? get().searchText).trim();
        set(choice);
        // If the request fails, the former search's products must not appear under the new text.
        if (query !== undefined || !text) setFoundResults([]);
        if (!text) return set({ totalProductsSearch: 0, noMoreData: true, hasFailed: false });
        await loadResults(createResults(text, choice), false);
      },

      searchFor({ term }) {
        set({ searchText: term, isSearch: true, inputSuggestions: [] });
        const search = { page: 1, isMore: false, query: term, sortingValue: '' };
        void get().searchAutocompleteData(search);
      },

      loadOnScroll() {
        if (shown && canLoadOnScroll(shown.pages.getState())) void handleFetchMore();
      },
    };
  });
