import { useCallback, useMemo, useState } from 'react';
import { type Choice, createListing } from './listings';
import { NO_SORT } from '@/components/Shop/Filters/sorting';
import { useProductPages } from '@/components/Shop/Listing/useProductPages';
import { useHistory } from '@/contexts/History/HistoryProvider';
import type { ScreenParams } from '@/navigation/params';
import type { Category } from '@/services/catalogue/menuCategories';
import { retry } from '@/utils/retry';

const NO_CHOICE: Choice = { filters: [], sort: NO_SORT };

/** The products of a menu entry or its selected chip. Filters and sort persist across chips. */
export function useCategoryListing({
  item,
  isMoreLink,
  availableProducts,
  isKitLook,
  isRecent,
}: ScreenParams['ProductCategories']) {
  const [chip, setChip] = useState<Category>();
  const [choice, setChoice] = useState(NO_CHOICE);
  const [isFromFilterMenu, setIsFromFilterMenu] = useState(false);
  const recent = useHistory(({ historyList }) => (isRecent ? historyList : undefined));

  const listing = useMemo(
    () => createListing({ item, isMoreLink, availableProducts, isKitLook, recent }, chip),
    [item, isMoreLink, availableProducts, isKitLook, recent, chip],
  );
  const load = useCallback(
    (page: number) => {
      const request = () => listing(choice, page);
      // Retry later pages automatically: at the end of the list, `onEndReached` does not fire again.
      return page > 1 ? retry(request) : request();
    },
    [listing, choice],
  );
  const { parentId, id, content } = chip ?? item;
  const listingKey =
    isMoreLink || recent ? undefined : JSON.stringify([isKitLook, parentId, id, content, choice]);

  /** A second tap on the selected chip deselects it, like "Todos". */
  const refreshContent = useCallback(
    (tapped?: Category) => {
      setIsFromFilterMenu(false);
      setChip((current) =>
        tapped && tapped.name !== current?.name ? { ...tapped, parentId: item.id } : undefined,
      );
    },
    [item.id],
  );

  return {
    ...useProductPages(load, listingKey),
    choice,
    isFromFilterMenu,
    setChoice(next: Choice) {
      setIsFromFilterMenu(true);
      setChoice(next);
    },
    selectedCategory: chip?.name,
    refreshContent,
  };
}
