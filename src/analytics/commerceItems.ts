/** The fields that events read from a cart line or a catalogue SKU. `price` is in cents. */
export interface CommerceItem {
  id?: string | number;
  itemId?: string | number;
  name?: string;
  skuName?: string;
  price?: number;
  quantity?: number;
  brandName?: string;
  ean?: string;
}

export const CURRENCY = 'BRL' as const;

export const reais = (cents: unknown): number => (typeof cents === 'number' && cents / 100) || 0;

/** The entry that every e-commerce event carries for an item. */
export const analyticsItem = (item: CommerceItem) => ({
  item_id: String(item.id || item.itemId || ''),
  item_name: item.skuName || item.name,
  price: reais(item.price),
  quantity: item.quantity,
  item_brand: item.brandName,
});

/** The app-event content for item `id`. A list of one item needs no id. */
export function contentOf(items: CommerceItem[], id: unknown) {
  const item =
    items.length === 1
      ? items[0]
      : items.findLast((each) => [each.id, each.itemId].map(String).includes(String(id)));
  return {
    contentType: 'product' as const,
    contentId: String(item?.ean || item?.itemId || id || ''),
    currency: CURRENCY,
    valueToSum: reais(item?.price),
  };
}
