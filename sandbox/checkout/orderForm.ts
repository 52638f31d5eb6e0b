/*
 * Computes the complete order form from a stored cart, with nothing priced in advance. Cart lines
 * become priced items, then kit, coupon and payment discounts lower their selling prices in that
 * order. The gift and the delivery options follow, and the totals, voucher and installments are
 * derived from the result. The card totals come from pricing the cart again with other payments,
 * which works because every pricing run builds new items and leaves the cart as it was.
 */
import { createGiftRules } from '../catalogue/data/badges.ts';
import { createCoupons } from '../catalogue/data/coupons.ts';
import { kitItem } from '../catalogue/data/kits.ts';
import { offerOf, type CatalogProduct } from '../catalogue/data/product.ts';
import type { CatalogueState } from '../catalogue/state.ts';
import type { CustomersState } from '../customers/state.ts';
import {
  CARD_GROUP,
  discountClusters,
  installmentOptions,
  paymentSystems,
  systemOf,
} from './data/paymentSystems.ts';
import { slasTo } from './data/shipping.ts';
import { findVoucher } from './data/vouchers.ts';
import type { CheckoutState } from './state.ts';
import type { Cart, CartLine, CartPayment } from './carts.ts';

type State = CatalogueState & CheckoutState & CustomersState;

/**
 * Pricing does not compare lines with this SKU: a line that the catalogue cannot find is priced as
 * a warranty.
 */
export const WARRANTY_SKU = '757';
/** Cents. A warranty's price above this is reported as a negative discount. */
const WARRANTY_LIST_PRICE = 100;
/**
 * A product id, not a SKU; `giftOf` reads the SKU from the product it finds.
 */
const GIFT = '1101000';

/**
 * Rounding removes floating-point residue: 1.1 * 100 is 110.00000000000001 and becomes 110.
 */
const cents = (reais: number) => Math.round(reais * 100);

/**
 * `value` is a negative amount in cents for the whole line, or a percentage when `isPercentual` is
 * set.
 */
interface Tag {
  identifier: string;
  isPercentual: boolean;
  value: number;
}

interface Benefit {
  name: string;
  matchedParameters: Record<string, string>;
}

/** A line with its current prices, in cents. */
type Priced = ReturnType<typeof warrantyItem> & { product?: CatalogProduct };

/**
 * Also the base of every product item, which overrides part of these fields, and the source of the
 * `Priced` type. A `manualPrice` of 7990 sells at 7990 against a price of 100, so the order form
 * books the other 7890 under Discounts.
 */
const warrantyItem = (line: CartLine) => ({
  id: line.sku,
  productId: line.sku,
  uniqueId: line.uniqueId,
  name: 'Seguro Garantia Estendida',
  skuName: 'Seguro Garantia Estendida',
  quantity: line.quantity,
  seller: line.seller,
  price: WARRANTY_LIST_PRICE,
  sellingPrice: line.manualPrice ?? WARRANTY_LIST_PRICE,
  listPrice: WARRANTY_LIST_PRICE,
  manualPrice: line.manualPrice ?? null,
  availability: 'available',
  priceTags: [] as Tag[],
  attachments: line.attachments,
  imageUrl: '',
  isGift: false,
  ean: '',
  brandName: 'Assurant',
});

function productItem(line: CartLine, product: CatalogProduct): Priced {
  const [sku] = product.items;
  // With a stock of 3, a quantity of 5 is shown as 3. With no stock the asked quantity stays and
  // the line is marked unavailable. The stored line is not changed.
  const { Price, ListPrice, AvailableQuantity } = offerOf(product);
  return {
    ...warrantyItem(line),
    product,
    // The platform lowers a quantity that the stock no longer covers.
    quantity: Math.min(line.quantity, AvailableQuantity || line.quantity),
    productId: product.productId,
    name: sku!.name,
    skuName: sku!.name,
    price: cents(Price),
    sellingPrice: cents(Price),
    listPrice: cents(ListPrice),
    availability: AvailableQuantity ? 'available' : 'withoutStock',
    imageUrl: sku!.images[0]!.imageUrl,
    ean: sku!.ean,
    brandName: product.brand,
  };
}

/** Takes `amount` cents off each unit. */
function discount(item: Priced, identifier: string, amount: number): void {
  // Changes the item in place, so the next discount starts from the reduced price. The tag holds
  // the line's total: 1890 off each of 2 units gives -3780.
  item.sellingPrice -= amount;
  item.priceTags.push({ identifier, isPercentual: false, value: -amount * item.quantity });
}

/** Applies the kit discount to the companion product's line. */
function applyKits(items: Priced[]): Benefit[] {
  return items.flatMap((main) => {
    const together = main.product ? offerOf(main.product).buyTogether : [];
    // A companion that already has a tag is skipped, so a second main product cannot discount it
    // again. This also requires kits to run before the coupon and the payment, whose tags would
    // block them.
    return items
      .filter((item) => together.includes(item.productId) && !item.priceTags.length)
      .map((item) => {
        const { priceWithDiscount } = kitItem(item.product!);
        // Takes off the difference, so the selling price ends at the kit price: 10000 against 9000
        // gives 1000 off.
        discount(item, 'kit', item.price - cents(priceWithDiscount));
        return {
          name: `Kit Look ${main.skuName}`,
          matchedParameters: { 'combo@Marketing': `${main.id},${item.id}` },
        };
      });
  });
}

