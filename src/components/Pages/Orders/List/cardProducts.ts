import type { ScreenParams } from '@/navigation/params';
import type { OrderItem } from '@/services/orders/orderRecords';

/** The part of the item's name that follows its complement. */
export const complementText = ({ name, complementName }: OrderItem): string =>
  (complementName && name.split(complementName)[1]) || '';

/** An order's item in the shape of a catalogue product, with the fields that reviews read. */
export function productToReview({ productId, name, detailUrl: link, imageUrl }: OrderItem) {
  const names = { productId, productName: name, link };
  const product: object = {
    ...names,
    items: [{ ...names, complementName: name, name, images: [{ imageUrl }] }],
  };
  return product as ScreenParams['ProductEvaluation']['product'];
}
