import {
  lineIdOf,
  type NewItem,
  type OrderForm,
  type OrderFormItem,
} from '@/services/checkout/orderForm';

export const INSURER = 'assurant';

type Item = OrderFormItem | NewItem;

export const isWarranty = ({ seller }: Item) => seller === INSURER;

export const isSoldOut = ({ availability }: OrderFormItem) => availability === 'withoutStock';

export const isGift = ({ priceTags }: OrderFormItem): boolean =>
  Boolean(priceTags?.[0]?.isPercentual) && priceTags?.[0]?.value === 100;

/** The SKU that a warranty line covers; undefined for any other line. */
export const insuredSkuOf = (item: Item) => item.attachments?.[0]?.content?.dealerItemId;

/** What a line sells. Unlike the line's id, it is the same after the line is added again. */
export const itemKey = (item: Item): string => `${item.id} ${insuredSkuOf(item) ?? ''}`;

/** How many units of an item a cart holds, over all of its lines. A free gift doesn't count. */
export const unitsOf = ({ items = [] }: OrderForm, item: Item): number =>
  items
    .filter((line) => itemKey(line) === itemKey(item) && !isGift(line))
    .reduce((sum, { quantity }) => sum + quantity, 0);

/** The index of a line in a later order form; -1 when it is gone. */
export const indexOfLine = ({ items = [] }: OrderForm, line: OrderFormItem): number =>
  items.findIndex((each) => lineIdOf(each) === lineIdOf(line) && itemKey(each) === itemKey(line));

/** Changes when a line is added, removed or replaced, or its quantity changes. */
export const linesSignature = ({ items = [] }: OrderForm): string =>
  items.map((line) => `${lineIdOf(line)} ${itemKey(line)} ${line.quantity}`).join('|');
