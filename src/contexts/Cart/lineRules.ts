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

export const isGift = ({ priceTags }: Partial<OrderFormItem>): boolean =>
  Boolean(priceTags?.[0]?.isPercentual) && priceTags?.[0]?.value === 100;

/** The SKU that a warranty line covers; undefined for any other line. */
export const insuredSkuOf = (item: Item) => item.attachments?.[0]?.content?.dealerItemId;

/** What a line sells. Unlike the line's id, it is the same after the line is added again. */
export const itemKey = (item: Item): string => `${item.id} ${insuredSkuOf(item) ?? ''}`;

/** Whether two lines sell the same. A product can be in the cart as a free gift too. */
export const isSameItem = (one: Item, other: Item): boolean =>
  itemKey(one) === itemKey(other) && isGift(one) === isGift(other);

/** How many units of an item a cart holds. The platform may split a line, and join two. */
export const unitsOf = ({ items = [] }: OrderForm, item: Item): number =>
  items.filter((line) => isSameItem(line, item)).reduce((sum, { quantity }) => sum + quantity, 0);

/** The index of a line in a later order form; -1 when it is gone. */
export const indexOfLine = ({ items = [] }: OrderForm, line: OrderFormItem): number =>
  items.findIndex((each) => lineIdOf(each) === lineIdOf(line) && itemKey(each) === itemKey(line));

/** Changes when a line is added, removed or replaced, or its quantity changes. */
export const linesSignature = ({ items = [] }: OrderForm): string =>
  items.map((line) => `${lineIdOf(line)} ${itemKey(line)} ${line.quantity}`).join('|');
