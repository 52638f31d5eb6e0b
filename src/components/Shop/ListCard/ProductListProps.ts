import type { Ref } from 'react';
import type { LongListHandle, LongListProps } from '@/components/Shared/LongList';
import type { CatalogProduct } from '@/services/products';

/** Of a long list of `ListCard`s. */
export interface ProductListProps extends Pick<
  LongListProps<CatalogProduct>,
  'ListHeaderComponent' | 'ListFooterComponent' | 'onEndReached' | 'onScroll'
> {
  ref?: Ref<LongListHandle>;
  products?: CatalogProduct[];
  /** Either one shows every product, otherwise the first two do. */
  isMoreLink?: boolean;
  isCategory?: boolean;
  /** The products seen last take the place of the others. */
  isRecent?: boolean;
  /** Products are picked for a comparison. */
  isToCompare?: boolean;
  /** The products are sold with a kit. */
  isKitLook?: boolean;
}
