import { useCartProducts } from './useCartProducts';
import { currentForm, expectCart, markInDoubt, readCart, storeForm } from './currentCart';
import {
  indexOfLine,
  insuredSkuOf,
  isGift,
  isSameItem,
  isSoldOut,
  isWarranty,
  linesSignature,
  unitsOf,
} from './lineRules';
import { handleRequestError } from '@/components/Shared/messages';
import {
  postOrderFormItems,
  postQuantity,
  type NewItem,
  type OrderForm,
  type OrderFormItem,
} from '@/services/checkout/orderForm';
import { CartOrderedError } from '@/services/checkout/orderedCarts';

// The requests that change a cart's lines. Call them inside `changeInTurn`. They return the new
// order form and leave storing it to the caller, so that a change of several steps is stored once.

interface Change {
  /** The latest known order form, stored or not. */
  before: OrderForm;
  post(cartId: string): Promise<OrderForm>;
  isApplied(form: OrderForm): boolean;
  /** Gets the order form when it could only be read after the change had been reported as failed. */
  onLateResult?(form: OrderForm): void;
}

/** A failed request may have been applied all the same, so the cart is read to find out. */
async function send({ before, post, isApplied, onLateResult }: Change): Promise<OrderForm> {
  const cartId = before.orderFormId ?? useCartProducts.getState().cartId;
  if (!cartId) throw new Error('There is no cart');
  try {
    return expectCart(await post(cartId), cartId);
  } catch (error) {
    if (error instanceof CartOrderedError) throw error;
    const form = await readCart(cartId).catch(() => undefined);
    if (form && isApplied(form)) return form;
    if (!form) markInDoubt(cartId, onLateResult);
    // Automatic corrections run on every stored form. Storing unchanged lines would make a
    // correction that keeps failing start itself again.
    const known = form ?? before;
    if (linesSignature(known) !== linesSignature(currentForm())) storeForm(known);
    throw error;
  }
}

export const addItems = (items: NewItem[], before = currentForm()): Promise<OrderForm> =>
  send({
    before,
    post: (cartId) => postOrderFormItems(items, cartId),
    isApplied: (form) => items.every((item) => unitsOf(form, item) > unitsOf(before, item)),
  });

/** The units of a line's product after the line at `index` has got this quantity. */
const unitsAfter = (before: OrderForm, index: number, quantity: number): number =>
  unitsOf(before, before.items![index]!) - before.items![index]!.quantity + quantity;

/**
 * Sets the quantity of the line at `index`; 0 removes the line. If somebody else has just moved the
 * lines, the request hits another product. That is undone, and the line that was meant is changed.
 */
export async function setQuantity(
  index: number,
  quantity: number,
  before = currentForm(),
): Promise<OrderForm> {
  const line = before.items![index]!;
  const answer = await postChange(index, quantity, before);
  const hit = answer.items?.[index];
  // The stock may have limited the quantity.
  const isHit = quantity > 0 && hit && isSameItem(hit, line);
  if (isHit || unitsOf(answer, line) === unitsAfter(before, index, quantity)) return answer;
  const form = quantity ? await restoreOther(index, before, answer) : answer;
  const movedTo = indexOfLine(form, line);
  return movedTo < 0 ? form : postChange(movedTo, quantity, form);
}

/** Gives the line at `index` its former quantity back if it is not the one that was there before. */
async function restoreOther(index: number, before: OrderForm, form: OrderForm): Promise<OrderForm> {
  const hit = form.items?.[index];
  const formerIndex = hit ? indexOfLine(before, hit) : -1;
  const former = before.items![formerIndex];
  const isUntouched = !former || formerIndex === index || former.quantity === hit!.quantity;
  return isUntouched ? form : postChange(index, former.quantity, form);
}

async function postChange(index: number, quantity: number, before: OrderForm): Promise<OrderForm> {
  const line = before.items![index]!;
  const lostIn = (form: OrderForm) => (quantity ? [] : removedByResend(before, index, form));
  const form = await send({
    before,
    post: (cartId) => postQuantity(cartId, index, quantity),
    isApplied: (read) => unitsOf(read, line) === unitsAfter(before, index, quantity),
    onLateResult: (read) => showLostProducts(lostIn(read)),
  });
  return putBack(lostIn(form), form);
}

/**
 * A browser silently resends a request whose connection broke. A resent removal hits the line that
 * has moved up to the same index. These are such lines, without those that had to go anyway.
 */
function removedByResend({ items = [] }: OrderForm, index: number, after: OrderForm) {
  const following = items.slice(index + 1);
  const firstKept = following.findIndex((line) => unitsOf(after, line) > 0);
  return following
    .slice(0, firstKept < 0 ? undefined : firstKept)
    .filter((line) => !isGift(line) && !isSoldOut(line) && insuredSkuOf(line) !== items[index]!.id);
}

const asNewItem = (line: OrderFormItem): NewItem => ({
  id: line.id,
  seller: line.seller,
  quantity: line.quantity,
  ...(isWarranty(line) && { price: line.manualPrice ?? line.price, attachments: line.attachments }),
});

async function putBack(lost: OrderFormItem[], form: OrderForm): Promise<OrderForm> {
  if (!lost.length) return form;
  const restored = await addItems(lost.map(asNewItem), form).catch(() => form);
  showLostProducts(lost.filter((line) => !unitsOf(restored, line)));
  return restored;
}

/** A lost warranty is announced by `followCart`. */
function showLostProducts(lost: OrderFormItem[]): void {
  const names = lost.filter((line) => !isWarranty(line)).map(({ name }) => name);
  if (!names.length) return;
  const verb = names.length > 1 ? 'saíram' : 'saiu';
  handleRequestError(`${names.join(', ')} ${verb} do carrinho. Adicione novamente.`);
}
