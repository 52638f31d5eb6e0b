import { existsSync, readFileSync } from 'node:fs';
import { resolve } from 'node:path';
import { allServices } from './outsideServices.ts';

/** The pattern that a setting must match, and its description for the error message. */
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

const phoneNumber: Form = [/^[\d ()+-]+$/, 'a phone number as it is displayed'];
const dialNumber: Form = [/^\+?\d+$/, 'a phone number as it is dialled'];
const hosts: Form = [/^[\w.-]+(,[\w.-]+)*$/, 'host names separated by commas'];
const eventToken = letters(6);
const company: Form = [/\S, CNPJ [\d./-]{18}$/, 'the legal name, ", CNPJ " and the number'];

const FORMS = {
  // The maker's back ends: the proxy in front of the commerce platform, and the admin back end.
  PROXY_API: url,
  ADMIN_API: url,
  ADMIN_APP: url,

  // The commerce platform: the app's own account, and the store's main one, which logs customers in.
  VTEX_URL: folderUrl,
  VTEX_AUTH_URL: url,
  MERCHANT_NAME: [/^[A-Z0-9]+$/, 'the account name in capitals'],
  VTEX_ACCOUNT_ID: [/^[0-9a-f]{8}(-[0-9a-f]{4}){3}-[0-9a-f]{12}$/i, 'a UUID'],

  // The user pool, and the app's own account in it, whose token goes with the requests.
  USER_POOL_ID: [/^[a-z0-9-]+_[A-Za-z0-9]{9}$/, 'the region, "_" and 9 letters or digits'],
  USER_POOL_CLIENT_ID: [/^[a-z0-9]{25}$/, '25 small letters and digits'],
  USER_POOL_ENDPOINT: optional(folderUrl),
  AUTH_LOGIN: text,
  AUTH_PASSWORD: text,

  // The club's login at the identity provider.
  OAUTH_URL: url,
  OAUTH_TOKEN_SECRET: [/^Basic [A-Za-z0-9+/=]+$/, '"Basic", a blank and Base64 text'],

  // The customer-service portal: tickets, the bot and the older chat.
  PONTIVA_API: url,
  PONTIVA_CHAT_WSS: socket,
  CHAT_SETTINGS_ID: hex(24),

  // The chat service, and the hosts whose product links open in the app.
  CHAT_API_BASE: url,
  CHAT_WSS_BASE: socket,
  PUBLIC_STORE_URL: url,
  CHAT_APP_HOSTS: optional(hosts),
  CHAT_STORE_HOSTS: optional(hosts),

  // The captcha: the portal's website and its key, for tickets and the chat; the keys for orders.
  RECAPTCHA_BASE: url,
  RECAPTCHA_SITE_KEY_ENV: letters(40),
  RECAPTCHA_ANDROID_KEY: letters(40),
  RECAPTCHA_IOS_KEY: letters(40),

  // The AI service: recommendations, comparisons and review summaries.
  WINDOWS_AI_API_URL_ENV: url,

  // The CRM.
  DITO_API: folderUrl,
  DITO_NOTIFICATION_API: folderUrl,
  CRM_SIGNATURE: hex(40),
  CRM_API_KEY: letters(43),

  // The chat-commerce service, and the portal's key for the same abandoned carts.
  ABANDONED_CARTS_URL: url,
  ABANDONED_CARTS_RETAILER_ID: letters(10),
  ABANDONED_CARTS_PORTAL_TOKEN: hex(64),

  // The trade-in partner: its service, and its names in the terms.
  SDAI_BASE_URL: url,
  SDAI_API_KEY: [/^[A-Za-z0-9]{8}$/, '8 letters and digits'],
  SDAI_USER_NAME: text,
  SDAI_USER_PASSWORD: letters(8),
  TRADE_IN_PARTNER_NAME: text,
  TRADE_IN_PARTNER_COMPANY: company,

  // The live-commerce service and its scripts.
  STREAMSHOP_ADS_BASE_URL: url,
  STREAMSHOP_API_KEY: text,
  STREAMSHOP_STORE_SLUG: text,
  STREAMSHOP_WEB_URL: url,
  STREAMSHOP_VIDEO_SCRIPT_URL: url,
  STREAMSHOP_CAROUSEL_SCRIPT_URL: url,
  STREAMSHOP_POLYFILL_URL: url,
  STREAMSHOP_POLYFILL_INTEGRITY: [
    /^sha(256|384|512)-[A-Za-z0-9+/=]+$/,
    'a hash such as "sha384-…"',
  ],

  // The video platform of the products' videos.
  VIDEO_THUMBNAIL_BASE_URL: url,
  VIDEO_PLAYER_BASE_URL: url,

  // Public postal-code services.
  VIACEP_URL: url,
  BRASILAPI_URL: url,
  POSTAL_CODE_SEARCH_URL: url,

  // The maker's own contacts, pages and texts.
  BRAND_CONTENT_ID: hex(24),
  MAKER_COMPANY: company,
  STORE_WEB_URL: url,
  BUSINESS_SITE_URL: url,
  FAQ_URL: url,
  WHATSAPP_URL: url,
  AFTER_SALES_PHONE: phoneNumber,
  AFTER_SALES_PHONE_DIAL: dialNumber,
  TECH_SUPPORT_PHONE: phoneNumber,
  TECH_SUPPORT_PHONE_DIAL: dialNumber,
  TECH_SUPPORT_CHAT_URL: url,
  SAMPLE_EMAIL: text,

  // The insurer's page about the extended warranty.
  INSURER_SITE_URL: url,

  // The app in its store.
  APP_PACKAGE: [/^[a-z][a-z0-9]*(\.[a-z][a-z0-9]*)+$/, 'a package name such as br.com.loja.app'],
  STORE_LISTING_URL: url,

  // The anti-fraud service: one key for the payment page, one for the card form.
  ANTI_FRAUD_BEHAVIOUR_KEY: letters(11),
  ANTI_FRAUD_DEVICE_KEY: [/^[a-z0-9]{20}$/, '20 small letters and digits'],

  // Crash reports, push messages, app events and session recording.
  CRASH_REPORT_DSN: optional([/^https:\/\/[0-9a-f]{32}@\S+$/, 'an https:// address with the key']),
  FIREBASE_ANDROID_SERVICES_FILE: optional([/\.json$/, 'the path of google-services.json']),
  FIREBASE_IOS_SERVICES_FILE: optional([/\.plist$/, 'the path of GoogleService-Info.plist']),
  APP_EVENTS_APP_ID: optional([/^\d+$/, 'digits']),
  APP_EVENTS_CLIENT_TOKEN: optional(hex(32)),
  SMARTLOOK_PROJECT_KEY: optional(hex(40)),

  // The attribution service: the app's token, and one for each event.
  ATTRIBUTION_APP_TOKEN: optional([/^[a-z0-9]{12}$/, '12 small letters and digits']),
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
} satisfies Record<string, Form>;

