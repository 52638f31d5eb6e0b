import { analyticsItem, contentOf, CURRENCY, reais, type CommerceItem } from './commerceItems';
import { orderToPlace, type Order } from './orderToPlace';
import { appEvents } from './vendors/appEvents';
import { commerceEvents } from './vendors/commerceEvents';

// Each decorator gives back the same operation, which also logs events once it has succeeded.

type Operation = (...args: any[]) => Promise<unknown>;

interface OrderForm {
  value?: number;
  items: CommerceItem[];
  totalizers: { id: string; value: number }[];
}

interface Answer<Body> {
  data: Body;
}

/** Events are sent and forgotten: their failure is nobody's business in the shop. */
function forget(sending: Promise<void>): void {
  sending.catch(() => undefined);
}

const log = (event: string, parameters: Record<string, unknown>) =>
  forget(commerceEvents.log(event, parameters));

/**
 * Shows `report` what the operation answered. An answer that lacks what an event needs makes
 * `report` throw: then there is no event, and the caller still has his answer.
 */
function reporting<Reported extends Operation, Result>(
  operation: Reported,
  report: (result: Result, ...args: any[]) => void,
): Reported {
  const operate = async (...args: unknown[]) => {
    const result = await operation(...args);
    try {
      report(result as Result, ...args);
    } catch {}
    return result;
  };
  return operate as Reported;
}

/** The decorated verb for the addresses that hold `part`, the plain one for all others. */
function where<Verb extends Operation>(part: string, plain: Verb, decorated: Verb): Verb {
  const choose = (...args: unknown[]) => {
    const [url] = args;
    return typeof url === 'string' && url.includes(part) ? decorated(...args) : plain(...args);
  };
  return choose as Verb;
}

type ViewedProduct = { productId: string; items: CommerceItem[] };

export const viewedContent = <Get extends Operation>(get: Get): Get =>
  where(
    'yourviews?productIds',
    get,
    reporting(get, ({ data }: Answer<ViewedProduct[]>) => {
      const [product] = data;
      if (!product || data.length > 1) return;
      const content = contentOf(product.items, product.productId);
      forget(appEvents.viewedContent(content));
      log('view_item', {
        currency: CURRENCY,
        value: content.valueToSum,
        items: product.items.map(analyticsItem),
      });
    }),
  );

export const searched = <Get extends Operation>(get: Get): Get =>
  where(
    'search?ft=',
    get,
    reporting(get, ({ data }: Answer<unknown[]>, url: string) => {
      const searchString = url.slice(url.lastIndexOf('=') + 1);
      const success = data.length ? 1 : 0;
      forget(appEvents.searched({ contentType: 'product', searchString, success }));
      log('search', { search_term: searchString });
    }),
  );

export const beginCheckout = <Post extends Operation>(post: Post): Post =>
  where(
    'attachments/clientProfileData',
    post,
    reporting(post, ({ data }: Answer<OrderForm>) =>
      log('begin_checkout', {
        currency: CURRENCY,
        value: reais(data.value),
        items: data.items.map(analyticsItem),
      }),
    ),
  );

type PaymentData = { payments: [{ paymentSystem: string | number; value: number }] };

export const paymentInfo = <Post extends Operation>(post: Post): Post =>
  where(
    'attachments/paymentData',
    post,
    reporting(post, ({ data }: Answer<OrderForm>, _url: string, { payments }: PaymentData) =>
      log('add_payment_info', {
        currency: CURRENCY,
        payment_type: String(payments[0].paymentSystem),
        value: reais(payments[0].value),
        items: data.items.map(analyticsItem),
      }),
    ),
  );

type ShippingData = { logisticsInfo?: { selectedSla?: string }[] };

export const shippingInfo = <Post extends Operation>(post: Post): Post =>
  where(
    'attachments/shippingData',
    post,
    reporting(post, ({ data }: Answer<OrderForm>, _url: string, body: ShippingData) =>
      log('add_shipping_info', {
        currency: CURRENCY,
        shipping_tier: body.logisticsInfo?.[0]?.selectedSla || '',
        value: reais(data.totalizers.find(({ id }) => id === 'Shipping')!.value),
        items: data.items.map(analyticsItem),
      }),
    ),
  );

const ORDERS = 'api/checkout/pub/orders';

/** The one that changes its call: an order goes out with only the fields that are taken. */
export const filterCart = <Put extends Operation>(put: Put): Put =>
  where(ORDERS, put, ((url: string, order: Order) => put(url, orderToPlace(order))) as Put);

type PlacedOrder = { transactionData?: { merchantTransactions?: { transactionId?: string }[] } };

export const purchased = <Put extends Operation>(put: Put): Put =>
  where(
    ORDERS,
    put,
    reporting(put, ({ data }: Answer<PlacedOrder>, _url: string, { items, totalizers }: Order) => {
      const products = reais(totalizers[0]?.value);
      const shipping = reais(totalizers[1]?.value);
      const content = JSON.stringify(items.map(({ ean, id, quantity }) => ({ ean, id, quantity })));
      forget(
        appEvents.purchased(products + shipping, CURRENCY, {
          contentType: 'product',
          numItems: items.length,
          content,
        }),
      );
      const transaction = data.transactionData?.merchantTransactions?.[0];
      forget(googlePurchased(products, shipping, items, transaction?.transactionId || ''));
    }),
  );

type AddedProduct = { items?: [{ itemId?: string; id?: string }] };

/** Around an operation that takes the products to add and gives the new cart. */
export const addedToCart = <Add extends Operation>(add: Add): Add =>
  reporting(add, ({ items }: OrderForm, products?: AddedProduct[]) => {
    // The first product is the one that the shopper chose; those after it complete a kit.
    const sku = products?.[0]?.items?.[0];
    const content = contentOf(items, sku?.itemId || sku?.id);
    forget(appEvents.addedToCart(content));
    log('add_to_cart', {
      currency: CURRENCY,
      value: content.valueToSum,
      items: items.map(analyticsItem),
    });
  });

/** Around an operation that gives the cart on display. */
export const viewCart = <View extends Operation>(view: View): View =>
  reporting(view, ({ value, items }: OrderForm) => {
    if (value === undefined || value === null) return;
    log('view_cart', { currency: CURRENCY, value: reais(value), items: items.map(analyticsItem) });
  });

/** Around an operation that gives the product whose share sheet was open. */
export const shareEvent = <Share extends Operation>(share: Share): Share =>
  reporting(share, ({ productId }: { productId: string }) =>
    log('share', { method: 'email', content_type: 'product', item_id: productId }),
  );

/** Around an operation that takes the wishlist entry to add. */
export const addInWishListLog = <Add extends Operation>(add: Add): Add =>
  reporting(add, (_result, entry: { id: string; data: string }) =>
    log('add_to_wishlist', {
      currency: CURRENCY,
      value: 0,
      items: [{ item_id: entry.id, item_name: entry.data, quantity: 1 }],
    }),
  );

/** The purchase event by itself; `value` and `shipping` in reais. It may fail. */
export async function googlePurchased(
  value: number,
  shipping: number,
  items: CommerceItem[],
  transactionId: string,
): Promise<void> {
  await commerceEvents.log('purchase', {
    currency: CURRENCY,
    value,
    shipping,
    transaction_id: transactionId,
    items: items.map(analyticsItem),
  });
}
