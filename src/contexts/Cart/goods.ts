import { isGift, isSoldOut, itemKey, unitsOf } from './lineRules';
import type { OrderForm } from '@/services/checkout/orderForm';

/** The units of each product. The platform may split a line, or join two, while the total stays. */
export function goodsOf(form: OrderForm): string {
  const lines = (form.items ?? []).filter((line) => !isGift(line));
  const goods = new Set(lines.map((line) => `${itemKey(line)} ${unitsOf(form, line)}`));
  return [...goods].sort().join('|');
}

const inStock = ({ items = [] }: OrderForm): OrderForm => ({
  items: items.filter((line) => !isSoldOut(line)),
});

/** Whether the same products can be bought in both states of a cart. */
export const hasSameGoods = (one: OrderForm, other: OrderForm): boolean =>
  goodsOf(inStock(one)) === goodsOf(inStock(other));

/**
 * Names the free gifts that have gone between two states of a cart, if any. A gift also goes with
 * the product that earned it, which needs no message.
 */
export function lostGiftsMessage(before: OrderForm, now: OrderForm): string | undefined {
  if (goodsOf(before) !== goodsOf(now) || !hasSameGoods(before, now)) return undefined;
  const left = inStock(now);
  const lost = inStock(before).items!.filter((line) => isGift(line) && !unitsOf(left, line));
  if (!lost.length) return undefined;
  const what =
    lost.length > 1 ? 'não estão mais disponíveis e saíram' : 'não está mais disponível e saiu';
  return `${lost.map(({ name }) => name).join(', ')} ${what} do carrinho.`;
}
