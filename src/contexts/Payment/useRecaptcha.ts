import { useCallback, useEffect, useState } from 'react';
import { captcha } from '@/platform/captcha';
import { printError } from '@/utils/printError';

/** The captcha actions. */
export const Actions = { CHECKOUT: 'checkout' } as const;

export type TriggerRecaptcha = (action: (typeof Actions)[keyof typeof Actions]) => Promise<string>;

const LIMIT = 10_000;
const NOT_READY = 'Captcha não inicializado';

/** Initializes the captcha client while the customer is still choosing a payment. */
export function useRecaptcha() {
  const [initialized, setInitialized] = useState(false);

  const connect = useCallback(() => {
    captcha.connect(LIMIT).then(
      () => setInitialized(true),
      () => {
        setInitialized(false);
        printError('Erro na inicialização do reCAPTCHA');
      },
    );
  }, []);
  useEffect(connect, [connect]);

  /** Throws synchronously when the client isn't initialized, and retries the initialization. */
  const triggerRecaptcha: TriggerRecaptcha = (action) => {
    if (!initialized) {
      connect();
      throw new Error(NOT_READY);
    }
    return captcha.orderToken(action, LIMIT).catch((error) => {
      printError('Erro ao obter token');
      throw error;
    });
  };

  return { recaptchaKey: captcha.orderKey, initialized, triggerRecaptcha };
}
