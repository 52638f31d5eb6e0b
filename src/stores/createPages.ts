import { createStore } from 'zustand';
import { clock } from '@/utils/clock';

export interface Page<Item> {
  items: Item[];
  /** The number of items on all pages, if the response gives it. */
  total?: number;
  isLast: boolean;
}

/** Page numbers start at 1. */
export type LoadPage<Item> = (page: number) => Promise<Page<Item>>;

/** An item whose key is already listed is dropped. Without a key function all items are kept. */
export type KeyOf<Item> = (item: Item) => string | number;

/** None of the operations rejects. */
export interface Pages<Item> {
  items: Item[];
  /** The last total that a response gave, or 0. */
  total: number;
  isLast: boolean;
  /** The number of pages loaded. */
  pages: number;
  /** The first page is outstanding and no page has been loaded yet. */
  isLoading: boolean;
  isLoadingMore: boolean;
  /** The first page is being loaded again while the current items stay. */
  isReloading: boolean;
  /** Set when the latest request failed. No items and no error means that the list is empty. */
  error?: unknown;
  failedAt?: number;
  /**
   * Requests the page after the last one loaded. A reload that is running is awaited first, and one
   * that has failed is repeated first. While another page is being loaded, it only waits for that.
   */
  loadNext(): Promise<void>;
  /** `loadNext` for `onEndReached`: see `canLoadOnScroll`. */
  loadOnScroll(): void;
  /** For pull-to-refresh: drops any outstanding response and replaces the items with page 1. */
  reload(): Promise<void>;
  /** Repeats the request that failed, whether it was a first page, a later page or a reload. */
  retry(): Promise<void>;
}

const PAUSE_AFTER_FAILURE_MS = 1000;
const IDLE = { isLoading: false, isLoadingMore: false, isReloading: false };

/** Scrolling never loads the first page, and does not flood a back end that has just failed. */
export const canLoadOnScroll = ({ pages, failedAt }: Pages<unknown>): boolean =>
  pages > 0 && (!failedAt || clock.now() - failedAt > PAUSE_AFTER_FAILURE_MS);

/**
 * One list, loaded page by page. Another filter, order or customer gets a store of its own, so a
 * late response to the former one reaches nobody. With a known `firstPage`, it starts with that.
 * Screens use `usePages`.
 */
export function createPages<Item>(
  load: LoadPage<Item>,
  keyOf?: KeyOf<Item>,
  firstPage?: Page<Item>,
) {
  let latest = 0;
  let lastRequestedPage = 1;
  let running: Promise<void> | undefined;

  const store = createStore<Pages<Item>>((_set, get) => ({
    items: [],
    total: 0,
    isLast: false,
    ...firstPage,
    pages: firstPage ? 1 : 0,
    ...IDLE,
    loadNext,
    loadOnScroll() {
      if (canLoadOnScroll(get())) void get().loadNext();
    },
    reload: () => start(1),
    retry: async () => (get().error ? start(lastRequestedPage) : undefined),
  }));

  async function loadNext(): Promise<void> {
    const { isReloading, isLast, pages, error } = store.getState();
    // After a former page 1, page 2 of the present order could repeat or miss items.
    const hasFailedReload = error !== undefined && pages > 0 && lastRequestedPage === 1;
    if (isReloading || hasFailedReload) {
      // `onEndReached` does not fire again when the reload returns as many items as before.
      await (isReloading ? running : start(1));
      return store.getState().error ? undefined : loadNext();
    }
    return running ?? (isLast ? undefined : start(pages + 1));
  }

  function start(page: number): Promise<void> {
    const request = ++latest;
    const hasPages = store.getState().pages > 0;
    lastRequestedPage = page;
    running = requestPage(page).then((result) => {
      if (request !== latest) return;
      running = undefined;
      store.setState({ ...IDLE, ...result });
    });
    store.setState({
      isLoading: !hasPages,
      isLoadingMore: page > 1,
      isReloading: hasPages && page === 1,
      error: undefined,
      failedAt: undefined,
    });
    return running;
  }

  async function requestPage(page: number): Promise<Partial<Pages<Item>>> {
    const before = page > 1 ? store.getState() : { items: [], total: 0 };
    try {
      const { items, total, isLast } = await load(page);
      return {
        items: distinct([...before.items, ...items], keyOf),
        total: total || before.total,
        isLast,
        pages: page,
      };
    } catch (error) {
      return { error: error ?? new Error('Load failed'), failedAt: clock.now() };
    }
  }

  return store;
}

/** An item comes twice when the back end's order has changed between two requests. */
function distinct<Item>(items: Item[], keyOf?: KeyOf<Item>): Item[] {
  if (!keyOf) return items;
  const keys = new Set<string | number>();
  return items.filter((item) => !keys.has(keyOf(item)) && keys.add(keyOf(item)));
}
