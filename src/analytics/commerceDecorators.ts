import { analyticsItem, contentOf, CURRENCY, reais, type CommerceItem } from './commerceItems';
import { orderToPlace, type Order } from './orderToPlace';
import { appEvents } from './vendors/appEvents';
import { commerceEvents } from './vendors/commerceEvents';

// Each decorator returns an operation with the same signature that logs events after it succeeds.

type Operation = (...args: any[]) => Promise<unknown>;

interface OrderForm {
  value?: number;
  items: CommerceItem[];
  totalizers: { id: string; value: number }[];
}

interface HttpResponse<Body> {
  data: Body;
}

/** A failed event must not affect the caller. */
function ignoreFailure(sending: Promise<void>): void {
  sending.catch(() => undefined);
}

const log = (event: string, parameters: Record<string, unknown>) =>
  ignoreFailure(commerceEvents.log(event, parameters));

/**
 * Calls `report` with the operation's result. When the result lacks what an event needs, `report`
 * throws: the event is skipped and the caller still gets the result.
 */
function withReport<Reported extends Operation, Result>(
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

/** Uses the decorated verb for URLs that contain `part`, and the plain one for all others. */
function forUrlsWith<Verb extends Operation>(part: string, plain: Verb, decorated: Verb): Verb {
  const choose = (...args: unknown[]) => {
    const [url] = args;
    return typeof url === 'string' && url.includes(part) ? decorated(...args) : plain(...args);
  };
  return choose as Verb;
}

type ViewedProduct = { productId: string; items: CommerceItem[] };

export const viewedContent = <Get extends Operation>(get: Get): Get =>
  forUrlsWith(
    'yourviews?productIds',
    get,
    withReport(get, ({ data }: HttpResponse<ViewedProduct[]>) => {
      const [product] = data;
      if (!product || data.length > 1) return;
      const content = contentOf(product.items, product.productId);
      ignoreFailure(appEvents.viewedContent(content));
      log('view_item', {
        currency: CURRENCY,
        value: content.valueToSum,
        items: product.items.map(analyticsItem),
      });
    }),
  );

export const searched = <Get extends Operation>(get: Get): Get =>
  forUrlsWith(
    'search?ft=',
    get,
    withReport(get, ({ data }: HttpResponse<unknown[]>, url: string) => {
      const searchString = url.slice(url.lastIndexOf('=') + 1);
      const success = data.length ? 1 : 0;
      ignoreFailure(appEvents.searched({ contentType: 'product', searchString, success }));
      log('search', { search_term: searchString });
    }),
  );

export const beginCheckout = <Post extends Operation>(post: Post): Post =>
  forUrlsWith(
    'attachments/clientProfileData',
    post,
    withReport(post, ({ data }: HttpResponse<OrderForm>) =>
      log('begin_checkout', {
        currency: CURRENCY,
        value: reais(data.value),
        items: data.items.map(analyticsItem),
      }),
    ),
  );

type PaymentData = { payments: [{ paymentSystem: string | number; value: number }] };

export const paymentInfo = <Post extends Operation>(post: Post): Post =>
  forUrlsWith(
    'attachments/paymentData',
    post,
    withReport(post, ({ data }: HttpResponse<OrderForm>, _url: string, { payments }: PaymentData) =>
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
  forUrlsWith(
    'attachments/shippingData',
    post,
    withReport(post, ({ data }: HttpResponse<OrderForm>, _url: string, body: ShippingData) =>
      log('add_shipping_info', {
        currency: CURRENCY,
        shipping_tier: body.logisticsInfo?.[0]?.selectedSla || '',
        value: reais(data.totalizers.find(({ id }) => id === 'Shipping')!.value),
        items: data.items.map(analyticsItem),
      }),
    ),
  );

const ORDERS = 'api/checkout/pub/orders';

/** The only decorator that changes its request: it drops the fields that the platform rejects. */
export const filterCart = <Put extends Operation>(put: Put): Put =>
  forUrlsWith(ORDERS, put, ((url: string, order: Order) => put(url, orderToPlace(order))) as Put);

type PlacedOrder = { transactionData?: { merchantTransactions?: { transactionId?: string }[] } };

/**
 * Never fires, and neither do `filterCart` and `searched`: the app requests no URL that they look for.
 * They were ordered, so ask the owner before removing them. Purchases are reported by
 * contexts/Payment/reportPurchase.ts.
 */
export const purchased = <Put extends Operation>(put: Put): Put =>
  forUrlsWith(
    ORDERS,
    put,
    withReport(
      put,
      ({ data }: HttpResponse<PlacedOrder>, _url: string, { items, totalizers }: Order) => {
        const products = reais(totalizers[0]?.value);
        const shipping = reais(totalizers[1]?.value);
        const content = JSON.stringify(
          items.map(({ ean, id, quantity }) => ({ ean, id, quantity })),
        );
        ignoreFailure(
          appEvents.purchased(products + shipping, CURRENCY, {
            contentType: 'product',
            numItems: items.length,
            content,
          }),
        );
        const transaction = data.transactionData?.merchantTransactions?.[0];
        ignoreFailure(googlePurchased(products, shipping, items, transaction?.transactionId || ''));
      },
    ),
  );

type AddedProduct = { items?: [{ itemId?: string }] };

/** Wraps an operation that takes the products to add and returns the new cart. */
export const addedToCart = <Add extends Operation>(add: Add): Add =>
  withReport(add, ({ items }: OrderForm, products?: AddedProduct[]) => {
    // The first product is the one that the shopper chose; those after it complete a kit.
    const content = contentOf(items, products?.[0]?.items?.[0]?.itemId);
    ignoreFailure(appEvents.addedToCart(content));
    log('add_to_cart', {
      currency: CURRENCY,
      value: content.valueToSum,
      items: items.map(analyticsItem),
    });
  });

/** Wraps an operation that returns the cart on screen. */
export const viewCart = <View extends Operation>(view: View): View =>
  withReport(view, ({ value, items }: OrderForm) => {
    if (value === undefined || value === null) return;
    log('view_cart', { currency: CURRENCY, value: reais(value), items: items.map(analyticsItem) });
  });

/** Wraps an operation that returns the shared product. */
export const shareEvent = <Share extends Operation>(share: Share): Share =>
  withReport(share, ({ productId }: { productId: string }) =>
    log('share', { method: 'email', content_type: 'product', item_id: productId }),
  );

/** Wraps an operation that takes the wishlist entry to add. */
export const addInWishListLog = <Add extends Operation>(add: Add): Add =>
  withReport(add, (_result, entry: { id: string; data: string }) =>
    log('add_to_wishlist', {
      currency: CURRENCY,
      value: 0,
      items: [{ item_id: entry.id, item_name: entry.data, quantity: 1 }],
    }),
  );

/** Logs the purchase event; `value` and `shipping` are in reais. May reject. */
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
