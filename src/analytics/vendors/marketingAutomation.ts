/*
 * Writes marketing calls to the shared call record. A small factory builds nearly every method
 * from a name, so the methods differ only in the name they record. `getCurrentUser` is the
 * exception: it hands out one shared user object, whose own methods record under a `user.` prefix.
 * The callback given to `init` is recorded like any other argument and is not invoked here.
 */
import { recordCall } from './calls';

/** The SDK's callback types, with its numbering. */
export const CALLBACK = {
  notificationOpen: 0,
  inAppButtonClick: 1,
  tempStorePurchase: 2,
  tempStoreAddedToCart: 3,
  tempStoreCustomAction: 4,
  inAppSeen: 5,
  sessionStarted: 6,
};

/**
 * `type` is a plain number to be compared with the values of `CALLBACK`. `data` is unknown and may
 * be absent, so a handler must check its shape before reading it.
 */
export type Callback = (type: number, record: { data?: unknown }) => void;

export interface MarketingProduct {
  id: string;
  name: string;
  taxonomy: string[];
  imageUrl: string;
  /** In `currency`, not in cents. */
  price: number;
  currency: string;
}

interface MarketingAttributes {
  name: string;
  surname: string;
  emailOptIn: boolean;
  smsOptIn: boolean;
  pushOptIn: boolean;
  whatsAppOptIn: boolean;
  locationOptIn: boolean;
  language: string;
  locale: string;
  phone?: string;
  birthday?: Date;
}

export interface MarketingUser {
  login(identifiers: { email: string; userId: string; phone?: string }): Promise<void>;
  logout(): Promise<void>;
  /** Sets the attributes in the order of the object's keys. */
  setAttributes(attributes: MarketingAttributes): Promise<void>;
}

/** The marketing SDK: campaigns and in-app messages. Not connected yet. */
export interface MarketingAutomation {
  init(partnerName: string, appGroupId: string, callback: Callback): Promise<void>;
  showPushesInForeground(show: boolean): Promise<void>;
  registerWithQuietPermission(quiet: boolean): Promise<void>;
  collect(what: 'advertisingId' | 'ipAddress' | 'location' | 'carrier', on: boolean): Promise<void>;
  getCurrentUser(): Promise<MarketingUser | null>;
  itemAddedToCart(product: MarketingProduct): Promise<void>;
  itemRemovedFromCart(productId: string): Promise<void>;
  itemPurchased(saleId: string, product: MarketingProduct): Promise<void>;
  visitCartPage(products: MarketingProduct[]): Promise<void>;
  startTrackingGeofence(): Promise<void>;
}

/**
 * Builds a method that records under the given name: `call('user.login')` makes entries named
 * `marketingAutomation.user.login`. The names are plain strings that the compiler does not compare
 * with the keys below, so change both together.
 */
const call =
  (name: string) =>
  async (...args: unknown[]) =>
    recordCall(`marketingAutomation.${name}`, ...args);

const user: MarketingUser = {
  login: call('user.login'),
  logout: call('user.logout'),
  setAttributes: call('user.setAttributes'),
};

export const marketingAutomation: MarketingAutomation = {
  init: call('init'),
  showPushesInForeground: call('showPushesInForeground'),
  registerWithQuietPermission: call('registerWithQuietPermission'),
  collect: call('collect'),
  // Adds no entry to the record, unlike its neighbours. The type allows null, so callers must
  // handle a missing user although this one resolves to the same object each time.
  getCurrentUser: async () => user,
  itemAddedToCart: call('itemAddedToCart'),
  itemRemovedFromCart: call('itemRemovedFromCart'),
  itemPurchased: call('itemPurchased'),
  visitCartPage: call('visitCartPage'),
  startTrackingGeofence: call('startTrackingGeofence'),
};
