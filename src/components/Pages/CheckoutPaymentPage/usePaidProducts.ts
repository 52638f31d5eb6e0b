import { isGift } from '@/contexts/Cart/lineRules';
import { productList, productsAddress } from '@/services/catalogue/products';
import type { OrderFormItem } from '@/services/checkout/orderForm';
import { useFetch } from '@/services/http/useFetch';
import type { ProductClusters } from '@/utils/prices';

export interface PaidProduct {
  line: OrderFormItem;
  clusters?: ProductClusters;
}

/**
 * The cart's lines, in their order, with their products' clusters. They decide the installments and
 * the payment discounts. Free gifts are left out, because they decide nothing.
 */
export function usePaidProducts(items: OrderFormItem[]): PaidProduct[] {
  // The gifts' records are requested too: `useConfirmOrder` shares this request.
  const ids = items.map(({ productId }) => productId);
  const { data = [] } = useFetch(productsAddress(ids), productList, ids.length > 0);

  return items.flatMap((line) => {
    const record = data.find(({ productId }) => productId === line.productId);
    return record && !isGift(line) ? { line, clusters: record.productClusters } : [];
  });
}
