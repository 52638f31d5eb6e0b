import type { ContentBlock } from '@/services/home';
import type { OrderForm } from '@/services/orderForm';

/** What the recommendations of an AI showcase go by. */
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

/** Neither a warranty nor something that has sold out meanwhile. */
const isVisibleCartProduct = (item: NonNullable<OrderForm['items']>[number]) =>
  item.seller !== 'assurant' &&
  (!item.availability || item.availability === 'available') &&
  Number(item.quantity) > 0 &&
  isValidProductId(item.productId);

/** Whether cart or wishlist hold anything to recommend by. */
export const hasCartFavoriteSource = (
  orderForm?: OrderForm,
  wishList?: readonly { id?: Id; productId?: Id }[],
): boolean =>
  Boolean(orderForm?.items?.some(isVisibleCartProduct)) ||
  Boolean(wishList?.some(({ id, productId }) => isValidProductId(id ?? productId)));
