import { createStore } from 'zustand';
import { EVENT_SEARCH_PRODUCT, trackEvent } from '@/analytics/attributionBridge';
import { handleRequestError } from '@/components/Shared/messages';
import { type CatalogProduct, getProductsByIds } from '@/services/products';
import {
  distinctTerms,
  getSearchSuggestions,
  type SearchFacetSelection,
  searchProducts,
  type SearchSuggestion,
} from '@/services/search';
import { latestOnly } from '@/utils/latestOnly';

interface Search {
  /** As it stands in the search field, blanks included. */
  searchText: string;
  /** A search was submitted: its results show. While the shopper types, suggestions do. */
  isSearch: boolean;
  inputSuggestions: SearchSuggestion[];
  /** The pages loaded so far. */
  foundResults: CatalogProduct[];
  totalProductsSearch: number;
  isLoading: boolean;
  isLoadingMore: boolean;
  noMoreData: boolean;
  isFirstPage: boolean;
  /** The sort code in force. */
  sorting?: string;
}

interface Page {
  page: number;
  /** A further page of what is on the screen. */
  isMore: boolean;
}

interface ProductSearch extends Page {
  /** Without it, what stands in the field. */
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
  /** Says whether the page came, be it empty. */
  searchAutocompleteData(search: ProductSearch): Promise<boolean>;
}

const NOT_LOADING = { isLoading: false, isLoadingMore: false };

/** One search by text, from the first letter to the last page of its results. */
export const createSearchStore = () =>
  createStore<SearchStore>((set, get) => {
    // Suggestions and results share their state, so a new first page of either makes all that is
    // still on its way outdated; further pages belong to the first one that they go on from.
    const begin = latestOnly();
    let isLatest = begin();

    function startLoading({ page, isMore }: Page): () => boolean {
      if (!isMore) isLatest = begin();
      set({ isFirstPage: page === 1, isLoading: !isMore, isLoadingMore: isMore });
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
      ...NOT_LOADING,
      noMoreData: false,
      isFirstPage: true,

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

      async searchAutocompleteData({ query = get().searchText, sortingValue, facets, ...page }) {
        const isWanted = startLoading(page);
        if (sortingValue !== undefined) set({ sorting: sortingValue || undefined });
        const text = query.trim();
        if (!text) {
          set({ ...NOT_LOADING, foundResults: [], totalProductsSearch: 0, noMoreData: true });
          return true;
        }
        trackEvent(EVENT_SEARCH_PRODUCT, { search: text });
        try {
          const { sorting } = get();
          const answer = await searchProducts({ query: text, page: page.page, sorting, facets });
          const ids = (answer.products ?? []).map(({ productId }) => productId);
          const products = ids.length ? await getProductsByIds(ids) : [];
          if (!isWanted()) return false;
          set(({ foundResults, totalProductsSearch }) => ({
            ...NOT_LOADING,
            noMoreData: !ids.length,
            foundResults: page.isMore ? [...foundResults, ...products] : products,
            totalProductsSearch:
              ids.length || page.isMore ? answer.recordsFiltered || totalProductsSearch : 0,
          }));
          return true;
        } catch {
          if (!isWanted()) return false;
          set(NOT_LOADING);
          handleRequestError(
            'Ocorreu um erro ao buscar produtos. Por favor, tente novamente mais tarde!',
          );
          return false;
        }
      },
    };
  });
