import { useCallback, useEffect, useState } from 'react';
import { environmentConstants } from '@/config/environmentConstants';
import { captcha } from '@/platform/captcha';

/** What a person can be proved for. */
export const Actions = { CHECKOUT: 'checkout' } as const;

export type TriggerRecaptcha = (action: (typeof Actions)[keyof typeof Actions]) => Promise<string>;

const LIMIT = 10_000;
const NOT_READY = 'Captcha não inicializado';

/** Gets the captcha service ready while the shopper still chooses how to pay. */
export function useRecaptcha() {
  const recaptchaKey = environmentConstants.RECAPTCHA_ANDROID_KEY || '';
  const [initialized, setInitialized] = useState(false);

  const connect = useCallback(() => {
    captcha.connect(recaptchaKey, LIMIT).then(
      () => setInitialized(true),
      () => {
        setInitialized(false);
        console.error('Erro na inicialização do reCAPTCHA');
      },
    );
  }, [recaptchaKey]);
  useEffect(connect, [connect]);

  /** Throws at once when the service isn't ready, and gets it ready for the next try. */
  const triggerRecaptcha: TriggerRecaptcha = (action) => {
    if (!initialized) {
      connect();
      throw new Error(NOT_READY);
    }
    return captcha.orderToken(action, LIMIT).catch((error) => {
      console.error('Erro ao obter token');
      throw error;
    });
  };

  return { recaptchaKey, initialized, triggerRecaptcha };
}
