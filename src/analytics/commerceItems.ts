/** What events read of a cart line or of a catalogue SKU; the price in cents. */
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

/** What an app event says of item `id` in a list; a list of one needs no id. */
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
