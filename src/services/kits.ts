import { cleanList, recordsWith } from './cleanResponse';
import { apiClient } from './http/apiClient';
import { type CatalogProduct, cleanProducts } from './products';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

/** A product that costs less when it is bought together with the one on display. Money in reais. */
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

/** What goes with this SKU; an empty list when it has no kit. */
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
  return cleanProducts(data);
}
