import { readFileSync } from 'node:fs';

/** What a setting must look like, and how to say so to whoever mistyped it. */
type Form = [pattern: RegExp, expected: string];

const address = String.raw`(https://[^\s/]+|\{origin\})(/[^\s]*)?`;
const url: Form = [
  new RegExp(`^${address}(?<!/)$`),
  'an address beginning with https:// and without "/" at its end',
];
const folderUrl: Form = [
  new RegExp(`^${address}(?<=/)$`),
  'an address beginning with https:// and ending in "/"',
];
const socket: Form = [
  /^(wss:\/\/[^\s/]+|\{socket\})(\/\S*)?(?<!\/)$/,
  'an address beginning with wss:// and without "/" at its end',
];
const text: Form = [/\S/, 'a text that is not empty'];
const letters = (length: number): Form => [new RegExp(`^\\S{${length}}$`), `${length} characters`];
const hex = (length: number): Form => [
  new RegExp(`^[0-9a-f]{${length}}$`, 'i'),
  `${length} hexadecimal digits`,
];
const optional = ([pattern, expected]: Form): Form => [
  new RegExp(`^$|${pattern.source}`, pattern.flags),
  `${expected}, or an empty text`,
];

const eventToken = letters(6);

const FORMS: Record<string, Form> = {
  PROXY_API: url,
  ADMIN_API: url,
  ADMIN_APP: url,
  VTEX_URL: folderUrl,
  VTEX_AUTH_URL: url,
  MERCHANT_NAME: [/^[A-Z0-9]+$/, 'the account name in capitals'],
  PONTIVA_API: url,
  PONTIVA_CHAT_WSS: socket,
  CHAT_API_BASE: url,
  CHAT_WSS_BASE: socket,
  RECAPTCHA_BASE: url,
  RECAPTCHA_SITE_KEY_ENV: letters(40),
  RECAPTCHA_ANDROID_KEY: letters(40),
  RECAPTCHA_IOS_KEY: letters(40),
  WINDOWS_AI_API_URL_ENV: url,
  OAUTH_URL: url,
  OAUTH_TOKEN_SECRET: [/^Basic [A-Za-z0-9+/=]+$/, '"Basic", a blank and Base64 text'],
  DITO_API: folderUrl,
  DITO_NOTIFICATION_API: folderUrl,
  AUTH_LOGIN: text,
  AUTH_PASSWORD: text,
  SMARTLOOK_PROJECT_KEY: hex(40),
  STREAMSHOP_ADS_BASE_URL: url,
  STREAMSHOP_API_KEY: text,
  STREAMSHOP_STORE_SLUG: text,
  USER_POOL_ID: [/^[a-z0-9-]+_[A-Za-z0-9]{9}$/, 'the region, "_" and 9 letters or digits'],
  USER_POOL_CLIENT_ID: [/^[a-z0-9]{25}$/, '25 small letters and digits'],
  USER_POOL_ENDPOINT: optional(folderUrl),
  VIACEP_URL: url,
  BRASILAPI_URL: url,
  POSTAL_CODE_SEARCH_URL: url,
  VIDEO_THUMBNAIL_BASE_URL: url,
  VIDEO_PLAYER_BASE_URL: url,
  CRM_SIGNATURE: hex(40),
  CRM_API_KEY: letters(43),
  CRASH_REPORT_DSN: optional([/^https:\/\/[0-9a-f]{32}@\S+$/, 'an https:// address with the key']),
  CHAT_SETTINGS_ID: hex(24),
  APP_PACKAGE: [/^[a-z][a-z0-9]*(\.[a-z][a-z0-9]*)+$/, 'a package name such as br.com.loja.app'],
  STORE_LISTING_URL: url,
  BUSINESS_SITE_URL: url,
  INSURER_SITE_URL: url,
  ATTRIBUTION_APP_TOKEN: letters(12),
  ABANDONED_CARTS_URL: url,
  ABANDONED_CARTS_RETAILER_ID: letters(10),
  ABANDONED_CARTS_PORTAL_TOKEN: hex(64),
  ANTI_FRAUD_BEHAVIOUR_KEY: letters(11),
  ANTI_FRAUD_DEVICE_KEY: [/^[a-z0-9]{20}$/, '20 small letters and digits'],
  EVENT_LOGIN: eventToken,
  EVENT_REGISTRATION: eventToken,
  EVENT_VIEW_PRODUCT: eventToken,
  EVENT_VIEW_CATEGORY: eventToken,
  EVENT_VIEW_SUBCATEGORY: eventToken,
  EVENT_SEARCH_PRODUCT: eventToken,
  EVENT_ADD_TO_WHISHLIST: eventToken,
  EVENT_ADD_TO_CART: eventToken,
  EVENT_PAYMENT_METHOD: eventToken,
  EVENT_SALE_CHECKOUT: eventToken,
  EVENT_CLICK_CHAT: eventToken,
  EVENT_CLICK_CALL_SERVICE: eventToken,
  EVENT_PURCHASE: eventToken,
};

/** One line for each setting that is missing, malformed or unknown. */
export function settingsFaults(settings: Record<string, unknown>): string[] {
  const faults = Object.entries(FORMS).flatMap(([name, [pattern, expected]]) => {
    const value = settings[name];
    if (typeof value === 'string' && pattern.test(value)) return [];
    return [`${name} ${value === undefined ? 'is missing' : 'is malformed'}: expected ${expected}`];
  });
  const unknown = Object.keys(settings).filter((name) => !(name in FORMS));
  return [...faults, ...unknown.map((name) => `${name} is no setting of this app`)];
}

/** The settings file of this build, checked: a build with a bad setting must not start. */
export function settingsFile(): string {
  const file = process.env.SHOP_SETTINGS || 'settings.sandbox.json';
  const faults = settingsFaults(JSON.parse(readFileSync(file, 'utf8')));
  if (faults.length) throw new Error(`${file}:\n  ${faults.join('\n  ')}`);
  return file;
}
