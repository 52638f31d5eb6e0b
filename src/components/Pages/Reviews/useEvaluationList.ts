import { useEffect, useMemo, useState } from 'react';
import { useStore } from 'zustand';
import { createReviewList } from './createReviewList';
import { selectDisplayedLegacyReviews } from './reviewPaging';
import { photosOf, servicePhotosOf } from '@/components/Shop/Reviews/reviewCardData';
import {
  filterReviewsByRating,
  filterReviewsByRecommend,
  sortReviewsByOrder,
} from '@/components/Shop/Reviews/reviewOrder';
import { getTagReviews, useVozCliente } from '@/components/Shop/Reviews/vozClienteReviews';

/** Lists the review service's reviews, or the AI reviews of a theme while one is selected. */
export function useEvaluationList(productId: string, initialSelectedTagIndex?: number | null) {
  const list = useMemo(() => createReviewList(productId), [productId]);
  const state = useStore(list.store);
  useEffect(() => {
    void list.loadMoreReviews();
    return list.stop;
  }, [list]);

  const { aiReviews, summary, ...ai } = useVozCliente(productId);
  const [selectedTagIndex, setSelectedTagIndex] = useState(initialSelectedTagIndex ?? null);
  // Without the AI data there are neither theme reviews nor the chips that clear the theme.
  const isThemeMode = selectedTagIndex !== null && !ai.error;
  const { reviews, filters, selectedRating: rating, selectedFilterValueId: answer } = state;
  const order = state.sortingValue.content;

  const themeReviews = useMemo(() => {
    if (!isThemeMode) return undefined;
    const ofTheme = getTagReviews(aiReviews, summary?.tags?.[selectedTagIndex]);
    const matching = filterReviewsByRecommend(
      filterReviewsByRating(ofTheme, rating),
      answer,
      filters,
    );
    return sortReviewsByOrder(matching, order);
  }, [aiReviews, summary, isThemeMode, selectedTagIndex, rating, answer, filters, order]);

  const serviceReviews = useMemo(
    () => selectDisplayedLegacyReviews(reviews, rating, answer, filters, order),
    [reviews, rating, answer, filters, order],
  );

  const photos = useMemo(() => {
    const aiPhotos = photosOf(themeReviews ?? aiReviews);
    return themeReviews || aiPhotos.length ? aiPhotos : servicePhotosOf(reviews);
  }, [themeReviews, aiReviews, reviews]);

  return {
    ...list,
    ...state,
    rows: themeReviews ?? serviceReviews,
    photos,
    summary,
    isThemeMode,
    isLoadingThemes: ai.isLoading,
    selectedTagIndex,
    toggleSelectedTag: (at: number) =>
      setSelectedTagIndex((selected) => (selected === at ? null : at)),
    refresh() {
      setSelectedTagIndex(null);
      return list.refresh();
    },
  };
}