export type Settings = Record<keyof typeof FORMS, string>;

const SERVICES_FILES = ['FIREBASE_ANDROID_SERVICES_FILE', 'FIREBASE_IOS_SERVICES_FILE'];

export const hasRealBackEnds = (settings: Record<string, unknown>) =>
  String(settings.PROXY_API).startsWith('https://');

function formatFaults(settings: Record<string, unknown>): string[] {
  const faults = Object.entries(FORMS).flatMap(([name, [pattern, expected]]) => {
    const value = settings[name];
    if (typeof value === 'string' && pattern.test(value)) return [];
    return [`${name} ${value === undefined ? 'is missing' : 'is malformed'}: expected ${expected}`];
  });
  const unknown = Object.keys(settings).filter((name) => !(name in FORMS));
  return [...faults, ...unknown.map((name) => `${name} is no setting of this app`)];
}

function serviceFaults(settings: Record<string, unknown>, root: string): string[] {
  const faults = allServices.flatMap(({ setting, companions }) => {
    const names = [setting, ...companions];
    const filled = names.find((name) => settings[name]);
    const empty = filled ? names.filter((name) => !settings[name]) : [];
    return empty.map((name) => `${name} is empty: it is required together with ${filled}`);
  });
  for (const name of SERVICES_FILES) {
    if (settings[name] && !existsSync(resolve(root, String(settings[name])))) {
      faults.push(`${name} names a file that does not exist: ${settings[name]}`);
    }
  }
  // Without Firebase the app would register its made-up push token with the real back ends.
  if (hasRealBackEnds(settings) && !SERVICES_FILES.some((name) => settings[name])) {
    faults.push(`${SERVICES_FILES.join(' and ')} are required with real back ends`);
  }
  return faults;
}

/** One line for each fault. Paths in the settings are relative to `root`. */
export function settingsFaults(settings: Record<string, unknown>, root = '.'): string[] {
  const faults = formatFaults(settings);
  return faults.length ? faults : serviceFaults(settings, root);
}

/**
 * Reads this build's settings and throws when one is wrong. `root` is the project's folder: Gradle
 * and CocoaPods run in other folders.
 */
export function loadSettings(root: string): { file: string; settings: Settings } {
  const file = resolve(root, process.env.SHOP_SETTINGS || 'settings.sandbox.json');
  const settings = JSON.parse(readFileSync(file, 'utf8'));
  const faults = settingsFaults(settings, root);
  if (faults.length) throw new Error(`${file}:\n  ${faults.join('\n  ')}`);
  return { file, settings };
}
