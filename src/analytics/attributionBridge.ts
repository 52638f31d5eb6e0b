import { sessionStorage } from './sessionStorage';
import { attribution } from './vendors/attribution';
import { buildSettings } from '@/config/environmentConstants';

export const {
  EVENT_LOGIN,
  EVENT_REGISTRATION,
  EVENT_VIEW_PRODUCT,
  EVENT_VIEW_CATEGORY,
  EVENT_VIEW_SUBCATEGORY,
  EVENT_SEARCH_PRODUCT,
  EVENT_ADD_TO_WHISHLIST,
  EVENT_ADD_TO_CART,
  EVENT_PAYMENT_METHOD,
  EVENT_SALE_CHECKOUT,
  EVENT_CLICK_CHAT,
  EVENT_CLICK_CALL_SERVICE,
  EVENT_PURCHASE,
} = buildSettings;

type Parameters = Record<string, string | number | undefined>;

const ID_DELAY_MS = 2000;

const callbackParameters = (params: Parameters) =>
  Object.entries(params).map(([name, value]): [string, string] => [name, String(value)]);

export function start(): void {
  attribution.start({ appToken: buildSettings.ATTRIBUTION_APP_TOKEN, environment: 'production' });
  // The service knows the device only some time after its start.
  setTimeout(() => getId((id) => sessionStorage.setItem('ADJUST_ID', id)), ID_DELAY_MS);
}

export function close(): void {
  attribution.close();
}

export function getId(callback: (id: string) => void): void {
  attribution.getId(callback);
}

export function trackEvent(token: string, params: Parameters = {}): void {
  attribution.trackEvent({ token, callbackParameters: callbackParameters(params) });
}

/** A purchase, `amount` in reais. The same `deduplicationId` counts once. */
export function trackRevenue(
  amount: number,
  currency = 'BRL',
  deduplicationId?: string,
  params: Parameters = {},
): void {
  try {
    attribution.trackEvent({
      token: EVENT_PURCHASE,
      callbackParameters: callbackParameters(params),
      revenue: { amount, currency },
      deduplicationId,
    });
  } catch {
    // An order that has been placed must not look failed.
  }
}
