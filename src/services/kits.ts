import { cleanList, recordsWith } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { type CatalogProduct, productList } from './products';
import { read } from './read';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

/** A product that is discounted when bought with the displayed one. Amounts are in reais. */
export interface KitLookItem {
  productId: string | number;
  id?: string | number;
  name?: string;
  images?: { imageUrl: string }[];
  listPrice?: number;
  priceWithDiscount?: number;
  valueSaved?: number;
  link?: string;
}

/** The kit items of a SKU; an empty list when it has no kit. */
export async function getKitLook(skuId: string | number): Promise<KitLookItem[]> {
  const { data } = await apiClient.get(
    `${environmentConstants.ADMIN_API}/kitlooks/${pathSegment(skuId)}`,
  );
  return cleanList<KitLookItem>(data || [], 'productId').map((item) => ({
    ...item,
    images: recordsWith(item.images, 'imageUrl'),
  }));
}

/** The products that are sold with a kit. */
export async function getKitLooks(): Promise<CatalogProduct[]> {
  const { data } = await apiClient.get(`${environmentConstants.ADMIN_API}/kitlooks`);
  return read(productList, data);
}
