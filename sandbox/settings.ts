import { readFileSync } from 'node:fs';

const file = new URL('../settings.sandbox.json', import.meta.url);

/** The settings of a sandbox build, from which the back ends take the keys that they accept. */
export const settings = JSON.parse(readFileSync(file, 'utf8')) as Record<
  | 'AUTH_LOGIN'
  | 'AUTH_PASSWORD'
  | 'USER_POOL_CLIENT_ID'
  | 'OAUTH_TOKEN_SECRET'
  | 'CRM_SIGNATURE'
  | 'CRM_API_KEY'
  | 'RECAPTCHA_ANDROID_KEY'
  | 'RECAPTCHA_IOS_KEY'
  | 'RECAPTCHA_SITE_KEY_ENV'
  | 'SDAI_API_KEY'
  | 'SDAI_USER_NAME'
  | 'SDAI_USER_PASSWORD'
  | 'MERCHANT_NAME'
  | 'VTEX_ACCOUNT_ID'
  | 'ABANDONED_CARTS_RETAILER_ID'
  | 'ABANDONED_CARTS_PORTAL_TOKEN',
  string
>;
