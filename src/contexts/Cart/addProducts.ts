import { useLoginSession } from '../Login/loginSession';
import { whileLoadingCart } from './useCartProducts';
import { currentForm, openCart, storeForm, storeId } from './currentCart';
import { renewCartAccess } from './guestCart';
import { addItems, setQuantity } from './lineRequests';
import { isGift, isSoldOut } from './lineRules';
import { currentLine, excludeItem, setUnits } from './lines';
import { reportCart } from './reportCart';
import { inTurn } from './turns';
import { EVENT_ADD_TO_CART, trackEvent } from '@/analytics/attributionBridge';
import { addedToCart } from '@/analytics/commerceDecorators';
import {
  createNewProductInsider,
  productAddCartInsider,
  type MarketingItem,
} from '@/analytics/marketingBridge';
import { isHttpError } from '@/platform/http';
import { withTabLock } from '@/platform/tabLock';
import { postCreateCart, type OrderForm, type OrderFormItem } from '@/services/checkout/orderForm';
import { CartOrderedError } from '@/services/checkout/orderedCarts';
import { offerOf, type CatalogProduct } from '@/services/catalogue/products';
import { getPurchaseRestriction } from '@/utils/ageRules';
import { getPurchaseBlockedMessage } from '@/utils/purchaseBlocked';

const skuOf = ({ items }: CatalogProduct): string => items?.[0]?.itemId ?? '';

const addNewLines = addedToCart(async (products: CatalogProduct[]): Promise<OrderForm> => {
  const lines = products.map((product) => ({ seller: '1', quantity: 1, id: skuOf(product) }));
  let form = await addItems(lines);
  // A browser silently resends a request whose connection broke, which adds each product twice.
  for (const { id } of lines) {
    const asked = lines.filter((line) => line.id === id).length;
    const index = (form.items ?? []).findIndex(
      (line) => line.id === id && line.quantity > asked && !isGift(line),
    );
    if (index >= 0) form = await setQuantity(index, asked, form);
  }
  return storeForm(form);
});

/** Opens the shopper's cart or creates one. Browser tabs that do so together get the same cart. */
const openOrCreateCart = () =>
  withTabLock('currentCart', 'exclusive', async (): Promise<OrderForm> => {
    const form = await openCart();
    if (form) return form;
    const created = await postCreateCart();
    if (!created.orderFormId) throw new Error(ADD_FAILED);
    // If storage fails, the id is still in memory for this run.
    storeId(created.orderFormId).catch(() => undefined);
    return created;
  });

const ADD_FAILED = 'Ocorreu um erro ao adicionar o produto no carrinho';
const SOLD_OUT = 'Produto indisponível, não foi possível adicionar!';

/** A product can be in the cart as a free gift too. That line's quantity is the platform's. */
const isLineOf =
  ({ productId }: CatalogProduct) =>
  (line: OrderFormItem): boolean =>
    line.productId === productId && !isGift(line);

const unitsOf = ({ items = [] }: OrderForm, product: CatalogProduct): number =>
  items.filter(isLineOf(product)).reduce((sum, { quantity }) => sum + quantity, 0);

/** Throws for the first product that is missing from the cart, sold out, or at its stock limit. */
function checkLines(before: OrderForm, after: OrderForm, products: CatalogProduct[]): void {
  const { items = [] } = after;
  for (const product of products) {
    const index = items.findLastIndex(isLineOf(product));
    if (index < 0) throw new Error(ADD_FAILED);
    if (isSoldOut(items[index]!)) {
      // Queued behind the current turn, so it must not be awaited.
      excludeItem(index).catch(() => undefined);
      throw new Error(SOLD_OUT);
    }
    // The platform answers 200 and keeps the quantity when no more units are available.
    const units = unitsOf(after, product);
    if (units <= unitsOf(before, product)) {
      throw new Error(`Apenas ${units} unidades do ${product.productName} disponíveis!`);
    }
  }
}

/** Raises the quantity of products already in the cart and adds a line for each other one. */
async function postProducts(products: CatalogProduct[]) {
  const before = await openOrCreateCart();
  const { items = [] } = before;

  const lineOf = (product: CatalogProduct) => items.find(isLineOf(product));
  for (const line of products.map(lineOf)) {
    // The response to the one before may have moved the lines.
    const current = line && currentLine(line);
    if (current) reportCart(await setUnits(current, current.quantity + 1));
  }
  const newProducts = products.filter((product) => !lineOf(product));
  const form = newProducts.length ? await addNewLines(newProducts) : undefined;
  return { before, form };
}

/** Returns the order form when new lines were posted. */
async function add(products: CatalogProduct[]): Promise<OrderForm | undefined> {
  await renewCartAccess();
  const { before, form } = await postProducts(products)
    .catch((error) => {
      if (error instanceof CartOrderedError) return postProducts(products);
      throw error;
    })
    .catch((error) => {
      // Callers show the message of anything but an HTTP error.
      throw isHttpError(error) ? error : new Error(ADD_FAILED);
    });
  checkLines(before, currentForm(), products);
  return form;
}

function reportAdded(product: CatalogProduct): void {
  const item: MarketingItem = {
    name: product.productName,
    imageUrl: product.items?.[0]?.images?.[0]?.imageUrl,
    priceDefinition: { total: (offerOf(product).Price ?? 0) * 100 },
    // A record's own `name`, `imageUrl` or `priceDefinition` takes precedence.
    ...product,
  };
  void productAddCartInsider(createNewProductInsider(item));
  const productId = skuOf(product);
  if (productId) trackEvent(EVENT_ADD_TO_CART, { productId });
}

/**
 * Adds a product and the other members of its kit. Rejects with an HTTP error or with a message for
 * the shopper.
 */
export async function handleAddProductsInCart(products: CatalogProduct[]): Promise<void> {
  const restriction = getPurchaseRestriction(useLoginSession.getState().userData || null);
  if (restriction) throw new Error(getPurchaseBlockedMessage(restriction));

  const form = await whileLoadingCart(() => inTurn(() => add(products)));
  if (products[0]) reportAdded(products[0]);
  if (form) reportCart(form);
}
