import type { ContentBlock } from '@/services/home';
import type { OrderForm } from '@/services/orderForm';

/** The source on which an AI showcase bases its recommendations. */
export const AI_SHOWCASE_TYPE_IMPORT = {
  CART_FAVORITE: 'cart_favorite',
  BASED_ON_YOUR_CHOICE: 'based_on_your_choice',
} as const;

export function resolveAIShowcaseTypeImport(block?: ContentBlock) {
  const { BASED_ON_YOUR_CHOICE, CART_FAVORITE } = AI_SHOWCASE_TYPE_IMPORT;
  const kind = block?.typeImport ?? block?.import?.typeImport;
  return kind === BASED_ON_YOUR_CHOICE ? BASED_ON_YOUR_CHOICE : CART_FAVORITE;
}

type Id = string | number | null;

export const isValidProductId = (id?: Id): boolean => /^\s*\d+\s*$/.test(String(id ?? ''));

/** Excludes warranties and unavailable items. */
const isVisibleCartProduct = (item: NonNullable<OrderForm['items']>[number]) =>
  item.seller !== 'assurant' &&
  (!item.availability || item.availability === 'available') &&
  Number(item.quantity) > 0 &&
  isValidProductId(item.productId);

/** Whether the cart or the wishlist holds a product to base recommendations on. */
export const hasCartFavoriteSource = (
  orderForm?: OrderForm,
  wishList?: readonly { id?: Id; productId?: Id }[],
): boolean =>
  Boolean(orderForm?.items?.some(isVisibleCartProduct)) ||
  Boolean(wishList?.some(({ id, productId }) => isValidProductId(id ?? productId)));
