import type { Ref } from 'react';
import type { LongListHandle, LongListProps } from '@/components/Shared/LongList';
import type { CatalogProduct } from '@/services/catalogue/products';

/** The props shared by both lists of `ListCard`s. */
export interface ProductListProps extends Pick<
  LongListProps<CatalogProduct>,
  | 'ListHeaderComponent'
  | 'ListFooterComponent'
  | 'contentContainerStyle'
  | 'onEndReached'
  | 'onScroll'
> {
  ref?: Ref<LongListHandle>;
  products?: CatalogProduct[];
  /** With either flag all products are shown, otherwise only the first two. */
  isMoreLink?: boolean;
  isCategory?: boolean;
  /** Shows the recently viewed products instead of `products`. */
  isRecent?: boolean;
  /** Compare mode: products can be selected for a comparison. */
  isToCompare?: boolean;
  /** The products are sold with a kit. */
  isKitLook?: boolean;
}
