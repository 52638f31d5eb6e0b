import { ChipRow, type ChipRowProps } from './ChipRow';
import { EVENT_VIEW_SUBCATEGORY, trackEvent } from '@/analytics/attributionBridge';
import type { Category } from '@/services/catalogue/menuCategories';

interface Props extends ChipRowProps {
  optionsCategories?: Category[];
  refreshContent?(chip?: Category): void;
}

/** The sub-category chips of a listing. Selecting one narrows the listing. */
export function ListingChips({ optionsCategories = [], refreshContent, ...row }: Props) {
  function choose(chip?: Category) {
    if (chip) trackEvent(EVENT_VIEW_SUBCATEGORY, { id: chip.id, name: chip.name });
    refreshContent?.(chip);
  }
  return <ChipRow {...row} categories={optionsCategories} onChoose={choose} />;
}
