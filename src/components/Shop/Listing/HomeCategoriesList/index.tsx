import type { ChipRowProps } from './ChipRow';
import { ListingChips } from './ListingChips';
import { MenuChips } from './MenuChips';
import type { Category } from '@/services/menuCategories';

interface Props extends ChipRowProps {
  /** The chips narrow the listing that they stand in; otherwise each opens one. */
  isCategory?: boolean;
  /** The chips of a listing. */
  optionsCategories?: Category[];
  /** Called with nothing for "Todos". */
  refreshContent?(chip?: Category): void;
  /** Stands on the home, under a title of its own. */
  isHome?: boolean;
  /** What is opened shows the products that are sold with a kit. */
  onPressKitLook?: boolean;
}

/** Categories as a row of chips. */
export const HomeCategoriesList = ({ isCategory, ...props }: Props) =>
  isCategory ? <ListingChips {...props} /> : <MenuChips {...props} />;
