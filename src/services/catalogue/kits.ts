import { apiClient } from '../http/apiClient';
import { id, list, number, read, record, text, type ValueOf } from '../http/read';
import { type CatalogProduct, productList } from './products';
import { environmentConstants } from '@/config/environmentConstants';
import { pathSegment } from '@/utils/pathSegment';

/** A product that is discounted when bought with the displayed one. Amounts are in reais. */
const kitLookItem = record(
  {
    productId: id,
    id,
    name: text,
    images: list(record({ imageUrl: text }, 'imageUrl')),
    listPrice: number,
    priceWithDiscount: number,
    valueSaved: number,
    link: text,
  },
  'productId',
);
export type KitLookItem = ValueOf<typeof kitLookItem>;

/** The kit items of a SKU; an empty list when it has no kit. */
export async function getKitLook(skuId: string | number): Promise<KitLookItem[]> {
  const { data } = await apiClient.get(
    `${environmentConstants.ADMIN_API}/kitlooks/${pathSegment(skuId)}`,
  );
  return read(list(kitLookItem), data || []);
}

/** The products that are sold with a kit. */
export async function getKitLooks(): Promise<CatalogProduct[]> {
  const { data } = await apiClient.get(`${environmentConstants.ADMIN_API}/kitlooks`);
  return read(productList, data);
}