function applyCoupon(items: Priced[], code: string | null): Benefit[] {
  const coupon = createCoupons().find(({ name }) => name === code);
  // Without a matching coupon, or with a null code, nothing is chosen and the result is empty. The
  // `!` marks below rely on this.
  const chosen = items.filter(
    ({ product }) => coupon && product?.productClusters[coupon.collection.id],
  );
  for (const item of chosen) {
    discount(item, 'coupon', Math.round((item.sellingPrice * coupon!.discount) / 100));
  }
  const matchedParameters = { 'couponCode@Marketing': code! };
  return chosen.length ? [{ name: `Cupom ${code}`, matchedParameters }] : [];
}

/** A card's discount is for payments at once. */
function applyPayment(items: Priced[], { group = '', installments = 1 }: CartPayment): Benefit[] {
  if (group === CARD_GROUP && installments !== 1) return [];
  const cluster = discountClusters[group]!;
  let isGiven = false;
  for (const item of items) {
    // Reads the digits at the end of the cluster name: "pix10" gives 10. A product outside the
    // cluster gives 0 and is skipped.
    const percent = Number(/\d+$/.exec(item.product?.productClusters[cluster] ?? '')?.[0] ?? 0);
    if (!percent) continue;
    // Works on what the earlier discounts left: 18900 less a 10% coupon is 17010, and 10% of that
    // is 1701.
    discount(item, 'payment', Math.round((item.sellingPrice * percent) / 100));
    isGiven = true;
  }
  // The first payment system of the group lends its name, as in "Desconto Pix".
  const name = `Desconto ${paymentSystems.find(({ groupName }) => groupName === group)?.name}`;
  return isGiven ? [{ name, matchedParameters: {} }] : [];
}

/** The platform appends the gift after all other lines. */
function giftOf(cart: Cart, items: Priced[], state: State): Priced[] {
  const now = new Date().toISOString();
  // This is a text comparison, which follows time as long as both dates are UTC ISO strings of the
  // same form.
  const rules = createGiftRules().filter(({ endDate }) => endDate > now);
  const earned = items.some(({ product }) =>
    rules.some(
      ({ collection, products }) =>
        collection?.some(({ id }) => product?.productClusters[id]) ||
        products?.some(({ productId }) => productId === product?.productId),
    ),
  );
  const [product] = state.catalogue.byIds([GIFT]);
  if (!earned || cart.isGiftRefused || !product || !offerOf(product).IsAvailable) return [];
  // Built for this response and not stored in the cart, so its unique id matches no cart line.
  const line: CartLine = {
    uniqueId: `gift-${cart.id}`,
    sku: product.items[0]!.itemId,
    seller: '1',
    quantity: 1,
    attachments: [],
  };
  const gift = productItem(line, product);
  const tag = { identifier: 'gift', isPercentual: true, value: 100 };
  const name = `${product.productName} - Brinde`;
  // The selling price is 0 while `price` keeps the normal amount. The order form's totals leave
  // the gift out, so that amount is not charged.
  return [{ ...gift, name, isGift: true, sellingPrice: 0, priceTags: [tag] }];
}

function deliveryOf(cart: Cart, items: Priced[]) {
  const postalCode = cart.address?.postalCode;
  return items.map(({ product, quantity, uniqueId, isGift }, itemIndex) => {
    // The gift has no stored line and so no delivery choice of its own.
    const { delivery } = cart.lines.find((line) => line.uniqueId === uniqueId) ?? {};
    // Repeats the product once per unit so that the weight grows with the quantity. For 0.3 kg
    // units and a postal code starting with 0, one unit costs 1350 cents and two cost 1380. A line
    // without a product, such as a warranty, has no options.
    const options = postalCode && product ? slasTo(postalCode, Array(quantity).fill(product)) : [];
    const slas = isGift ? options.map((sla) => ({ ...sla, price: 0 })) : options;
    return {
      itemIndex,
      addressId: delivery?.addressId ?? cart.address?.addressId ?? null,
      selectedSla: delivery?.selectedSla ?? null,
      selectedDeliveryChannel: delivery?.selectedDeliveryChannel ?? null,
      slas,
    };
  });
}

/** The buyer's saved addresses, then the one posted to the cart. */
function addressesOf({ profile, address }: Cart, state: State) {
  const customer = state.records.CL.find(({ email }) => email === profile?.email);
  // Without a known customer nothing is saved. The record's `id` becomes `addressId`, the name
  // that cart addresses use.
  const saved = state.records.AD.filter(({ userId }) => customer && userId === customer.id).map(
    ({ id, ...rest }) => ({ geoCoordinates: [], ...rest, addressId: id }),
  );
  // A posted address that reuses a saved id is not listed twice.
  const isNew = address && !saved.some(({ addressId }) => addressId === address.addressId);
  return isNew ? [...saved, address] : saved;
}

