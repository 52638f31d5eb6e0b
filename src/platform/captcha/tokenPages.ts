import { observed } from '../observed';
import { clock } from '@/utils/clock';

interface TokenPage {
  key: number;
  html: string;
  answer(token: string): void;
}

/** The pages that CaptchaHost renders until they post their token. */
export const tokenPages = observed<readonly TokenPage[]>([]);

let lastKey = 0;

/** Opens a hidden captcha page and resolves with its token. */
export function askTokenPage(siteKey: string, action: string, timeout: number): Promise<string> {
  lastKey += 1;
  const key = lastKey;
  return new Promise<string>((answer, reject) => {
    clock.after(timeout, () => reject(new Error('recaptcha timeout')));
    const page = { key, html: html(siteKey, action), answer };
    tokenPages.set([...tokenPages.current(), page]);
  }).finally(() => tokenPages.set(tokenPages.current().filter((page) => page.key !== key)));
}

const html = (siteKey: string, action: string) => `
<div id="captcha"></div>
<script>
  const postToken = (token) => token && window.ReactNativeWebView.postMessage(token);
  function ready() {
    const widget = { sitekey: ${JSON.stringify(siteKey)}, size: 'invisible', callback: postToken };
    const id = grecaptcha.render('captcha', widget);
    // Newer keys answer by a promise, older ones by the callback.
    grecaptcha.execute(id, { action: ${JSON.stringify(action)} })?.then(postToken);
  }
</script>
<script src="https://www.google.com/recaptcha/api.js?render=explicit&hl=pt-BR&onload=ready"></script>`;
