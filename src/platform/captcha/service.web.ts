import { askTokenPage } from './tokenPages';
import type { Captcha } from './types';
import { environmentConstants } from '@/config/environmentConstants';

const { RECAPTCHA_SITE_KEY_ENV } = environmentConstants;

// The native captcha SDK only runs on phones, so a browser gets order tokens from a page too.
export const service: Captcha = {
  orderKey: RECAPTCHA_SITE_KEY_ENV,
  connect: async () => {},
  orderToken: (action, timeout) => askTokenPage(RECAPTCHA_SITE_KEY_ENV, action, timeout),
  formToken: (timeout) => askTokenPage(RECAPTCHA_SITE_KEY_ENV, 'form', timeout),
};
