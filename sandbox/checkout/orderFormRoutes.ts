/*
 * Serves the cart endpoints: create, read, change the items, and attach profile, marketing,
 * shipping and payment data. Most changes go through one wrapper, which finds the cart, clears its
 * messages, runs a callback that changes the cart in place and answers with an order form computed
 * from the cart and the state. A callback reports a soft problem by pushing a message onto the
 * cart, and a hard one by returning a text, which becomes a 400.
 */
import { Hono, type Context } from 'hono';
import { createCoupons } from '../catalogue/data/coupons.ts';
import { offerOf } from '../catalogue/data/product.ts';
import type { CatalogueState } from '../catalogue/state.ts';
import type { CustomersState } from '../customers/state.ts';
import { orderFormOf, WARRANTY_SKU } from './orderForm.ts';
import type { CheckoutState } from './state.ts';
import { newId, type Cart, type CartAddress, type CartLine } from './carts.ts';

type State = CatalogueState & CheckoutState & CustomersState;

interface PostedItem {
  id: string;
  quantity: number;
  seller: string;
  price?: number;
  attachments?: CartLine['attachments'];
}

interface Delivery {
  address?: Partial<CartAddress>;
  logisticsInfo?: {
    itemIndex: number;
    selectedSla?: string;
    selectedDeliveryChannel?: string;
    addressId?: string;
  }[];
}

const warning = (text: string) => ({ code: 'warning', status: 'warning', text });

/**
 * The platform's cart routes. They answer with the whole order form, which doesn't show the buyer's
 * profile.
 */
