/*
 * Holds the pure rules that choose the source of an AI showcase and collect the product ids it
 * starts from. Cart items and wishlist entries pass through the same clean-up, so both lists come
 * out distinct, valid and limited in length.
 */
import type { BlockOf } from '@/services/content/contentBlocks';
import type { OrderForm } from '@/services/checkout/orderForm';
import { distinctIds, isValidProductId } from '@/utils/productIds';

/** The source on which an AI showcase bases its recommendations. */
export const AI_SHOWCASE_TYPE_IMPORT = {
  CART_FAVORITE: 'cart_favorite',
  BASED_ON_YOUR_CHOICE: 'based_on_your_choice',
} as const;

/**
 * The block's own typeImport wins over the nested one. A missing or unknown value ends up as
 * cart_favorite.
 */
export function resolveAIShowcaseTypeImport(block?: BlockOf<'ai_showcase'>) {
  const { BASED_ON_YOUR_CHOICE, CART_FAVORITE } = AI_SHOWCASE_TYPE_IMPORT;
  const kind = block?.typeImport ?? block?.import?.typeImport;
  return kind === BASED_ON_YOUR_CHOICE ? BASED_ON_YOUR_CHOICE : CART_FAVORITE;
}

type WishList = readonly { id?: unknown; productId?: unknown }[];

const MAX_SOURCE_IDS = 50;

/**
 * The cut comes last, so that duplicates and invalid ids don't use up the 50 places.
 */
const sourceIds = (ids: unknown[] = []) =>
  distinctIds(ids).filter(isValidProductId).slice(0, MAX_SOURCE_IDS);

/** Excludes warranties and unavailable items. */
const isVisibleCartProduct = (item: NonNullable<OrderForm['items']>[number]) =>
  item.seller !== 'assurant' &&
  (!item.availability || item.availability === 'available') &&
  Number(item.quantity) > 0;

/**
 * An item without a quantity is left out, since NaN > 0 is false; one without an availability is
 * kept.
 */
export const extractCartProductIds = (orderForm?: OrderForm): string[] =>
  sourceIds(orderForm?.items?.filter(isVisibleCartProduct).map(({ productId }) => productId));

/**
 * The productId is read only if the entry's id is null or undefined.
 */
export const extractWishlistProductIds = (wishList?: WishList): string[] =>
  sourceIds(wishList?.map(({ id, productId }) => id ?? productId));

/** Whether the cart or the wishlist holds a product to base recommendations on. */
export const hasCartFavoriteSource = (orderForm?: OrderForm, wishList?: WishList): boolean =>
  extractCartProductIds(orderForm).length + extractWishlistProductIds(wishList).length > 0;
