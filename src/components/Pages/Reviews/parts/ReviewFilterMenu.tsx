import { type Chosen, REVIEW_SORT_OPTIONS } from '../reviewPaging';
import { FilterSheet, type SheetOption } from '@/components/Shop/Filters/FilterSheet';
import { NO_SORT, type SortOption } from '@/components/Shop/Filters/sorting';
import { sortingGroup } from '@/components/Shop/Filters/sortingGroup';
import { useDraft } from '@/components/Shop/Filters/useDraft';
import { isRecommendation } from '@/components/Shop/Reviews/reviewOrder';
import type { ReviewFilter } from '@/services/reviews/reviews';
import type { RatingHistogramRow } from '@/utils/ratings';

interface Props {
  visible: boolean;
  ratingList: RatingHistogramRow[];
  filters: ReviewFilter[];
  selectedRating: Chosen;
  selectedFilterValueId: Chosen;
  sortingValue: SortOption;
  onClose(): void;
  /** The caller hides the sheet. */
  onApply(rating: Chosen, answer: Chosen, sort: SortOption): void;
}

/** Word joiners keep the long word on one line in the narrow column. */
const RECOMMENDATION_LABEL = `${[...'Recomendam'].join('\u2060')}\nesse produto`;

/** Collects one star value, one answer and an order, and applies them together. */
export function ReviewFilterMenu({
  visible,
  ratingList,
  filters,
  onClose,
  onApply,
  ...applied
}: Props) {
  const [rating, setRating] = useDraft(applied.selectedRating, visible);
  const [answer, setAnswer] = useDraft(applied.selectedFilterValueId, visible);
  const [sort, setSort] = useDraft(applied.sortingValue, visible);

  const stars = ratingList
    .filter(({ Total }) => Number(Total) > 0)
    .map(({ Rate, Total }) => {
      const label = `${Rate} ${Number(Rate) === 1 ? 'estrela' : 'estrelas'} (${Total})`;
      return toggle(label, Number(Rate), rating, setRating);
    });
  const answerGroups = filters.map((filter) => ({
    name: isRecommendation(filter) ? RECOMMENDATION_LABEL : (filter.Name ?? ''),
    options: (filter.FilterValues ?? []).flatMap(({ FilterValueId: id, Name, Count = 0 }) =>
      id && Name ? toggle(`${Name} (${Count})`, id, answer, setAnswer) : [],
    ),
  }));

  return (
    <FilterSheet
      visible={visible}
      groups={[
        { name: 'Estrelas', options: stars },
        ...answerGroups.filter(({ name }) => name),
        sortingGroup(REVIEW_SORT_OPTIONS, sort, setSort),
      ]}
      onClose={onClose}
      onClear={() => onApply(null, null, NO_SORT)}
      onApply={() => onApply(rating, answer, sort)}
    />
  );
}

/** An option that a second press unmarks. */
const toggle = (
  label: string,
  value: number,
  marked: Chosen,
  mark: (value: Chosen) => void,
): SheetOption => ({
  label,
  isMarked: value === marked,
  onPress: () => mark(value === marked ? null : value),
});
