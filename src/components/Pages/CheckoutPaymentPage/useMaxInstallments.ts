import { isGift } from '@/contexts/Cart/lineRules';
import { productList, productsAddress } from '@/services/catalogue/products';
import type { OrderFormItem } from '@/services/checkout/orderForm';
import { useFetch } from '@/services/http/useFetch';
import { getCartMaxInstallments } from '@/utils/prices';

/** The most installments allowed for these products together. A free gift decides nothing. */
export function useMaxInstallments(items: OrderFormItem[]): number {
  // The gift's record is requested too: `useConfirmOrder` shares this request.
  const ids = items.map(({ productId }) => productId);
  const { data } = useFetch(productsAddress(ids), productList, ids.length > 0);

  const paidIds = new Set(items.filter((line) => !isGift(line)).map(({ productId }) => productId));
  const paidProducts = data?.filter(({ productId }) => paidIds.has(productId));
  return getCartMaxInstallments(paidProducts?.map(({ productClusters }) => productClusters));
}
