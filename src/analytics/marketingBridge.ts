/*
 * Connects the app's customers, carts and in-app messages to the marketing SDK. The exported
 * functions, apart from the synchronous createNewProductInsider, run inside logFailureOf, which
 * limits the wait, logs a failure under a tag and resolves to null. Work on a customer first
 * fetches the SDK's current user, and cart and purchase events carry products built by
 * createNewProductInsider. Messages come the other way: initInsider registers a callback that ends
 * in the navigate function it was given.
 */
import {
  CALLBACK,
  marketingAutomation,
  type MarketingProduct,
  type MarketingUser,
} from './vendors/marketingAutomation';
import { buildSettings } from '@/config/environmentConstants';
import type { navigate as appNavigate } from '@/navigation/navigationRef';
import { getCollectionById } from '@/services/catalogue/collections';
import { sendLog } from '@/services/admin/sendLog';
import { sameCustomer } from '@/services/session/currentCustomer';
import { parseDateOnly } from '@/utils/formatters';
import { withTimeout } from '@/utils/time';

const PARTNER_NAME = 'darave';
const APP_GROUP_ID = buildSettings.APP_PACKAGE;
const LANGUAGE = 'PT';
const LOCALE = 'pt_BR';
const CURRENCY = 'BRL';

/**
 * Only the type is imported; the function itself is passed to initInsider by the caller.
 */
type Navigate = typeof appNavigate;

/** What the bridge reads of a customer record. */
export interface MarketingCustomer {
  email?: string | null;
  /**
   * Takes precedence over id; an empty text counts as missing and falls back to it.
   */
  userId?: string | null;
  id?: string | null;
  phone?: string | null;
  firstName?: string | null;
  lastName?: string | null;
  birthDate?: string | null;
  /**
   * Anything but true, so also null or a missing value, is sent as no consent.
   */
  isLGPDOptIn?: boolean | null;
}

/** What the bridge reads of a cart line; prices in cents. */
export interface MarketingItem {
  productId?: string;
  name?: string;
  /**
   * Read in key order, where integer-like keys ascend: { '2': 'Celulares', '1': 'Eletrônicos' }
   * gives Eletrônicos, then Celulares.
   */
  productCategories?: Record<string, string> | null;
  /** A catalogue record has these instead: paths such as "/Notebooks/Gamer/", the deepest first. */
  categories?: string[];
  imageUrl?: string;
  priceDefinition?: { total?: number } | null;
}

/** Logins and logouts wait for the SDK, which may never answer. */
const TIMEOUT_MS = 5000;

/** Never rejects: a failure goes to the remote error log. */
async function logFailureOf<Result>(
  tag: string,
  work: () => Promise<Result>,
): Promise<Result | null> {
  try {
    // The await has to stay: returning the bare promise would let its rejection pass by the catch.
    // The work gets no signal to stop, so an SDK call that outlasts the limit may still finish
    // after the caller has received null.
    return await withTimeout(work(), TIMEOUT_MS);
  } catch (error) {
    sendLog(error, tag);
    return null;
  }
}

export const initInsider = (navigate: Navigate) =>
  logFailureOf('insider_init', async () => {
    // The callback can fire long after init has resolved, outside this function's error handling.
    // handleInsiderNavigation therefore has a logFailureOf of its own, and its promise can be left
    // without an await.
    await marketingAutomation.init(PARTNER_NAME, APP_GROUP_ID, (type, record) => {
      if (type === CALLBACK.inAppButtonClick || type === CALLBACK.tempStoreCustomAction) {
        handleInsiderNavigation(record?.data, navigate);
      }
    });
    // These steps run one after another under the same time limit as init; a rejection ends the
    // sequence and is logged once, under insider_init.
    await marketingAutomation.showPushesInForeground(true);
    await marketingAutomation.registerWithQuietPermission(false);
    await marketingAutomation.collect('advertisingId', false);
    await marketingAutomation.collect('ipAddress', false);
    await marketingAutomation.collect('location', false);
    await marketingAutomation.collect('carrier', false);
  });

export const getCurrentUserInsider = () =>
  logFailureOf('insider_get_user', () => marketingAutomation.getCurrentUser());

/**
 * Turns the null of a failed or empty lookup back into an exception, so that the calling function
 * stops and logs under its own tag. A lookup that rejects is thus logged twice: as
 * insider_get_user and by the caller.
 */
async function currentUser(): Promise<MarketingUser> {
  const user = await getCurrentUserInsider();
  if (!user) throw new Error('Failed to get current user');
  return user;
}

export const loginUserInsider = (customer: MarketingCustomer) =>
  logFailureOf('insider_login_user', async () => {
    const { email, phone } = customer;
    const userId = customer.userId || customer.id;
    // Checked before the SDK is asked for its user, so an incomplete record costs no SDK call.
    if (!email || !userId) throw new Error('Email and userId are required for login');
    const user = await currentUser();
    // Spreading an empty or missing phone adds nothing, so the field is left out instead of being
    // sent empty.
    await user.login({ email, userId, ...(phone && { phone }) });
  });

