import { Platform } from 'react-native';
import { service } from './service';
import type { Captcha } from './types';
import { environmentConstants } from '@/config/environmentConstants';
import { clock } from '@/utils/clock';

const { orderKey } = service;

// The real service does not know the sandbox's site keys. The sandbox accepts these tokens, each
// only with the site key of the system that it names.
const sandboxService: Captcha = {
  orderKey,
  async connect() {
    if (!orderKey.startsWith(`sandbox-${Platform.OS}-`)) throw new Error('Invalid site key');
  },
  orderToken: async (action) => `sandbox-captcha-${action}-${Platform.OS}-${clock.now()}`,
  formToken: async () => `sandbox-captcha-form-${clock.now()}-${Math.random()}`,
};

const isSandbox = environmentConstants.RECAPTCHA_SITE_KEY_ENV.startsWith('sandbox-');

export const captcha: Captcha = isSandbox ? sandboxService : service;
