import { useCartState } from './cartState';
import { changeInTurn, currentForm, setQuantity, storeForm } from './currentCart';
import { reportCart } from './reportCart';
import { removeWarranty } from './warranties';
import { productRemoveCartInsider } from '@/analytics/marketingBridge';
import { lineIdOf, type OrderForm, type OrderFormItem } from '@/services/orderForm';

const linesNow = () => currentForm().items ?? [];

/** Where a line stands now; -1 when it has gone. */
export const placeOf = (line: OrderFormItem): number =>
  linesNow().findIndex((each) => lineIdOf(each) === lineIdOf(line));

/** Stores the answer to changed lines. The delivery was chosen for another cart. */
export function storeChange(form: OrderForm): OrderForm {
  storeForm(form);
  useCartState.setState({ slaInfo: {}, logisticsInfo: [] });
  return form;
}

export const raise = async (index: number, quantity: number) =>
  storeChange(await setQuantity(index, quantity + 1));

async function lower(index: number, quantity: number): Promise<OrderForm> {
  const productId = linesNow()[index]?.productId;
  const form = await setQuantity(index, quantity - 1);
  void productRemoveCartInsider(productId);
  return storeChange(form);
}

async function remove(index: number): Promise<OrderForm> {
  const line = linesNow()[index];
  const form = await setQuantity(index, 0);
  void productRemoveCartInsider(line?.productId);
  try {
    return storeChange(line ? await removeWarranty(form, line) : form);
  } catch (error) {
    storeChange(form);
    throw error;
  }
}

/**
 * Changes the line that stands at `index` now, wherever it stands when its turn has come. Nothing
 * happens when it has gone by then.
 */
async function change(index: number, work: (index: number) => Promise<OrderForm>): Promise<void> {
  const line = linesNow()[index];
  if (!line) return;
  const form = await changeInTurn(async () => {
    const place = lineIdOf(line) ? placeOf(line) : index;
    return place < 0 ? undefined : work(place);
  });
  if (form) await reportCart(form);
}

export const increaseItem = (index: number, quantity: number) =>
  change(index, (place) => raise(place, quantity));

export const excludeItem = (index: number) => change(index, remove);

export const decreaseItem = (index: number, quantity: number) =>
  quantity === 1 ? excludeItem(index) : change(index, (place) => lower(place, quantity));
