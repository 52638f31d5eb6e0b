import settings from '#settings';

// The sandbox serves the browser app, so its origin is the page's own. Phone builds and the
// development server get it from the environment.
const origin = process.env.EXPO_PUBLIC_SANDBOX_ORIGIN || globalThis.location?.origin || '';

/** Every build-time setting, with the sandbox's address filled in where a value names it. */
export const buildSettings = Object.fromEntries(
  Object.entries(settings).map(([name, value]) => [
    name,
    value.replace('{origin}', origin).replace('{socket}', origin.replace(/^http/, 'ws')),
  ]),
) as typeof settings;

const { PONTIVA_API, RECAPTCHA_BASE, VTEX_URL, MERCHANT_NAME } = buildSettings;

/** The settings from which services build their URLs. Some end in "/" and some don't. */
export const environmentConstants = {
  PROXY_API: buildSettings.PROXY_API,
  ADMIN_API: buildSettings.ADMIN_API,
  ADMIN_APP: buildSettings.ADMIN_APP,
  VTEX_URL,
  VTEX_END_POINT: `${VTEX_URL}api/`,
  VTEX_AUTH_URL: buildSettings.VTEX_AUTH_URL,
  MERCHANT_NAME,
  MERCHANT_NAME_LOWER: MERCHANT_NAME.toLowerCase(),
  VTEX_ACCOUNT_ID: buildSettings.VTEX_ACCOUNT_ID,
  PONTIVA_API,
  PROTOCOLS_API: PONTIVA_API,
  CHATHUB_IA_NO_AUTH: `${PONTIVA_API}/no-auth`,
  PONTIVA_CHAT_WSS: buildSettings.PONTIVA_CHAT_WSS,
  CHAT_API_BASE: buildSettings.CHAT_API_BASE,
  CHAT_WSS_BASE: buildSettings.CHAT_WSS_BASE,
  CHATHUB_PROTOCOL_URL: `${RECAPTCHA_BASE}/novo-protocolo`,
  RECAPTCHA_BASE,
  RECAPTCHA_SITE_KEY_ENV: buildSettings.RECAPTCHA_SITE_KEY_ENV,
  RECAPTCHA_ANDROID_KEY: buildSettings.RECAPTCHA_ANDROID_KEY,
  RECAPTCHA_IOS_KEY: buildSettings.RECAPTCHA_IOS_KEY,
  WINDOWS_AI_API_URL_ENV: buildSettings.WINDOWS_AI_API_URL_ENV,
  OAUTH_URL: buildSettings.OAUTH_URL,
  OAUTH_TOKEN_SECRET: buildSettings.OAUTH_TOKEN_SECRET,
  DITO_API: buildSettings.DITO_API,
  DITO_NOTIFICATION_API: buildSettings.DITO_NOTIFICATION_API,
  AUTH_LOGIN: buildSettings.AUTH_LOGIN,
  AUTH_PASSWORD: buildSettings.AUTH_PASSWORD,
  SMARTLOOK_PROJECT_KEY: buildSettings.SMARTLOOK_PROJECT_KEY,
  STREAMSHOP_ADS_BASE_URL: buildSettings.STREAMSHOP_ADS_BASE_URL,
  STREAMSHOP_API_KEY: buildSettings.STREAMSHOP_API_KEY,
  STREAMSHOP_STORE_SLUG: buildSettings.STREAMSHOP_STORE_SLUG,
};
