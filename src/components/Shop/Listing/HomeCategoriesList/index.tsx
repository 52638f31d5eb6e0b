import type { ChipRowProps } from './ChipRow';
import { ListingChips } from './ListingChips';
import { MenuChips } from './MenuChips';
import type { Category } from '@/services/catalogue/menuCategories';

interface Props extends ChipRowProps {
  /** The chips narrow the current listing. Without this flag each chip opens a new listing. */
  isCategory?: boolean;
  /** The sub-categories shown as chips when `isCategory` is set. */
  optionsCategories?: Category[];
  /** Called without an argument for "Todos". */
  refreshContent?(chip?: Category): void;
  /** Adds the home page's title and placeholders. */
  isHome?: boolean;
  /** Passed to the opened listing as `isKitLook`. */
  onPressKitLook?: boolean;
}

/** A horizontal row of category chips. */
export const HomeCategoriesList = ({ isCategory, ...props }: Props) =>
  isCategory ? <ListingChips {...props} /> : <MenuChips {...props} />;