const sum = (amounts: number[]) => amounts.reduce((total, amount) => total + amount, 0);

/** The cart's lines without its gift, with the discounts that come with this payment. */
function pricedLines(cart: Cart, state: State, payment: CartPayment) {
  const lines = cart.lines.map((line): Priced => {
    const product = state.catalogue.bySku(line.sku);
    return product ? productItem(line, product) : warrantyItem(line);
  });
  // Holds the same objects as `lines`, so discounts applied here also show in the returned items.
  // Sold-out lines get no discount and are not charged.
  const sold = lines.filter(({ availability }) => availability === 'available');
  const benefits = [
    ...applyKits(sold),
    ...applyCoupon(sold, cart.marketingData.coupon),
    ...applyPayment(sold, payment),
  ];
  // Must come after the benefits, because those calls lower the selling prices that are added up
  // here.
  const charged = sum(sold.map(({ sellingPrice, quantity }) => sellingPrice * quantity));
  return { lines, sold, benefits, charged };
}

/** The whole order form as the platform returns it, with current prices and stock. */
export function orderFormOf(cart: Cart, state: State) {
  // The first payment alone decides the payment discount; a cart without payments gets none.
  const { lines, sold, benefits, charged } = pricedLines(cart, state, cart.payments[0] ?? {});
  const items = [...lines, ...giftOf(cart, sold, state)];
  // Takes the list with the gift included, so that `itemIndex` matches the returned items.
  const logisticsInfo = deliveryOf(cart, items);

  const goods = sum(sold.map(({ price, quantity }) => price * quantity));
  // Decided by the selection and not the amount, so free delivery still shows a shipping total of
  // 0.
  const isChosen = logisticsInfo.some(({ selectedSla }) => selectedSla);
  const shipping = sum(
    logisticsInfo.map(
      ({ slas, selectedSla }) => slas.find(({ id }) => id === selectedSla)?.price ?? 0,
    ),
  );
  const totalizers = [
    { id: 'Items', name: 'Total dos Itens', value: goods },
    ...(charged === goods
      ? []
      : [{ id: 'Discounts', name: 'Total dos Descontos', value: charged - goods }]),
    ...(isChosen ? [{ id: 'Shipping', name: 'Total do Frete', value: shipping }] : []),
  ];
  const value = charged + shipping;
  // The first gift card alone is looked up; a code that matches no voucher counts as a balance of
  // 0.
  const voucher = findVoucher(state.vouchers, cart.giftCards[0]?.redemptionCode);
  // The voucher pays first; the chosen payment covers the rest.
  const lessVoucher = (amount: number) => Math.max(0, amount - cents(voucher?.balance ?? 0));
  const due = lessVoucher(value);
  // Prices the cart as if paid by card, whatever payment it holds now.
  const dueByCard = (installments: number) =>
    lessVoucher(pricedLines(cart, state, { group: CARD_GROUP, installments }).charged + shipping);
  // Two installments stand for all higher counts, since `applyPayment` only tells 1 from the rest.
  const [atOnce, inInstallments] = [dueByCard(1), dueByCard(2)];

  return {
    orderFormId: cart.id,
    salesChannel: '1',
    creationDate: cart.createdAt,
    clientLastCheckinDate: cart.changedAt,
    value,
    items: items.map(({ product, ...item }) => ({
      ...item,
      productCategories: product ? categoriesById(product) : null,
      priceDefinition: { total: item.sellingPrice * item.quantity },
    })),
    totalizers,
    messages: cart.messages,
    marketingData: cart.marketingData,
    ratesAndBenefitsData: { rateAndBenefitsIdentifiers: benefits },
    shippingData: {
      address: cart.address ?? null,
      availableAddresses: addressesOf(cart, state),
      selectedAddresses: cart.address ? [cart.address] : [],
      logisticsInfo,
    },
    paymentData: {
      paymentSystems,
      installmentOptions: installmentOptions(
        sold.flatMap(({ product }) => product ?? []),
        (group, count) => {
          // Other groups show the amount due under the cart's current payment.
          if (group !== CARD_GROUP) return due;
          return count === 1 ? atOnce : inInstallments;
        },
      ),
      payments: cart.payments.map((payment) => ({
        installments: 1,
        ...payment,
        paymentSystemName: systemOf(payment.paymentSystem)?.name,
        value: due,
        referenceValue: due,
      })),
      giftCards: cart.giftCards,
    },
  };
}

/**
 * Pairs ids and names by level: the paths '/1/10/' and '/A/B/' give { 1: 'A', 10: 'B' }. Both
 * paths need the same depth. The filter drops the empty parts around the outer slashes.
 */
function categoriesById({ categories, categoriesIds }: CatalogProduct): Record<string, string> {
  const names = categories[0]!.split('/').filter(Boolean);
  const ids = categoriesIds[0]!.split('/').filter(Boolean);
  return Object.fromEntries(ids.map((id, level) => [id, names[level]!]));
}
