import { service } from './service';
import type { Captcha } from './types';
import { environmentConstants } from '@/config/environmentConstants';
import { clock } from '@/utils/clock';

// The real service does not know the sandbox's site keys; the sandbox accepts these tokens.
const sandboxService: Captcha = {
  connect: async () => {},
  orderToken: async (action) => `sandbox-captcha-${action}-${clock.now()}`,
  formToken: async () => `sandbox-captcha-form-${clock.now()}-${Math.random()}`,
};

const isSandbox = environmentConstants.RECAPTCHA_SITE_KEY_ENV.startsWith('sandbox-');

export const captcha: Captcha = isSandbox ? sandboxService : service;
