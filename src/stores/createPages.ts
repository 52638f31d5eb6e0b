import { createStore } from 'zustand';
import { readAgain, watchWrites } from '@/services/http/lateReads';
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
type KeyOf<Item> = (item: Item) => string | number;

export interface PagesOptions<Item> {
  keyOf?: KeyOf<Item>;
  /** A list that may have missed the customer's latest change is quietly loaded once more. */
  forCustomer?: boolean;
  /** The first page from an earlier visit: it is shown at once and loaded again. */
  firstPage?: Page<Item>;
}

/** None of the operations rejects. */
export interface Pages<Item> {
  items: Item[];
  /** The last total that a response gave, or 0. */
  total: number;
  isLast: boolean;
  /** The number of pages loaded. */
  pages: number;
  /**
   * The first page is outstanding and no page has been loaded yet, or the list was empty and may have
   * missed the customer's latest change.
   */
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
  /** Call when the list is no longer shown. */
  cancelReread(): void;
}

const PAUSE_AFTER_FAILURE_MS = 1000;
const IDLE = { isLoading: false, isLoadingMore: false, isReloading: false };

/** Scrolling never loads the first page, and does not flood a back end that has just failed. */
export const canLoadOnScroll = ({ pages, failedAt }: Pages<unknown>): boolean =>
  pages > 0 && (!failedAt || clock.now() - failedAt > PAUSE_AFTER_FAILURE_MS);

/**
 * One list, loaded page by page. Another filter, order or customer gets a store of its own, so a
 * late response to the former one reaches nobody. Screens use `usePages`.
 */
export function createPages<Item>(
  load: LoadPage<Item>,
  { keyOf, forCustomer, firstPage }: PagesOptions<Item> = {},
) {
  let latest = 0;
  let lastRequestedPage = 1;
  let running: Promise<void> | undefined;
  let cancelReread: (() => void) | undefined;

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
    cancelReread: () => cancelReread?.(),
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
    if (page === 1) cancelReread?.();
    const mayHaveMissedWrite = watchWrites();
    running = requestPage(page, page > 1 ? store.getState() : undefined).then((result) => {
      if (request !== latest) return;
      running = undefined;
      const isEarly = forCustomer === true && page === 1 && mayHaveMissedWrite();
      if (isEarly) cancelReread = readAgain(readAllPages, showReread);
      const isEmpty = result.isLast === true && !result.items?.length;
      store.setState({ ...IDLE, ...result, isLoading: isEarly && isEmpty });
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

  async function readAllPages(): Promise<Partial<Pages<Item>>> {
    await running;
    const request = latest;
    const { pages } = store.getState();
    let result = await requestPage(1);
    for (let page = 2; page <= pages && !result.error && !result.isLast; page += 1) {
      result = await requestPage(page, result);
    }
    return request === latest ? result : readAllPages();
  }

  /** Replaces all pages at once. A failure keeps them, unless the list is still loading. */
  function showReread({ items, ...result }: Partial<Pages<Item>>): void {
    if (!items) {
      if (!store.getState().isLoading) return;
      return store.setState({ ...IDLE, ...result, pages: 0, isLast: false });
    }
    const known = keepUnchanged(items, store.getState().items);
    store.setState({ ...IDLE, error: undefined, ...result, items: known });
  }

  async function requestPage(
    page: number,
    { items: before = [], total: totalBefore = 0 }: Partial<Pages<Item>> = {},
  ): Promise<Partial<Pages<Item>>> {
    try {
      const { items, total, isLast } = await load(page);
      return {
        items: distinct([...before, ...items], keyOf),
        total: total || totalBefore,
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

/** An item that is the same as before stays the same object, so that its row does nothing. */
function keepUnchanged<Item>(items: Item[], former: Item[]): Item[] {
  const known = new Map(former.map((item) => [JSON.stringify(item), item]));
  return items.map((item) => known.get(JSON.stringify(item)) ?? item);
}