export function orderForm(state: State): Hono {
  /**
   * Finds the cart, applies the change and returns the order form, unless the change returns its
   * own response.
   */
  const change =
    <Body>(work: (cart: Cart, body: Body) => string | void) =>
    async (c: Context) => {
      // The handler's context type doesn't know the path, so the id's presence is asserted. A
      // route that uses `change` must have `:id` in its path.
      const cart = state.carts.find(c.req.param('id')!);
      if (!cart) return c.json(notFound, 404);
      // Messages belong to one change. They are cleared before the work, so the answer doesn't
      // repeat warnings from an earlier request.
      cart.messages = [];
      // The callback must be synchronous, because a returned promise would count as a refusal. It
      // must also refuse before it changes the cart, since nothing is rolled back.
      const refusal = work(cart, await c.req.json<Body>());
      if (refusal) return c.json({ error: { code: 'CHK0001', message: refusal } }, 400);
      cart.changedAt = new Date().toISOString();
      return c.json(orderFormOf(cart, state));
    };

  /** Limits a quantity to the stock and adds a message when it does. */
  function inStock(cart: Cart, sku: string, quantity: number): number {
    const product = state.catalogue.bySku(sku);
    // A SKU that the catalogue doesn't know gets the asked quantity as its stock, so the next line
    // returns it unchanged. Past that line, `product` is set.
    const stock = product ? offerOf(product).AvailableQuantity : quantity;
    if (quantity <= stock) return quantity;
    const what = stock ? `só tem ${stock} unidades em estoque` : 'não está mais disponível';
    cart.messages.push(warning(`O item ${product!.productName} ${what}`));
    // With 3 in stock, asking for 5 gives 3. With none in stock it gives 1, so the line stays in
    // the cart next to its warning instead of being removed as a zero quantity.
    return stock || 1;
  }

  function add(cart: Cart, { id, quantity, seller, price, attachments = [] }: PostedItem): void {
    const sku = String(id);
    if (quantity < 1) return;
    if (sku !== WARRANTY_SKU && !state.catalogue.bySku(sku)) {
      cart.messages.push(warning('Um item não foi encontrado no catálogo'));
      return;
    }
    // Lines with the same SKU merge, and the existing line keeps its seller and attachments. Each
    // warranty stays a line of its own, with its own price and attachments.
    const same = cart.lines.find((line) => line.sku === sku && sku !== WARRANTY_SKU);
    // The limit applies to the sum: 2 in the cart plus 2 more, with 3 in stock, gives 3.
    if (same) same.quantity = inStock(cart, sku, same.quantity + quantity);
    else {
      // A posted price counts only for the warranty SKU. Other lines get no manual price.
      cart.lines.push({
        uniqueId: newId().toUpperCase(),
        sku,
        seller,
        quantity: inStock(cart, sku, quantity),
        manualPrice: sku === WARRANTY_SKU ? price : undefined,
        attachments,
      });
    }
  }

  const base = '/api/checkout/pub/orderForm';
  return new Hono()
    .post(base, (c) => c.json(orderFormOf(state.carts.create(), state)))
    .get(`${base}/:id`, (c) => {
      const cart = state.carts.find(c.req.param('id'));
      return cart ? c.json(orderFormOf(cart, state)) : c.json(notFound, 404);
    })
    .post(
      `${base}/:id/items`,
      change<{ orderItems: PostedItem[] }>((cart, { orderItems }) => {
        for (const item of orderItems) add(cart, item);
      }),
    )
    .post(
      `${base}/:id/items/update`,
      change<{ orderItems: { index: number; quantity: number }[] }>((cart, { orderItems }) => {
        // Posted indexes refer to the order form's items, which can go beyond the cart's own
        // lines.
        const { items } = orderFormOf(cart, state);
        // All indexes are checked before the first change, so a refusal leaves the lines as they
        // were.
        if (orderItems.some(({ index }) => !items[index])) return 'Item inexistente no carrinho';
        // Lines set to 0 stay in place until the loop ends, so the posted indexes keep pointing to
        // the right lines.
        for (const { index, quantity } of orderItems) {
          const line = cart.lines[index];
          // Zero skips the stock check, which could turn it into 1, and the filter below then
          // removes the line.
          if (line) line.quantity = quantity && inStock(cart, line.sku, quantity);
          else if (quantity === 0) cart.isGiftRefused = true;
        }
        // This shifts the indexes of all later lines.
        cart.lines = cart.lines.filter(({ quantity }) => quantity > 0);
      }),
    )
    .post(`${base}/:id/attachments/clientProfileData`, async (c) => {
      // This route doesn't use the wrapper, so it leaves the messages and `changedAt` alone.
      const cart = state.carts.find(c.req.param('id'));
      if (!cart) return c.json(notFound, 404);
      cart.profile = await c.req.json();
      return c.body(null, 204);
    })
    .post(
      `${base}/:id/attachments/marketingData`,
      change<Cart['marketingData']>((cart, marketingData) => {
        // The text 'null' counts as no coupon.
        const code = marketingData.coupon === 'null' ? null : marketingData.coupon;
        const coupon = createCoupons().find(({ name }) => name === code?.toUpperCase());
        // The coupon must be on the cart before the order form is computed below, since that
        // result shows whether it gave a benefit. An unknown code is stored as null.
        cart.marketingData = { ...marketingData, coupon: coupon?.name ?? null };
        if (!code) return;
        const { rateAndBenefitsIdentifiers } = orderFormOf(cart, state).ratesAndBenefitsData;
        // For an unknown code, `coupon?.name` is undefined and equals a missing parameter, so the
        // message below also tests `coupon`.
        const isUseful = rateAndBenefitsIdentifiers.some(
          ({ matchedParameters }) => matchedParameters['couponCode@Marketing'] === coupon?.name,
        );
        // The app treats a message that contains the code as a refusal.
        cart.messages.push(
          warning(
            isUseful && coupon
              ? 'Desconto do cupom aplicado'
              : `O cupom ${code} ${coupon ? 'não vale para estes itens' : 'é inválido'}`,
          ),
        );
      }),
    )
    .post(
      `${base}/:id/attachments/shippingData`,
      change<Delivery>((cart, { address, logisticsInfo = [] }) => {
        // The address is replaced, not merged. Without one in the body, the cart keeps the address
        // it has.
        if (address) cart.address = { ...address, addressId: address.addressId || newId() };
        // A postal code alone is a quote request, and clears a delivery chosen for another one.
        cart.lines.forEach((line, itemIndex) => {
          // Entries are matched by `itemIndex`, so they can come in any order.
          const chosen = logisticsInfo.find((entry) => entry.itemIndex === itemIndex);
          line.delivery = chosen?.selectedSla
            ? {
                selectedSla: chosen.selectedSla,
                selectedDeliveryChannel: chosen.selectedDeliveryChannel ?? 'delivery',
                addressId: chosen.addressId ?? cart.address?.addressId ?? '',
              }
            : undefined;
        });
      }),
    )
    .post(
      `${base}/:id/attachments/paymentData`,
      change<Pick<Cart, 'payments' | 'giftCards'>>((cart, { payments, giftCards = [] }) => {
        // Card data goes to the gateway and is never returned.
        cart.payments = payments.map(({ fields, ...payment }) => payment);
        // Both lists are replaced, so leaving out `giftCards` removes the ones on the cart.
        cart.giftCards = giftCards;
      }),
    );
}

/**
 * The handlers read this constant only when a request comes in, after the module has loaded, so it
 * can stand below them.
 */
const notFound = { error: { code: 'ORD0003', message: 'Carrinho não encontrado' } };