export const setUserInfosInsider = (customer: MarketingCustomer) =>
  logFailureOf('insider_set_user_info', async () => {
    const user = await currentUser();
    const { phone, firstName, lastName, birthDate } = customer;
    const optIn = customer.isLGPDOptIn ?? false;
    // A date that cannot be parsed, such as 2001-02-31, gives no birthday, and the attribute is
    // left out below.
    const birthday = parseDateOnly(birthDate);
    await user.setAttributes({
      name: firstName ?? '',
      surname: lastName ?? '',
      emailOptIn: optIn,
      smsOptIn: optIn,
      pushOptIn: optIn,
      whatsAppOptIn: optIn,
      locationOptIn: false,
      language: LANGUAGE,
      locale: LOCALE,
      ...(phone && { phone }),
      ...(birthday && { birthday }),
    });
  });

async function loginAndSetUser(customer: MarketingCustomer): Promise<void> {
  // Returns quietly where loginUserInsider would log an error, so a record without an email or id
  // leaves no trace.
  if (!customer.email || !(customer.userId || customer.id)) return;
  // Must be taken before the first await: it remembers who is signed in now, and the function it
  // returns compares against that later.
  const isSameCustomer = sameCustomer();
  await loginUserInsider(customer);
  // The SDK's user may be the next customer by now.
  if (isSameCustomer()) await setUserInfosInsider(customer);
}

/**
 * One limit covers login and attributes together, on top of the limit that each step has by
 * itself.
 */
export const loginAndSetUserInsider = (customer: MarketingCustomer) =>
  logFailureOf('insider_login_and_set_user', () => loginAndSetUser(customer));

/**
 * Does the same work as loginAndSetUserInsider; only the log tag tells the two apart.
 */
export const updateUserInsider = (customer: MarketingCustomer) =>
  logFailureOf('insider_update_user', () => loginAndSetUser(customer));

export const logoutUserInsider = () =>
  logFailureOf('insider_logout_user', async () => (await currentUser()).logout());

/**
 * Synchronous, so it logs by itself. Callers may read null as "already logged" and simply skip the
 * product.
 */
export function createNewProductInsider(item?: MarketingItem | null): MarketingProduct | null {
  if (!item?.productId || !item.name) {
    sendLog(new Error('ProductId and name are required'), 'insider_create_product');
    return null;
  }
  const categories = Object.values(item.productCategories ?? {});
  // Without productCategories the first path is split: "/Notebooks/Gamer/" gives two names and two
  // empty texts, which the filter removes. A missing price counts as 0, and 990 cents become 9.9.
  return {
    id: item.productId,
    name: item.name,
    taxonomy: categories.length
      ? categories
      : (item.categories?.[0]?.split('/').filter(Boolean) ?? []),
    imageUrl: item.imageUrl ?? '',
    price: (item.priceDefinition?.total ?? 0) / 100,
    currency: CURRENCY,
  };
}

export const productAddCartInsider = (product?: MarketingProduct | null) =>
  logFailureOf('insider_add_cart', async () => {
    // A null product is no error here, because createNewProductInsider logged the reason when it
    // returned null.
    if (product) await marketingAutomation.itemAddedToCart(product);
  });

export const productRemoveCartInsider = (productId?: string) =>
  logFailureOf('insider_remove_cart', async () => {
    if (!productId) throw new Error('ProductId is required');
    await marketingAutomation.itemRemovedFromCart(productId);
  });

export const productPurchasedInsider = (orderFormId?: string, items?: MarketingItem[]) =>
  logFailureOf('insider_product_purchased', async () => {
    if (!orderFormId || !items?.length) {
      throw new Error('OrderFormId and orderItems are required');
    }
    if (!items[0]) throw new Error('First order item is required');
    // Only the first line of the order is reported, whatever the number of items.
    const product = createNewProductInsider(items[0]);
    if (product) await marketingAutomation.itemPurchased(orderFormId, product);
  });

export const visitCartPageInsider = (cart?: { items?: MarketingItem[] } | null) =>
  logFailureOf('insider_visit_cart', async () => {
    // Lines without an id or a name drop out, each with its own log record; the rest are still
    // reported.
    const products = cart?.items?.map(createNewProductInsider).filter((product) => !!product);
    if (products?.length) await marketingAutomation.visitCartPage(products);
  });

export const startInsiderGeofence = () =>
  logFailureOf('insider_geofence', () => marketingAutomation.startTrackingGeofence());

// A message's link is untrusted input: only a string or a number counts as an id.
const idIn = (data: object, name: string): string | number | undefined => {
  const id = (data as Record<string, unknown>)[name];
  return typeof id === 'string' || typeof id === 'number' ? id : undefined;
};

/** Follows the link of an in-app message to its product or, failing that, its collection. */
const handleInsiderNavigation = (data: unknown, navigate?: Navigate) =>
  logFailureOf('insider_navigation', async () => {
    // A message without data is normal and ends here without a log record.
    if (!data || typeof data !== 'object' || !navigate) return;
    const productId = idIn(data, 'productId');
    const id = idIn(data, 'collectionId');
    const source = 'insider_template';
    // An id of 0 or an empty text counts as absent, so such a productId lets the collection have
    // its turn.
    if (productId) {
      const params = { productId, source };
      navigate('homepage', { screen: 'home', params: { screen: 'ProductDetailsPage', params } });
    } else if (id) {
      // The inner wrapper gives a failed lookup its own tag and turns it into null, which the
      // check below treats like a collection without an Id: no navigation.
      const collection = await logFailureOf('insider_collection_validation', () =>
        getCollectionById(String(id)),
      );
      if (!collection?.Id) return;
      navigate('homepage', {
        screen: 'home',
        params: { screen: 'CollectionsProducts', params: { id, source } },
      });
    }
  });
