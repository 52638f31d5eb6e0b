import {
  RecaptchaAction,
  execute,
  initClient,
} from '@google-cloud/recaptcha-enterprise-react-native';
import { askTokenPage } from './tokenPages';
import type { Captcha } from './types';
import { environmentConstants } from '@/config/environmentConstants';

const { RECAPTCHA_SITE_KEY_ENV } = environmentConstants;

export const service: Captcha = {
  async connect(siteKey, timeout) {
    await initClient(siteKey, timeout);
  },
  orderToken: (action, timeout) => execute(RecaptchaAction.custom(action), timeout),
  formToken: (timeout) => askTokenPage(RECAPTCHA_SITE_KEY_ENV, 'form', timeout),
};
