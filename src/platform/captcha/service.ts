import {
  RecaptchaAction,
  execute,
  initClient,
} from '@google-cloud/recaptcha-enterprise-react-native';
import { Platform } from 'react-native';
import { askTokenPage } from './tokenPages';
import type { Captcha } from './types';
import { environmentConstants } from '@/config/environmentConstants';

const { RECAPTCHA_SITE_KEY_ENV, RECAPTCHA_ANDROID_KEY, RECAPTCHA_IOS_KEY } = environmentConstants;

// The SDK of each system refuses the other system's key.
const orderKey = Platform.OS === 'ios' ? RECAPTCHA_IOS_KEY : RECAPTCHA_ANDROID_KEY;

export const service: Captcha = {
  orderKey,
  async connect(timeout) {
    await initClient(orderKey, timeout);
  },
  orderToken: (action, timeout) => execute(RecaptchaAction.custom(action), timeout),
  formToken: (timeout) => askTokenPage(RECAPTCHA_SITE_KEY_ENV, 'form', timeout),
};
