import { useCartState, whileLoadingInsurance } from './cartState';
import {
  addItems,
  changeInTurn,
  currentForm,
  setQuantity,
  storeForm,
  updateCart,
} from './currentCart';
import {
  contractedPlan,
  strayWarranties,
  warrantyIndex,
  warrantyLine,
  warrantyTotals,
  withOffers,
  type StrayWarranty,
} from './warrantyRules';
import { handleRequestError } from '@/components/Shared/messages';
import { getInsurances, plansOf, type InsurancePlan } from '@/services/insurances';
import { lineIdOf, type OrderForm, type OrderFormItem } from '@/services/orderForm';
import { latestOnly } from '@/utils/latestOnly';

const { getState, setState } = useCartState;

const beginLoading = latestOnly();

/** What the insurer offers for the cart as it stands. */
async function loadOffers(): Promise<void> {
  const isLatest = beginLoading();
  const { orderFormId, items } = currentForm();
  if (!orderFormId || !items?.length) return;
  const { insuranceConfiguration } = await getInsurances(orderFormId);
  const insuranceProds = insuranceConfiguration?.items;
  if (!insuranceProds?.length || !isLatest()) return;
  setState(({ selectedInsurances }) => ({
    insuranceProds,
    selectedInsurances: withOffers(selectedInsurances, insuranceProds, currentForm()),
  }));
}

/** Picks a plan, or none, on screen. The cart changes by `updateInsuranceCart`. */
export const updateInsurance = (productId: string, code: string, selected: number) =>
  setState(({ selectedInsurances }) => ({
    selectedInsurances: selectedInsurances.map((entry) =>
      entry.productId === productId && entry.code === code ? { ...entry, selected } : entry,
    ),
  }));

/** Gives the cart without the warranty of a line, as the platform answers it. */
export async function removeWarranty(
  form: OrderForm,
  { id, productId }: Pick<OrderFormItem, 'id' | 'productId'>,
): Promise<OrderForm> {
  const index = warrantyIndex(form, id);
  if (index < 0) return form;
  setState(({ selectedInsurances }) => ({
    selectedInsurances: selectedInsurances.filter((entry) => entry.productId !== productId),
  }));
  return setQuantity(index, 0);
}

async function putWarranty(insured: OrderFormItem, plan: InsurancePlan): Promise<void> {
  const former = warrantyIndex(currentForm(), insured.id);
  if (former >= 0) await setQuantity(former, 0);
  storeForm(await addItems([warrantyLine(insured, plan)]));
}

function showWhatIsThere(productId: string): void {
  for (const item of getState().insuranceProds) {
    if (item.productId !== productId) continue;
    for (const riskType of item.riskTypes) {
      updateInsurance(productId, riskType.code, contractedPlan(currentForm(), item, riskType));
    }
  }
}

/** After a failure nothing may look insured that isn't, nor the other way round. */
const changeWarranty = (productId: string, work: () => Promise<void>): Promise<void> =>
  whileLoadingInsurance(async () => {
    try {
      await changeInTurn(work);
    } catch {
      handleRequestError();
      await updateCart().catch(() => undefined);
      showWhatIsThere(productId);
    }
  });

/** Brings the choice for the active product into the cart. `done` does not wait for it. */
export function updateInsuranceCart(done: () => void): void {
  const { activeInsuranceProd: productId, selectedInsurances, insuranceProds } = getState();
  const chosen = selectedInsurances.find(
    (entry) => entry.productId === productId && entry.selected > 0,
  );
  const item = insuranceProds.find((each) => each.productId === productId);
  const riskType = item?.riskTypes.find(({ code }) => code === chosen?.code);
  const plan = plansOf(riskType)[(chosen?.selected ?? 0) - 1];

  void changeWarranty(productId, async () => {
    const insured = currentForm().items?.find((line) => line.productId === productId);
    if (chosen) {
      if (insured && plan) await putWarranty(insured, plan);
    } else if (item) {
      storeForm(await removeWarranty(currentForm(), item));
    }
  });
  done();
}

/** What has been tried for a warranty is not tried again until the cart has been right once. */
const tried = new Set<string>();

function renew({ line, insured }: StrayWarranty): void {
  const attempt = `${lineIdOf(line)} ${insured?.quantity ?? 0}`;
  if (tried.has(attempt)) return;
  tried.add(attempt);
  void changeWarranty(insured?.productId ?? '', async () => {
    const form = currentForm();
    // An earlier turn may have put it right, or changed the cart once more.
    const stray = strayWarranties(form).find((each) => lineIdOf(each.line) === lineIdOf(line));
    if (stray?.insured) await putWarranty(stray.insured, stray.plan);
    else if (stray) storeForm(await setQuantity(form.items!.indexOf(stray.line), 0));
  });
}

/**
 * After every change of the cart: reads the offers for it, and makes each warranty cover as many
 * pieces as the cart has of its product.
 */
export function followCart(): void {
  void loadOffers();
  const strays = strayWarranties(currentForm());
  if (!strays.length) tried.clear();
  strays.forEach(renew);
}

export const insuranceTotals = () => warrantyTotals(currentForm());
