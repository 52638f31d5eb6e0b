import { askTokenPage } from './tokenPages';
import type { Captcha } from './types';
import { environmentConstants } from '@/config/environmentConstants';

const { RECAPTCHA_SITE_KEY_ENV } = environmentConstants;

// The service's client for apps runs on phones only: in a browser a page proves orders, too.
export const service: Captcha = {
  connect: async () => {},
  orderToken: (action, timeout) => askTokenPage(RECAPTCHA_SITE_KEY_ENV, action, timeout),
  formToken: (timeout) => askTokenPage(RECAPTCHA_SITE_KEY_ENV, 'form', timeout),
};
