import { useCallback, useState } from 'react';
import { FilterBar } from './parts/FilterBar';
import { ReviewFilterMenu } from './parts/ReviewFilterMenu';
import { HeaderProduct } from './parts/TotalEvaluations';
import { REVIEW_SORT_OPTIONS } from './reviewPaging';
import { useEvaluationList } from './useEvaluationList';
import { LoadFailure } from '@/components/Shared/LoadFailure';
import { LongList } from '@/components/Shared/LongList';
import { NorvButton } from '@/components/Shared/NorvButton';
import { SortingFilter } from '@/components/Shop/Filters/SortingFilter';
import { PhotoGallery } from '@/components/Shop/Reviews/PhotoGallery';
import { type AnyReview, reviewKeyExtractor, ReviewRow } from '@/components/Shop/Reviews/ReviewRow';
import { LoaderContainer } from '@/components/Shop/Reviews/totals';
import { useReviewVote } from '@/components/Shop/Reviews/useReviewVote';
import { EmptyTagFilterMessage, VoiceOfCustomer } from '@/components/Shop/Reviews/VoiceOfCustomer';
import { VoteLogin } from '@/components/Shop/Reviews/VoteLogin';
import { fontSizes } from '@/theme/sizes';

interface Props {
  productId: string;
  /** Shows the review form in place of the list. */
  setNewAval(isShown: boolean): void;
  newRatingEnabled?: boolean;
  initialSelectedTagIndex?: number | null;
}

export function EvaluationList(props: Props) {
  const { productId, setNewAval, newRatingEnabled, initialSelectedTagIndex } = props;
  const list = useEvaluationList(productId, initialSelectedTagIndex);
  const votes = useReviewVote();
  const [sheet, setSheet] = useState<'filter' | 'sort'>();
  const closeSheet = () => setSheet(undefined);
  const renderItem = useCallback(
    ({ item }: { item: AnyReview }) => <ReviewRow review={item} votes={votes} />,
    [votes],
  );

  const { Rating, RatingHistogram } = list.lastPage?.Element ?? {};
  const ratingList = RatingHistogram?.RatingList;
  // A successful load without reviews sets `isEndReached`.
  const hasFailed = !list.isLoading && !list.reviews.length && !list.isEndReached;

  const header = (
    <>
      {newRatingEnabled && (
        <NorvButton
          variant="form"
          height={34}
          font={fontSizes.fixed.text}
          margin={[16, 16, 0]}
          onPress={() => setNewAval(true)}
        >
          Avaliar produto
        </NorvButton>
      )}
      {list.lastPage && <HeaderProduct ratingList={ratingList} rating={Rating} />}
      <PhotoGallery photos={list.photos} />
      <VoiceOfCustomer
        summary={list.summary}
        totalRatings={ratingList?.[0]?.TotalReviews}
        selectedTagIndex={list.selectedTagIndex}
        onTagPress={list.toggleSelectedTag}
      />
    </>
  );
  const footer = list.isLoading ? (
    <LoaderContainer />
  ) : hasFailed ? (
    <LoadFailure text="Não foi possível carregar as avaliações." onRetry={list.loadMoreReviews} />
  ) : !list.isEndReached ? (
    <NorvButton
      variant="listEnd"
      height={34}
      font={fontSizes.fixed.subtitle}
      onPress={list.loadMoreReviews}
    >
      Carregar mais avaliações
    </NorvButton>
  ) : null;

  return (
    <>
      <FilterBar onFilterPress={() => setSheet('filter')} onSortPress={() => setSheet('sort')} />
      <LongList<AnyReview>
        data={list.rows}
        keyExtractor={reviewKeyExtractor}
        renderItem={renderItem}
        ListHeaderComponent={header}
        ListFooterComponent={list.isThemeMode && !hasFailed ? null : footer}
        ListEmptyComponent={
          !list.isThemeMode ? null : list.isLoadingThemes ? LoaderContainer : EmptyTagFilterMessage
        }
        refreshing={list.isRefreshing}
        onRefresh={list.refresh}
      />
      <VoteLogin votes={votes} />
      <ReviewFilterMenu
        visible={sheet === 'filter'}
        ratingList={ratingList ?? []}
        filters={list.filters}
        selectedRating={list.selectedRating}
        selectedFilterValueId={list.selectedFilterValueId}
        sortingValue={list.sortingValue}
        onClose={closeSheet}
        onApply={(...choice) => {
          closeSheet();
          void list.handleApplyFilter(...choice);
        }}
      />
      <SortingFilter
        showOrderBy={sheet === 'sort'}
        value={list.sortingValue}
        options={REVIEW_SORT_OPTIONS}
        onClose={closeSheet}
        onFilter={(sort) => {
          closeSheet();
          void list.handleSorting(sort);
        }}
      />
    </>
  );
}
