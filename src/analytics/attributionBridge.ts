import { callVendor } from './callVendor';
import { sessionStorage } from './sessionStorage';
import { attribution } from './vendors/attribution';
import { buildSettings } from '@/config/environmentConstants';
import { clock } from '@/utils/clock';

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
} = buildSettings;

type Parameters = Record<string, string | number | undefined>;

const ID_DELAY_MS = 2000;

/** Leaves out the parameters without a value. */
const callbackParameters = (params: Parameters) =>
  Object.entries(params)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]): [string, string] => [name, String(value)]);

export function start(): void {
  const appToken = buildSettings.ATTRIBUTION_APP_TOKEN;
  void callVendor(() => attribution.start({ appToken, environment: 'production' }));
  // The service assigns the device's id some time after the start.
  clock.after(ID_DELAY_MS, () => getId((id) => sessionStorage.setItem('ADJUST_ID', id)));
}

export function close(): void {
  void callVendor(() => attribution.close());
}

function getId(callback: (id: string) => void): void {
  void callVendor(() => attribution.getId(callback));
}

export function trackEvent(token: string, params: Parameters = {}): void {
  void callVendor(() =>
    attribution.trackEvent({ token, callbackParameters: callbackParameters(params) }),
  );
}

/** A purchase, `amount` in reais. The same `deduplicationId` counts once. */
export function trackRevenue(
  amount: number,
  currency = 'BRL',
  deduplicationId?: string,
  params: Parameters = {},
): void {
  void callVendor(() =>
    attribution.trackEvent({
      token: buildSettings.EVENT_PURCHASE,
      callbackParameters: callbackParameters(params),
      revenue: { amount, currency },
      deduplicationId,
    }),
  );
}
